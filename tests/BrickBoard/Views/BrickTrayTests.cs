/*
 * Plays the brick board through simulated pointer input and checks what the tray shows: dragging,
 * parking in the holder, turning, arrows, marks and hints. A test starts a level with Start,
 * presses or drags at world positions, and lets Settle run the animations out before it looks at
 * resting slots. States such as MoveBack pass with time, so they are read right after the release,
 * before Settle. Many boards are covered in a pattern that leaves a piece exactly one place, or
 * none, which makes the expected marks and arrows certain.
 */
using Dev.Bricks;
using Game;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Views;
using Game.BrickBoard.Views.Tray;
using Game.Modes.Tray;
using Game.Props.Rotate;
using Game.Tutorials.Overlay;
using static Tests.BrickBoard.Pond;

namespace Tests.BrickBoard.Views;

public sealed class BrickTrayTests : PondGame
{
    /// <summary>
    /// The effects are found in the scene and their world positions turned back into cells, so this
    /// tests what is displayed and not what the model thinks. The order is that of the scene, and
    /// callers compare it in order.
    /// </summary>
    IntVector2[] Marked(ChessBoardEffectStateId state) =>
        [
            .. Game.All<ChessBoardEffect>()
                .Where(mark => mark.State == state)
                .Select(mark => page.Board.GetRowColWithWorldPos(mark.WorldPosition)),
        ];

    /// <summary>
    /// A resting piece is idle, sits at its slot's origin at scale .4 and is not turned. Call it
    /// after the animations have ended, or where they should have been cut short.
    /// </summary>
    void AssertRests(int slot) =>
        Assert.Equal(
            (BlockState.Idle, Vector2.Zero, new Vector2(.4f), 0f),
            (Slot(slot).State, Slot(slot).Target.Position, Slot(slot).Target.Scale, Slot(slot).Target.Rotation)
        );

    [Theory]
    [InlineData(PointerKind.Mouse)]
    [InlineData(PointerKind.Touch)]
    public void A_level_is_won_through_the_pointer(PointerKind kind)
    {
        Game.PointerKind = kind;
        var row = new ActivityLevelConfig
        {
            id = 1,
            type = 1,
            collection = "3:2,4:1",
            difficult = 1,
        };
        var map = Map(At(0, 0, 3), At(1, 0, 4), At(2, 0, 3), At(3, 0, Slab));
        // Two rounds of three pieces make six moves, which is why the loop stops at six. The goal
        // is two of 3 and one of 4, just what the map holds.
        map.GenerateBlocks = [new() { block_id = [Domino, Dot, Square] }, new() { block_id = [Square, Dot, Domino] }];
        page.Level.Start(row, map);
        Settle();
        for (var moves = 0; moves < 6 && page.Level.Outcome == null; moves++)
        {
            var (slot, cell) = SimplePlayer.Choose(Controller)!.Value;
            // The piece id and the score are read before the drop, because the drop empties the
            // slot and raises the score.
            var pieceId = Controller.SlotHandler.GetSlot(slot)!.Id;
            var score = page.Level.Data.Score;
            Hold(slot, cell!.Value);
            Assert.Equal(CellsOf(pieceId, cell.Value), Marked(ChessBoardEffectStateId.CanPut));
            Game.Release();
            // The score must have risen at the moment of release, without waiting for any
            // animation.
            Assert.True(page.Level.Data.Score > score);
            Settle();
        }
        Assert.True(Controller.IsSuccess());
        // Arrived and ShownScore are what the page has displayed, so this proves that the
        // collected things and the points also reached the view.
        Assert.Equal((2, 1, page.Level.Outcome!.Score), (page.Arrived[3], page.Arrived[4], page.ShownScore));
    }

    static IEnumerable<IntVector2> CellsOf(int pieceId, IntVector2 origin) =>
        Pieces.Cells(pieceId).Select(cell => origin + new IntVector2(cell.x, cell.y));

    /// <summary>
    /// In the last row the finger lets go 130 below the centre of the holder, and the piece must
    /// still be parked there.
    /// </summary>
    [Theory]
    [InlineData(PointerKind.Mouse, 0)]
    [InlineData(PointerKind.Touch, 0)]
    [InlineData(PointerKind.Touch, 130)]
    public void A_miss_flies_back_and_a_parked_piece_is_played_from_the_holder(PointerKind kind, float pointerBelow)
    {
        Game.PointerKind = kind;
        Start([Square, Dot, Dot], At(4, 4, Slab));
        // A square at (3, 3) also needs (4, 4), where the slab lies, so this drop misses.
        Put(0, new(3, 3));
        Assert.Equal(BlockState.MoveBack, Slot(0).State);
        Settle();
        AssertRests(0);

        Game.Drag(Slot(0).WorldCenter, Slot(Holder).WorldCenter - new Vector2(0, pointerBelow));
        Assert.Equal((BlockState.None, BlockState.MoveBack), (Slot(0).State, Slot(Holder).State));
        Settle();
        AssertRests(Holder);

        Put(Holder, new(8, 8));
        // Five cubes are the slab and the four cells of the square, whose far corner from (8, 8)
        // is (9, 9).
        Assert.Equal((BlockState.None, 5), (Slot(Holder).State, page.Board.CubeIds.Count));
        Assert.NotNull(Controller.BoardHandler.Board.GetBrick(9, 9));
    }

