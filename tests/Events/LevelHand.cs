/*
 * Turns moves chosen by LevelBot, or deliberately poor ones, into pointer drags on the open level
 * page. Win and Lose share PlayToTheEnd, which asks for a move, drags it and repeats, so each
 * choice sees the board left by the one before.
 */
using Dev.Balance;
using Dev.Bricks;
using Game.BrickBoard.Control;
using Game.BrickBoard.Control.States;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Views.Tray;
using Game.Events;
using Game.Events.Play;
using Game.Props.Rotate;
using Vorlet;

namespace Tests.Events;

/// <summary>Plays the open level through the pointer, well or badly, until it is decided.</summary>
sealed class LevelHand(HeadlessGame game, LevelBot bot)
{
    static GameController Controller => ActivityManager.Instance.GetCurrentPlayer()!.GetController();

    public void MakeGoodMove() => Drag(bot.Choose(Controller));

    public void Win() => PlayToTheEnd(() => bot.Choose(Controller));

    /// <summary>Plays badly and without rotations, which would win some levels all the same.</summary>
    public void Lose()
    {
        // The items are put back once the level is played, so losing costs the player none.
        var items = RotateManager.Instance.ItemCount;
        RotateManager.Instance.SetItemCount(0);
        PlayToTheEnd(Wasteful);
        RotateManager.Instance.SetItemCount(items);
    }

    void PlayToTheEnd(Func<BrickMove> choose)
    {
        // MaxMoves bounds the loop, so it can also end with the level undecided.
        for (var moves = 0; moves < LevelBot.MaxMoves && Controller.Sm.Current is not LevelEndState; moves++)
            Drag(choose());
    }

    void Drag(BrickMove move)
    {
        var page = game.One<ActivityPlayPageUI>();
        var slot = page.SlotsWidget.GetBlocks()[move.SlotIndex];
        // The drag starts only when the block is idle, which it may not be yet after the last
        // move.
        game.RunUntil(() => slot.State == BlockState.Idle);
        game.Hold(slot.WorldCenter, page.PointerFor(Controller, move), seconds: .05f);
        game.Release();
        game.Run(.1f);
    }

    /// <summary>Spreads the pieces over the emptiest lines, so that the board fills up without clears.</summary>
    BrickMove Wasteful()
    {
        // Each placement that fits is scored by the fewest free cells it leaves in a row or column
        // it touches: three cells in an empty row of 10 leave 7. The highest score wins, and 0
        // would mean a full line.
        var board = Controller.BoardHandler.Board;
        var moves =
            from index in Enumerable.Range(0, 3)
            let slot = Controller.SlotHandler.GetSlot(index)!
            where !slot.IsEmpty
            from x in Enumerable.Range(0, 10)
            from y in Enumerable.Range(0, 10)
            let cells = Pieces.Cells(slot.Id)
            where cells.All(c => board.CanFill(x + c.x, y + c.y, 1, 1))
            orderby cells.Min(c =>
                Math.Min(
                    board.Lines.FreeInColumn(x + c.x) - cells.Count(other => other.x == c.x),
                    board.Lines.FreeInRow(y + c.y) - cells.Count(other => other.y == c.y)
                )
            ) descending
            select new BrickMove(index, new(x, y));
        // The bot's choice is used when no piece fits as it lies.
        return moves.FirstOrDefault(bot.Choose(Controller));
    }
}
