using System.Globalization;
using Engine.Hosting;
using Game.Board;
using Game.Board.Pieces;
using Game.Modes;
using Game.Modes.Puzzle;
using Game.Modes.Puzzle.Dialogs;
using Game.Progression.Trophies;
using Game.Props.Holder;
using Game.Props.Magnet;

namespace Vorlet;

/// <summary>
/// Plays with the pointer alone, as a player does. In scripts:
/// <code>
/// put 0 3 4        the first piece (200 is the held one), its anchor on row 3 and column 4
/// carry 0 3 4      the same without letting go
/// play 5           five moves, each the first that clears most
/// fill 60          such moves until 60 % of the board is filled
/// solve 4          that many moves of the running puzzle's answer
/// </code>
/// </summary>
public sealed class PointerPlayer(HeadlessHost game)
{
    static IGameController Game => GameMode.Instance.GetCurrentGameController()!;

    /// <summary>Runs a script command; returns false if it is not one of the above.</summary>
    public bool RunCommand(string verb, string rest)
    {
        var numbers = rest.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(static word => int.Parse(word, CultureInfo.InvariantCulture))
            .ToArray();
        switch (verb, numbers)
        {
            case ("put", [var slot, var row, var column]):
                Put(slot, new(row, column));
                return true;
            case ("carry", [var slot, var row, var column]):
                Carry(slot, new(row, column));
                return true;
            case ("play", [var moves]):
                Play(moves);
                return true;
            case ("fill", [var percent]):
                Fill(percent);
                return true;
            case ("solve", [var moves]):
                Solve(moves);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Plays the best move this many times, or until none is left.</summary>
    public void Play(int moves)
    {
        for (var i = 0; i < moves && PlayBestMove(); i++)
            game.Run(.5f);
    }

    void Fill(int percent)
    {
        while (Game.GetGameGridHandler().FillRate() < percent / 100f)
        {
            if (!PlayBestMove())
                throw new InvalidOperationException("The game ended before that. Try another --seed.");
            game.Run(.5f);
        }
    }

    /// <summary>Plays the next moves of the running puzzle's stored answer.</summary>
    public void Solve(int moves)
    {
        var puzzle = PuzzleManager.Instance.GetActivePuzzle() ?? throw new InvalidOperationException("No puzzle runs.");
        var slots = Game.GetBlockSlotDataManager().Slots;
        foreach (var step in puzzle.Board.answer.Skip(puzzle.drop_count).Take(moves))
            Put(Array.FindIndex(slots, slot => $"{slot.BlockId}" == step.sid), new(step.x, step.y));
    }

    public void Put(int slot, IntVector2 cell)
    {
        Carry(slot, cell);
        game.Release();
    }

    /// <summary>
    /// Drags without releasing. In rotate mode the drag begins late, so the pointer is corrected until the piece is over
    /// the cell.
    /// </summary>
    public void Carry(int slot, IntVector2 cell)
    {
        if (slot != GameConst.HolderSlotIndex && (slot < 0 || slot >= Game.GetBlockSlotDataManager().Slots.Length))
            throw new InvalidOperationException($"There is no slot {slot}.");
        DismissAnnouncements();
        var zone = Game.GetSlotsContainer().GetSlotView(slot);
        if (zone.DraggableView is not { } view)
            throw new InvalidOperationException($"Slot {slot} is empty.");
        var target = Game.GetBoardPanel().GetBlockWorldPosition(cell.x, cell.y);
        game.Hold(zone.WorldCenter, view.PointerPositionFor(target), .15f);
        for (var i = 0; i < 12 && Vector2.Distance(view.Draggable.AnchorPosition, target) > 4; i++)
        {
            game.App.Pointer.Move(game.App.Pointer.Position + target - view.Draggable.AnchorPosition);
            game.Run(0);
        }
    }

    /// <summary>
    /// Returns false when no move is left. If no piece fits, the last one is put into the holder, or in rotate mode one is
    /// rotated.
    /// </summary>
    public bool PlayBestMove()
    {
        DismissAnnouncements();
        FollowFirstGift();
        FollowMagnetGuide();
        if (BestMove() is { } choice)
            Put(choice.slot, choice.cell);
        else if (PieceForHolder() is { } piece)
            PutInHolder(piece.SlotIndex);
        else if (PieceToRotate() is { } stuck)
            Rotate(stuck.SlotIndex);
        else
            return false;
        return true;
    }

    /// <summary>A new trophy and the first puzzle interrupt any long game, in this order if one move brings both.</summary>
    void DismissAnnouncements()
    {
        Dismiss<NewTrophyUI>(UIType.Trophy, static dialog => dialog.Continue);
        Dismiss<PuzzleGuideUI>(UIType.Puzzle_Guide, static dialog => dialog.RecieveButton);
    }

    void Dismiss<TDialog>(UIType type, Func<TDialog, Node> button)
        where TDialog : Dialog
    {
        if (!UIManager.Instance.IsUIOpened(type))
            return;
        game.Run(.1f); // in its first frame a dialog is still transparent, and takes no tap
        game.Tap(button(game.One<TDialog>()));
        game.RunUntil(() => !UIManager.Instance.IsUIOpened(type));
        game.Run(0); // lets a queued dialog open
    }

    public void PutInHolder(int slot) =>
        game.Drag(CenterOf(slot), CenterOf(GameConst.HolderSlotIndex) - new Vector2(60, 100));

    /// <summary>If the first gift's dialog is open, does what it asks and waits until it has gone.</summary>
    public void FollowFirstGift()
    {
        if (!UIManager.Instance.IsUIOpened(UIType.FirstGift))
            return;
        var dialog = game.One<FirstGiftUI>();
        game.RunUntil(() => dialog.Destroyed || dialog.Message.Active);
        if (!dialog.Destroyed && Game.GetSlotsContainer().GetDraggableInZoneList(out var slot) != null)
            PutInHolder(slot);
        game.RunUntil(() => dialog.Destroyed);
    }

    void FollowMagnetGuide()
    {
        if (UIManager.Instance.IsUIOpened(UIType.MagnetTutorial))
            game.Tap(game.One<MagnetPropUI>());
    }

    void Rotate(int slot)
    {
        game.Tap(CenterOf(slot));
        game.Run(.3f);
    }

    static Vector2 CenterOf(int slot) => Game.GetSlotsContainer().GetSlotView(slot).WorldCenter;

    /// <summary>When no piece fits, returns one that will after some taps, if rotate mode is on.</summary>
    static BlockSlot? PieceToRotate()
    {
        var slots = Game.GetBlockSlotDataManager();
        return slots.Slots.Append(slots.Holder).FirstOrDefault(Game.GetBlockSlotHandler().SlotCanFillBoard);
    }

    static BlockSlot? PieceForHolder()
    {
        var tray = Game.GetBlockSlotHandler();
        return tray.GetSlotsNotEmptyCount() == 1
            ? Array.Find(Game.GetBlockSlotDataManager().Slots, tray.CanMoveSlotToHolder)
            : null;
    }

    static (int slot, IntVector2 cell)? BestMove()
    {
        var solver = Game.GetBlockStateHandler();
        (int slot, IntVector2 cell)? best = null;
        var most = -1;
        var slots = Game.GetBlockSlotDataManager();
        foreach (var slot in slots.Slots.Append(slots.Holder).Where(static slot => !slot.IsEmpty))
        {
            var lines = solver.FindBestFillStatus(slot.BlockId);
            if (lines <= most)
                continue;
            most = lines;
            best = (slot.SlotIndex, solver.FindBestSolution(slot.BlockId));
        }
        return best;
    }
}