    /// <summary>
    /// In rotate mode a press stays undecided for a while: at .2 seconds the piece is still idle
    /// and a release turns it, but at .3 it has been lifted and flies back. Outside rotate mode it
    /// is lifted by .2 already.
    /// </summary>
    [Theory]
    [InlineData(true, .2f, BlockState.Idle, BlockState.Rotate)]
    [InlineData(true, .3f, BlockState.Press, BlockState.MoveBack)]
    [InlineData(false, .2f, BlockState.Press, BlockState.MoveBack)]
    public void A_tap_turns_a_piece_that_can_turn_and_otherwise_lifts_it(
        bool rotateMode,
        float seconds,
        BlockState held,
        BlockState released
    )
    {
        Start([Domino, Dot, Dot]);
        if (rotateMode)
            EnterRotateMode();
        App.Pointer.Press(Slot(0).WorldCenter);
        Game.Run(seconds);
        Assert.Equal(held, Slot(0).State);
        Game.Release();
        Assert.Equal(released, Slot(0).State);
        Settle();
        AssertRests(0);
        // The domino is offered lying, so being taller than wide proves that it was turned, and
        // the other rows prove that it was not.
        Assert.Equal(released == BlockState.Rotate, Slot(0).Piece.Height > Slot(0).Piece.Width);
    }

    static void EnterRotateMode()
    {
        RotateManager.Instance.SetItemCount(5);
        RotateManager.Instance.EnterRotateMode();
    }

    /// <summary>For each slot '*' if it has the golden arrow, 'o' if it has the white one, and '-' if it has none.</summary>
    string Arrows()
    {
        // Arrows are read at rest, since a piece that is still moving may not show its final one.
        // The string has one sign per slot in slot order, with the holder last.
        Settle();
        var arrows = page.Tray.GetBlocks().Select(slot => (Image)slot.Find<ZoneUI>()!.RotateImage);
        return string.Concat(
            arrows.Select(arrow =>
                (arrow.Active, arrow.Tint == Theme.Honey) switch
                {
                    (true, true) => '*',
                    (true, false) => 'o',
                    (false, false) => '-',
                    (false, true) => '?', // it would still be golden when the next piece comes
                }
            )
        );
    }

    [Fact]
    public void A_golden_arrow_pulses_on_a_piece_that_only_a_turn_saves()
    {
        // The free cells lie in pairs, one above the other, but for one place where a domino fits as it is offered.
        Start([Domino, Domino, Bar], Cover((x, y) => (x + y / 2) % 2 == 0 && (x, y) != (0, 0)));
        EnterRotateMode();
        Assert.Equal("ooo-", Arrows());
        // This takes the one lying place, (0, 0) and (1, 0). The domino in slot 1 now fits only
        // upright and turns golden. The bar fits neither way, so its arrow stays white.
        Put(0, new(0, 0));
        Assert.Equal("-*o-", Arrows());
        Game.Tap(Slot(1));
        Assert.Equal("-oo-", Arrows());
        Game.Tap(Slot(1));
        Assert.Equal("-*o-", Arrows());
        Game.Drag(Slot(1).WorldCenter, Slot(Holder).WorldCenter);
        Assert.Equal("--o*", Arrows());

        // The saved data must win over the map given here. On a board with a single slab the
        // parked domino would fit as it lies, and its arrow would be white.
        page.Level.Start(new() { id = 1, score = "1000" }, Map(At(0, 0, Slab)), saved: page.Level.Data);
        Assert.Equal("--o*", Arrows());
        // The upright domino fits as it is, the lying one needs a turn, and the square has no
        // arrow.
        Controller.SlotHandler.UpdateSlots([UprightDomino, Domino, Square]);
        Assert.Equal("o*-*", Arrows());
        Game.Tap(Slot(Holder));
        Assert.Equal("o*-o", Arrows());
        Put(Holder, new(0, 2));
        Assert.Equal("o*--", Arrows());
    }

