namespace Game.Modes.Hud;

/// <summary>Shared by what surrounds the board in every mode.</summary>
public static class BlockBoardUI
{
    sealed class State
    {
        public int LastClearCount;
    }

    static readonly PerRun<State> state = new(static () => new());

    /// <summary>Names of the node while a game runs on it, and while none does.</summary>
    public const string ACTIVE_NAME = "BlockBoard";
    public const string DISABLE_NAME = "BlockBoard_DIS";
    public const string DIS_HELL_NAME = "HellBlockBoard_DIS";

    /// <summary>Lines of the latest clear.</summary>
    public static int LastClearCount
    {
        get => state.Value.LastClearCount;
        set => state.Value.LastClearCount = value;
    }
}
