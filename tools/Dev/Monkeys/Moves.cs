/*
 * Chooses a piece and the pointer position to drag it to, for whichever kind of board is open.
 * Find asks for a battle first, then an event level, then the grid of the current game mode, and
 * does not try the next kind if the chosen one has no move. InBattle and InLevel leave the choice
 * to bots, while OnGrid weighs puzzle answers, guides and the holder itself. Random choices draw
 * on the caller's generator, so a seed repeats them.
 */
using Dev.Balance;
using Dev.Bricks;
using Game.Board.Pieces;
using Game.BrickBoard.Control.States;
using Game.Events;
using Game.Events.Play;
using Game.Legacy.Battle.Pages;
using Game.Legacy.Battle.States;
using Game.Modes;
using Game.Modes.Puzzle;
using Vorlet;

namespace Dev.Monkeys;

/// <summary>Finds a drag that the board in front takes. By chance alone no game would ever be won or lost.</summary>
static class Moves
{
    /// <summary>
    /// To is where the pointer must end, which may differ from where the piece lands.
    /// </summary>
    public readonly record struct Drag(Node Piece, Vector2 To);

    public static Drag? Find(HeadlessGame game, Random random, bool well)
    {
        var screens = UIManager.Instance;
        var drag =
            screens.GetBaseUI(UIType.BattlePlayPage) is BattlePlayPageLogic battle ? InBattle(battle)
            : screens.GetBaseUI(UIType.ActivityPlayPage)?.Node is ActivityPlayPageUI level
                ? InLevel(level, random, well)
            : GameMode.Instance.CurGameMode != EGameMode.None
            && GameMode.Instance.GetCurrentGameController() is { } controller
                ? OnGrid(game, controller, random, well)
            : null;
        // A piece that something covers gives no move.
        return drag is { Piece: var piece } && game.CanReach(piece) ? drag : null;
    }

    static Drag? InBattle(BattlePlayPageLogic logic)
    {
        var battle = logic.Controller;
        if (battle.State != EBattleState.PlayerDrag || BattleBot.Choose(battle) is not var (index, cell))
            return null;
        var page = (BattlePlayPageUI)logic.Node;
        var player = battle.PlayerHandler;
        var slot = page.PlayerView.SeatOf(player.RunningPlayerId).Slots.GetBlocks()[index];
        return new(slot, page.Board.PointerFor(slot, player.RunningPlayer.Slots[index].Id, cell));
    }

    static Drag? InLevel(ActivityPlayPageUI page, Random random, bool well)
    {
        if (ActivityManager.Instance.GetCurrentPlayer()?.GetController() is not { Sm.Current: StateIdle } level)
            return null;
        // The bot gets its seed from the shared generator, which keeps its choices repeatable.
        var move = new LevelBot(well ? PlayerSkill.Good : PlayerSkill.Beginner, random.Next()).Choose(level);
        var slot = page.SlotsWidget.GetBlocks()[move.SlotIndex];
        return new(slot, page.PointerFor(level, move));
    }

    static Drag? OnGrid(HeadlessGame game, IGameController controller, Random random, bool well)
    {
        var tray = controller.GetBlockSlotDataManager();
        var views = controller.GetSlotsContainer();
        var pieces = tray
            .Slots.Append(tray.Holder)
            .Where(slot => !slot.IsEmpty && game.CanReach(views.GetSlotView(slot.SlotIndex)))
            .ToList();
        if (pieces.Count == 0)
            return null;
        var solver = controller.GetBlockStateHandler();
        // The count of drops so far is the index of the next answer; past the last one, step is
        // null and no piece matches.
        var step = PuzzleManager.Instance.GetActivePuzzle() is { } puzzle
            ? puzzle.Board.answer.ElementAtOrDefault(puzzle.drop_count)
            : null;
        var answer = pieces.Find(slot => $"{slot.BlockId}" == step?.sid);
        var fitting = pieces.FindAll(slot => solver.IsPossibleFill(slot.BlockId));
        var piece = answer ?? random.Pick(fitting.Count > 0 ? fitting : pieces);
        var view = views.GetSlotView(piece.SlotIndex);
        if (view.DraggableView is not { } draggable)
            return null;
        var places = solver.GetPossible(piece.BlockId).ToList();
        var isGuided = tray.IsGuideMode && tray.GetGuidePosition() != BlockSlotDataManager.UnreachablePos;
        // Guide mode without a position to aim at means that the piece belongs in the holder, as
        // does an open FirstGift.
        var isHolderLesson = tray.IsGuideMode && !isGuided || UIManager.Instance.IsUIOpened(UIType.FirstGift);
        // No piece fits as it lies, but the slot handler finds one that can still fill the board.
        if (
            !isHolderLesson
            && fitting.Count == 0
            && pieces.Find(controller.GetBlockSlotHandler().SlotCanFillBoard) is { } stuck
        )
        {
            var slot = views.GetSlotView(stuck.SlotIndex);
            return new(slot, slot.WorldCenter); // a tap, which rotates it
        }
        // Besides lessons and boards without room, about one drag in thirty goes to the holder, up
        // to 100 units off its centre on either axis.
        if (isHolderLesson || fitting.Count == 0 || random.OneIn(30))
            return views.GetHolderView() is { } holder
                ? new(view, draggable.PointerPositionFor(holder.WorldCenter + random.PointIn(new(200))))
                : null;
        // A guide's position comes first. Careless play then takes any possible place, even for a
        // puzzle's answer piece; otherwise the answer's cell or the solver's best one is used. A
        // non-null answer implies a non-null step.
        var cell =
            isGuided ? tray.GetGuidePosition()
            : !well && places.Count > 0 ? random.Pick(places)
            : answer != null ? new(step!.x, step.y)
            : solver.FindBestSolution(piece.BlockId);
        return new(
            view,
            draggable.PointerPositionFor(controller.GetBoardPanel().GetBlockWorldPosition(cell.x, cell.y))
        );
    }
}
