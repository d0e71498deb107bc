/*
 * Plays single moves for the bot on the score boards and in event levels. PlayForPoints reads the
 * board and the tray, then places a piece well or badly, or parks or turns one when nothing fits;
 * PlayLevel asks LevelBot for its move instead. Game, controller and tray are looked up anew on
 * each use, because the installation can restart the game between moves. Only the two planners and
 * the cache of placements outlive a move.
 */
using Dev.Balance;
using Dev.Bricks;
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.BrickBoard.Control.States;
using Game.BrickBoard.Views.Tray;
using Game.Events;
using Game.Events.Play;
using Game.Modes;
using Game.Modes.ScoreGame;
using Game.Modes.Tray;
using Game.Props.Rotate;
using Vorlet;

namespace Dev.ThirtyDays;

/// <summary>Makes one move at a time on any of the boards, by dragging.</summary>
sealed class BoardMoves(Installation installation, int seed)
{
    readonly MovePlanner planner = new(PlayerSkill.Expert, new Random(seed));
    readonly LevelBot levelBot = new(PlayerSkill.Good, seed);
    /// <summary>
    /// Placements by block id, without regard to what is on the board. The cache is never emptied,
    /// so an id must keep its shape for as long as this object lives.
    /// </summary>
    readonly Dictionary<int, Placement[]> placements = [];

    HeadlessGame Game => installation.Game;
    /// <summary>
    /// Must be used only while a game is being played; otherwise there is no controller.
    /// </summary>
    static IGameController Controller => GameMode.Instance.GetCurrentGameController()!;
    static BlockSlotDataManager Tray => Controller.GetBlockSlotDataManager();
    /// <summary>
    /// The tray's slots come first and the holder last. Each access makes a new array.
    /// </summary>
    static BlockSlot[] Slots => [.. Tray.Slots, Tray.Holder];

    static SlotView ViewOf(BlockSlot slot) => Controller.GetSlotsContainer().GetSlotView(slot.SlotIndex);

    /// <summary>
    /// The test for an empty slot comes first, so that the board is never asked about a block that
    /// is not there.
    /// </summary>
    static bool Fits(BlockSlot slot) => !slot.IsEmpty && Controller.GetBlockStateHandler().IsPossibleFill(slot.BlockId);

    /// <summary>Makes the drag that a guide's finger shows.</summary>
    public void DragAsShown(SlotView view)
    {
        // Throws if the view belongs to none of the current slots.
        var slot = Slots.First(each => ViewOf(each) == view);
        // Without a target cell on the board, the finger can only mean the holder.
        if (Tray.IsGuideMode && Tray.GetGuidePosition() != BlockSlotDataManager.UnreachablePos)
            Game.Player.Put(slot.SlotIndex, Tray.GetGuidePosition());
        else
            Game.Player.PutInHolder(slot.SlotIndex);
    }

    /// <param name="well">False spreads the pieces so that the game is soon lost.</param>
    public void PlayForPoints(bool well)
    {
        var slots = Slots;
        // Makes no move while the game is ending or while no slot shows a piece, for instance
        // between two sets. The views are asked here, not the data, as a piece must be visible to
        // be dragged.
        if (Controller is ScoreGameController { IsEnding: true } || slots.All(static slot => ViewOf(slot).IsEmpty))
            return;
        if (!slots.Any(Fits))
            GetUnstuck();
        else if (well)
            PlayWell(slots);
        else
            PlayBadly(slots.First(Fits));
    }

    void PlayWell(BlockSlot[] slots)
    {
        var board = Bitboard.Filled(Controller.GetGameGridHandler().GetBoardData());
        // The placements keep the order of the slots, so move.Slot is an index into the same
        // array. The caller has checked that some piece fits, so there is a move.
        var move = planner.Choose(board, Array.ConvertAll(slots, PlacementsOf))!.Value;
        Game.Player.Put(slots[move.Slot].SlotIndex, move.Placement.Anchor);
    }

    void PlayBadly(BlockSlot slot)
    {
        var board = Bitboard.Filled(Controller.GetGameGridHandler().GetBoardData());
        // Keeps the placements that overlap no filled cell, and takes the one whose board has the
        // highest penalty once full lines are cleared. The slot must hold a piece that fits.
        var worst = PlacementsOf(slot)
            .Where(place => (place.Cells & board) == 0)
            .MaxBy(place => BoardHeuristic.Penalty(BoardHeuristic.ClearLines(board | place.Cells, out _)));
        Game.Player.Put(slot.SlotIndex, worst.Anchor);
    }

    /// <summary>Nothing fits, yet the game goes on: it expects a piece to be parked or turned.</summary>
    void GetUnstuck()
    {
        // Parks the first piece that may go to the holder; turning comes only after that, as it
        // needs rotate mode.
        if (Array.Find(Tray.Slots, Controller.GetBlockSlotHandler().CanMoveSlotToHolder) is { } slot)
            Game.Player.PutInHolder(slot.SlotIndex);
        else
            TurnPieces();
    }

    /// <summary>Switches rotate mode on, or if it is on, turns each piece once.</summary>
    public void TurnPieces()
    {
        // Switching the mode on takes a whole call; the pieces are turned by the next one.
        if (!RotateManager.Instance.InRotateMode)
        {
            Game.TryTap(Game.All<RotatePropPanel>().FirstOrDefault());
            return;
        }
        foreach (var slot in Slots.Where(static slot => !slot.IsEmpty))
            Game.Tap(ViewOf(slot));
        // Lets the turns play out before the board is looked at again.
        Game.Run(seconds: .4f);
    }

    Placement[] PlacementsOf(BlockSlot slot) =>
        slot.IsEmpty
            ? []
            : placements[slot.BlockId] =
                placements.GetValueOrDefault(slot.BlockId)
                ?? Placement.AllOf(Controller.GetBlockStateHandler().GetBlockById(slot.BlockId));

    public void PlayLevel(ActivityPlayPageUI page)
    {
        var level = ActivityManager.Instance.GetCurrentPlayer()!.GetController();
        // While the level is still busy with the last move, this does nothing and the bot's next
        // look tries again.
        if (level.Sm.Current is not StateIdle)
            return;
        var move = levelBot.Choose(level);
        var slot = page.SlotsWidget.GetBlocks()[move.SlotIndex];
        // The level can be idle while this block's view is still moving, so the view is checked
        // too.
        if (slot.State != BlockState.Idle)
            return;
        // The pointer goes from the block to the place that makes it land on the chosen cells; the
        // release then drops it.
        Game.Hold(slot.WorldCenter, page.PointerFor(level, move), seconds: .05f);
        Game.Release();
    }
}
