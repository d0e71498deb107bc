/*
 * Compares what an idle board shows with what its data holds, and returns the first difference as
 * a sentence. FindFlaw picks the check by the page in front: InLevel for event levels, OnGrid for
 * score games and puzzles, which goes on to InTray once the cells agree. Nothing here advances the
 * game, so a caller must let movements finish, or ask again later, before it takes a flaw as
 * lasting.
 */
using Game.BrickBoard.Control.States;
using Game.BrickBoard.Views.Tray;
using Game.Events;
using Game.Events.Play;
using Game.Modes;
using Game.Modes.Boards;
using Game.Modes.Puzzle;
using Game.Modes.ScoreGame;
using Game.Modes.Tray;
using Game.Tutorials;
using Game.Tutorials.Overlay;
using Vorlet;

namespace Dev.Monkeys;

/// <summary>A board that is left alone must come to show what the rules hold, and take the next move.</summary>
static class RestingBoard
{
    /// <summary>Returns null if all is well, or if no board is in front.</summary>
    public static string? FindFlaw(HeadlessGame game) =>
        game.Front() switch
        {
            ActivityPlayPageUI page => InLevel(game, page),
            (ScorePageUI or PuzzlePlayPageUI) and var page => OnGrid(game, page),
            var front when front == game.App.Root => "No page is open.",
            _ => null,
        };

    static string? InLevel(HeadlessGame game, ActivityPlayPageUI page)
    {
        if (ActivityManager.Instance.GetCurrentPlayer()?.GetController() is not { } level)
            return null;
        // At rest the level must wait for a move; any other state means that it got stuck on the
        // way.
        if (level.Sm.Current is not StateIdle)
            return $"The level stays in {level.Sm.Current?.GetType().Name}.";
        var blocks = level.BoardHandler.Board.GetAllBlocks().Select(static block => block.Id);
        // Both sides are sorted, so order is ignored but duplicates count: 3, 1, 3 equals 1, 3, 3
        // but not 1, 3.
        if (!blocks.Order().SequenceEqual(page.ChessBoard.CubeIds.Order()))
            return "The level shows other cubes than it has.";
        // A slot that holds a piece must be Idle; an empty or unknown one must be None.
        return
            page
                .SlotsWidget.GetBlocks()
                .FirstOrDefault(slot =>
                    slot.State
                    != (level.SlotHandler.GetSlot(slot.Index)?.IsEmpty == false ? BlockState.Idle : BlockState.None)
                )
                is { } odd
            ? $"Slot {odd.Index} of the level stays in {odd.State}."
            : null;
    }

    static string? OnGrid(HeadlessGame game, Node page)
    {
        // Comes first, since the controller fetched below is taken to exist.
        if (GameMode.Instance.CurGameMode == EGameMode.None)
            return $"{page.GetType().Name} is open without its mode.";
        // While a guide runs or its finger shows, the board is not judged.
        if (GuideManager.Instance.IsTutorialRunning || game.All<Finger>().Count > 0)
            return null;
        var controller = GameMode.Instance.GetCurrentGameController()!;
        // A finished game should have brought up its result by now, so a score page still in front
        // while ending is a flaw.
        if (controller is ScoreGameController { IsEnding: true })
            return "The game ends without a result.";
        var cells = controller.GetGameGridHandler().GetBoardData();
        var image = controller.GetBoardPanel().Find<BoardImage>()!;
        for (var row = 0; row < BoardImage.CellsPerSide; row++)
        for (var column = 0; column < BoardImage.CellsPerSide; column++)
            if (image.GetValue(row, column) != cells[row, column])
                return $"Cell {row}, {column} shows {image.GetValue(row, column)} and holds {cells[row, column]}.";
        return InTray(game, controller);
    }

    static string? InTray(HeadlessGame game, IGameController controller)
    {
        var tray = controller.GetBlockSlotDataManager();
        // The holder counts as one more slot, so a piece kept there must be shown as well.
        var pieces = tray.Slots.Append(tray.Holder).Where(static slot => !slot.IsEmpty).ToList();
        var shown = game.All<SlotView>().Count(static view => !view.IsEmpty);
        // Even 0 shown and 0 held is a flaw, because the player would have nothing to move.
        if (pieces.Count == 0 || shown != pieces.Count)
            return $"The tray shows {shown} pieces and holds {pieces.Count}.";
        foreach (var piece in pieces)
        {
            var view = controller.GetSlotsContainer().GetSlotView(piece.SlotIndex);
            if (view.DraggableView is not { } draggable || draggable.BlockType != piece.BlockId)
                return $"Slot {piece.SlotIndex} shows {view.DraggableView?.BlockType} and holds {piece.BlockId}.";
            // It must not hang in a drag, must accept a new one, and must not be covered.
            if (draggable.IsDrag() || !draggable.CanDrag() || !game.CanReach(view))
                return $"The piece in slot {piece.SlotIndex} cannot be taken.";
            // Catches a piece that did not return to its slot; up to 100 units from the centre is
            // accepted.
            if (Vector2.Distance(draggable.Draggable.WorldPosition, view.WorldCenter) > 100)
                return $"The piece of slot {piece.SlotIndex} lies outside it.";
        }
        return null;
    }
}
