namespace Game.Modes.Hud;

/// <summary>State and names shared by the HUDs of all modes.</summary>
public static class BlockBoardUI
{
    sealed class State
    {
        public int LastClearCount;
    }

    static readonly PerRun<State> state = new(static () => new());

    /// <summary>The HUD node's name while a game is bound to it. The other two are its names while none is.</summary>
    public const string ACTIVE_NAME = "BlockBoard";
    public const string DISABLE_NAME = "BlockBoard_DIS";
    public const string DIS_HELL_NAME = "HellBlockBoard_DIS";

    /// <summary>The number of lines in the latest clear.</summary>
    public static int LastClearCount
    {
        get => state.Value.LastClearCount;
        set => state.Value.LastClearCount = value;
    }
}
