using Game.Modes.Boards;
using Game.Modes.Puzzle.Hints;
using Game.Modes.Puzzle.Hud;
using Game.Modes.Tray;
using Game.Props;

namespace Game.Modes.Puzzle;

/// <summary>The page of a puzzle: its goal, the board, four slots and the hint button.</summary>
public sealed class PuzzlePlayPageUI : PlayPageUI
{
    public readonly PuzzleBoardView Board;
    public readonly PuzzleHintUI Hint = new() { Position = PropButton.Place };

    public PuzzlePlayPageUI()
        : base(Sprites.PagePuzzle)
    {
        var panel = new BoardPanel(BoardTheme.Puzzle) { Position = At(540, 876) };
        Board = new(panel, new(panel)) { Anchor = Anchor.Fill };
        this.With(Board, HideUnderResult.Group([Hint, .. SlotViews]), panel.CollectPanel);
    }

    public override IReadOnlyList<SlotView> SlotViews { get; } =
    [CreateSlot(156, 156), CreateSlot(412, 412), CreateSlot(668, 668), CreateSlot(924, 924)];
}

/// <summary>
/// Connects the page to the controller that it was opened with, and forwards updates and pauses to it.
/// </summary>
public sealed class PuzzlePlayPageLogic : BaseUI<PuzzlePlayPageUI>
{
    PuzzleGameController? game;

    protected override void OnShow(bool reshow)
    {
        AudioHelper.PlayMusic(EGameMode.Puzzle);
        UI.FadeContentIn();
        game = Arg as PuzzleGameController;
        if (game == null)
            return;
        foreach (var slot in UI.SlotViews)
            slot.Init(game);
        game.InitUI(UI.Board, UI.SlotViews);
        game.AddEvents();
    }

    protected override void OnUpdate() => game?.Update();

    protected override void OnInputLost() => game?.OnApplicationPause(true);

    protected override bool OnBackClicked() => game != null && UI.Board.Hud.ProcessBackClicked();

    public override Node? GetExposedTrans(UIExposeTransType type) => game?.GetExposedTrans(type);
}
