namespace Game.Foundation;

/// <summary>Logs how far start-up has come, to help diagnose one that hangs.</summary>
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
