namespace Game.Tutorials;

[Unbuilt]
public static class GameTutorial
{
    sealed class Memory
    {
        public bool Playing;
    }

    static readonly PerRun<Memory> run = new(static () => new());

    /// <summary>The first game is being guided: what happens on the board does not count.</summary>
    public static bool IsPlayingTutorial
    {
        get => run.Value.Playing;
        set => run.Value.Playing = value;
    }

    public static int GetCurrentNodeId() => 0;
}