    [Fact]
    public void A_turn_that_loses_the_focus_still_ends_upright_with_its_item_and_shows_that_it_fits()
    {
        // (1, 0) is covered and (0, 0) is free, so the one place for a domino is upright on (0, 0)
        // and (0, 1). As offered it fits nowhere and is drawn grey.
        Start([Domino, Dot, Dot], Cover((x, y) => (x + y) % 2 == 0 && (x, y) != (0, 0) || (x, y) == (1, 0)));
        Controller.SlotHandler.UpdateSlots([Domino, Dot, Dot], [4, 0, 0]);
        EnterRotateMode();
        Settle();
        var piece = Slot(0).Piece;
        Assert.Same(Sprites.TileGrey, piece[0, 0]!.Sprite);

        Game.Tap(Slot(0));
        // There is no Settle after this: losing the focus must finish the turn at once, with the
        // piece recoloured and its item still on the first cell.
        App.Focus(false);
        AssertRests(0);
        Assert.Same(Sprites.TilePorcelain, piece[0, 1]!.Sprite);
        Assert.Equal((Sprites.Collect[2], null), (piece.TotemAt(0, 0)!.Sprite, piece.TotemAt(0, 1)!.Sprite));
    }

    /// <summary>
    /// Each case breaks the drag in its own way before the button is released. That late release
    /// must not drop the piece, though it hovers over free cells.
    /// </summary>
    [Theory]
    [InlineData("focus")]
    [InlineData("pause")]
    [InlineData("turn")]
    [InlineData("resize")]
    public void An_interrupted_drag_drops_nothing_and_leaves_no_marks(string by)
    {
        Start([Square, Dot, Dot]);
        Hold(0, new(2, 2));
        if (by == "focus")
            App.Focus(false);
        else if (by == "pause")
            Array.ForEach([true, false], App.Pause);
        else if (by == "resize")
            App.Resize(960, 960);
        else
            page.Tray.SetRunning(false, new bool[4]);
        Game.Release();
        Settle();
        AssertRests(0);
        Assert.Empty(page.Board.CubeIds);
        Assert.Empty(Marked(ChessBoardEffectStateId.CanPut));
    }

    [Fact]
    public void A_finger_that_lets_go_inside_the_slot_does_not_reach_the_board()
    {
        Start([Square, Dot, Dot]);
        Game.Drag(Slot(0).WorldCenter, Slot(0).WorldCenter + new Vector2(0, 100));
        Assert.Equal(BlockState.MoveBack, Slot(0).State);
    }

    [Fact]
    public void A_piece_that_is_grabbed_while_it_appears_follows_once_it_has()
    {
        Start([Dot, Dot, Dot]);
        // Dealing again without Settle makes the pieces appear anew, so the press comes during
        // that animation. The hold of .8 seconds is long enough for it to end and the piece to
        // catch up with the pointer.
        Controller.SlotHandler.UpdateSlots([Dot, Dot, Dot]);
        Game.Hold(Slot(1).WorldCenter, page.PointerFor(1, new(7, 2)), seconds: .8f);
        Game.Release();
        Assert.NotNull(Controller.BoardHandler.Board.GetBrick(7, 2));
    }

    [Fact]
    public void A_drag_marks_the_only_place_and_the_line_and_a_steady_one_allocates_nothing()
    {
        // Row 0 is full but for its last two cells, and the other rows are a checkerboard without
        // two free cells side by side. So (8, 0) is the only place, and it completes a line.
        Start([Domino, Dot, Dot], Cover((x, y) => y == 0 ? x < 8 : (x + y) % 2 == 1));
        Hold(0, new(8, 0));
        Assert.Equal([new(8, 0), new(9, 0)], Marked(ChessBoardEffectStateId.Tip));
        // The eight bricks of row 0 take on the hint picture, and so does the held piece.
        Assert.Equal(8, Game.All<Image>().Count(image => image.Sprite == Sprites.TileHint));
        Assert.Same(Sprites.TileHint, Slot(0).Piece[1, 0]!.Sprite);

        // The path and the delegate are made before measuring, so that their own allocations do
        // not count. The path ends at (3, 3), where the domino does not fit, which must take the
        // hints away again.
        Vector2[] path = [page.PointerFor(0, new(8, 0)), page.PointerFor(0, new(3, 3))];
        Action<Vector2> moveTo = Game.Hover;
        Assert.Equal(0, Allocations.Measure(() => Array.ForEach(path, moveTo)));
        Assert.DoesNotContain(Game.All<Image>(), image => image.Sprite == Sprites.TileHint);
    }

    [Fact]
    public void A_finger_shows_how_to_park_a_last_piece_that_fits_nowhere()
    {
        // On a checkerboard a square fits nowhere, but the dot does. When the dot is gone the
        // square is the last piece and parking is the only move left, so the finger appears.
        Start([Dot, Square, 0], Cover((x, y) => (x + y) % 2 == 0));
        Put(0, new(1, 0));
        Assert.Single(Game.All<DragFinger>());
        Game.Drag(Slot(1).WorldCenter, Slot(Holder).WorldCenter);
        Assert.Empty(Game.All<DragFinger>());
    }
}
