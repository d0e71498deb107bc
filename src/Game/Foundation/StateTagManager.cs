namespace Game.Foundation;

/// <summary>Remembers how far the start has come, for whoever reads the log of a start that did not end.</summary>
public static class StateTagManager
{
    sealed class Tag
    {
        public string? State;
    }

    static readonly PerRun<Tag> tag = new(static () => new());

    public static string? State => tag.Value.State;

    public static void SetState(string state)
    {
        tag.Value.State = state;
        App.Current.Log.Info("[StateTag]: " + state);
    }
}
