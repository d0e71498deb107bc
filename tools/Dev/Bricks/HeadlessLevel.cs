using Game.BrickBoard.Control;
using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Control.States;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Results;
using Game.BrickBoard.Saves;

namespace Dev.Bricks;

/// <summary>Plays levels through the real controller, in place of the event and its page.</summary>
public sealed class HeadlessLevel : IActivityPlayer, IScorePanel
{
    ActivityLevelConfig row = null!;
    LevelMapCfg map = null!;

    public HeadlessLevel(IBoardDisplay? board = null, ISlotsWidget? tray = null)
    {
        Controller.InitUI(board ?? new HeadlessBoard(), tray ?? new HeadlessTray(), this);
        Controller.AddEvents();
    }

    public GameController Controller { get; } = new();
    public ActivityGameData Data { get; private set; } = new();
    public EGameState? State => Controller.Sm.Current?.Type;

    /// <summary>What the result dialog shows; null until it opens.</summary>
    public LevelOutcome? Outcome { get; private set; }

    /// <param name="saved">An attempt to resume; null starts a new one.</param>
    public bool Start(ActivityLevelConfig levelRow, LevelMapCfg levelMap, ActivityGameData? saved = null)
    {
        (row, map) = (levelRow, levelMap);
        Data = saved ?? new();
        Data.InGame = true;
        var started = Controller.StartGame(this, Data, row, map, isNewGame: saved == null);
        Outcome = null;
        Settle();
        return started;
    }

    /// <summary>Queues the drop, or turns the piece, as a piece widget would.</summary>
    public void Drop(BrickMove move)
    {
        if (move.IsTurn)
        {
            Controller.UpdateSlot(move.SlotIndex, SlotHandler.UpdateMethod.Rotate);
            return;
        }
        Vector2 point = move.Cell ?? HeadlessTray.Holder;
        Controller.Fill(move.SlotIndex, point, point);
    }

    public void Play(BrickMove move)
    {
        Drop(move);
        Settle();
    }

    /// <summary>Lets the <see cref="SimplePlayer"/> make a move. Returns false when the level is over.</summary>
    public bool PlayNext()
    {
        if (State != EGameState.Idle || SimplePlayer.Choose(Controller) is not { } move)
            return false;
        Play(move);
        return true;
    }

    /// <summary>Runs the frames that the longest way takes: drop, round end, round start, end of the level, dialog.</summary>
    public void Settle()
    {
        for (var frame = 0; frame < 5; frame++)
            Controller.Tick();
    }

    int IActivityPlayer.GetCurrentLevelIndex() => 0;

    ActivityLevelConfig IActivityPlayer.GetLevelConfig(int index) => row;

    LevelCompleteResult IActivityPlayer.OnGameSuccess()
    {
        Data.InGame = false;
        return new(0);
    }

    void IActivityPlayer.OnGameFail() => Data.InGame = false;

    void IActivityPlayer.ShowSuccess(LevelOutcome outcome) => Outcome = outcome;

    void IActivityPlayer.ShowFailure(LevelOutcome outcome) => Outcome = outcome;

    void IActivityPlayer.RestartGame() => Start(row, map);

    void IActivityPlayer.BackToLevelPageFromGame() => Controller.ExitGame();

    void IActivityPlayer.Save(bool immediate) { }

    void IActivityPlayer.OnFillSuccess(FillResult result) { }

    void IActivityPlayer.SendRoundEvent() { }

    void IScorePanel.OnGameSuccess() { }

    void IScorePanel.OnGameFail(EFailureReason reason) { }

    bool IScorePanel.IsPlayingAnimation() => false;
}
