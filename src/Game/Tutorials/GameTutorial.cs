namespace Game.Tutorials;

[Unbuilt]
public sealed class GameTutorial : Manager<GameTutorial>
{
    sealed class Memory
    {
        public bool Playing;
    }

    static readonly PerRun<Memory> run = new(static () => new());

    /// <summary>True during the first game's tutorial, whose moves are not counted.</summary>
    public static bool IsPlayingTutorial
    {
        get => run.Value.Playing;
        set => run.Value.Playing = value;
    }

    public static int GetCurrentNodeId() => 0;
}
