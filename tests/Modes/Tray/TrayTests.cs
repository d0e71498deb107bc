/*
 * Covers the tray of a running game: turning pieces in rotate mode, parking them in the holder,
 * dragging them to the board and what interrupts a drag. Tests deal pieces with SetBoard, act
 * through the game's player and pointer, let time run and compare the tray's data with the pieces
 * shown. Rotate mode has to be entered before Turn has an effect, and the game state is shared
 * through static managers.
 */
using Device.Analytics;
using Game.Ads;
using Game.Board;
using Game.Modes.Tray;
using Game.Props.Rotate;

namespace Tests.Modes.Tray;

public sealed class TrayTests : PlayedGame
{
    static SlotView Zone(int slot) => Classic.GetSlotsContainer().GetSlotView(slot);

    static Node Holder => Classic.GetSlotsContainer().GetHolderRect()!;

    /// <summary>
    /// Reads the piece on display, not the tray's data, so that a test can compare the two; an
    /// empty place counts as 0.
    /// </summary>
    static int ShownPiece(int slot) => Zone(slot).DraggableView?.BlockType ?? 0;

    /// <summary>
    /// The wait lets the rotation finish. A tap without it leaves the piece in mid-turn, which
    /// another test uses on purpose.
    /// </summary>
    void Turn(int slot)
    {
        game.Tap(Zone(slot));
        game.Run(seconds: .3f);
    }

    [Fact]
    public void A_piece_can_be_turned_again_after_the_window_lost_the_focus()
    {
        SetBoard([104, 104, 104]);
        game.Tap(game.One<RotatePropPanel>());
        // The focus goes while slot 0 is pressed but not released, and below once more while piece
        // 1 is being carried. Neither may leave a slot that ignores later taps.
        game.App.Pointer.Press(Zone(0).WorldCenter);
        game.Run(seconds: .05f);
        game.App.Focus(false);
        game.App.Focus(true);
        game.Player.Carry(1, new(4, 4));
        game.App.Focus(false);
        game.App.Focus(true);
        game.Run(seconds: .3f);
        Assert.All([0, 1], static slot => Assert.True(Zone(slot).Zone.RotateImage.Active));
        Turn(0);
        Turn(1);
        Assert.Equal([105, 105, 104], Tray.GetSlotBlocks());
    }

    [Fact]
    public void All_pieces_lie_as_they_were_offered_when_rotate_mode_ends_by_itself()
    {
        // The fourth number goes into the holder.
        SetBoard([104, 111, 120, 108]);
        RotateManager.Instance.SetItemCount(1);
        game.Tap(game.One<RotatePropPanel>());
        foreach (var slot in (ReadOnlySpan<int>)[0, 1, GameConst.HolderSlotIndex])
            Turn(slot);
        // One turn each: 104 becomes 105, 111 becomes 114 and 108 becomes 109, while 120 stays
        // 120.
        Assert.Equal(
            (105, 114, 120, 109),
            (ShownPiece(0), ShownPiece(1), ShownPiece(2), ShownPiece(GameConst.HolderSlotIndex))
        );
        // Placing the turned piece spends the only item, which ends rotate mode; the pieces not
        // yet placed fall back to 111, 120 and 108.
        game.Player.Put(0, new(3, 3));
        Assert.Equal((0, false), (RotateManager.Instance.ItemCount, RotateManager.Instance.InRotateMode));
        Assert.Equal(
            (0, 111, 120, 108),
            (ShownPiece(0), ShownPiece(1), ShownPiece(2), ShownPiece(GameConst.HolderSlotIndex))
        );
        Assert.Equal([111, 120], Tray.GetSlotBlocks());
    }

    [Fact]
    public void Leaving_rotate_mode_during_a_rotation_cancels_it()
    {
        SetBoard([104, 104, 104]);
        game.Tap(game.One<RotatePropPanel>());
        game.Tap(Zone(0));
        // No time has passed since the tap on the piece, so its rotation is still under way when
        // the mode is left.
        game.Tap(game.One<RotatePropPanel>());
        game.Run(seconds: .5f);
        Assert.Equal((104, 104), (Tray.Slots[0].BlockId, ShownPiece(0)));
    }

    [Fact]
    public void A_turned_piece_waits_as_it_lies_and_comes_back_from_the_save_as_it_was_offered()
    {
        SetBoard([111, 101, 101]);
        game.Tap(game.One<RotatePropPanel>());
        Turn(0);
        game.Drag(Zone(0).WorldCenter, Holder.WorldCenter);
        Assert.Equal((114, 114), (Tray.GetHolderBlock(), ShownPiece(GameConst.HolderSlotIndex)));
        // A parked piece turns on from where it lies: 111 went to 114 in the slot and goes to 113
        // here. The restart brings back 111, as the turns are not kept in the save.
        Turn(GameConst.HolderSlotIndex);
        Assert.Equal(113, ShownPiece(GameConst.HolderSlotIndex));
        KillAndStart();
        Assert.Equal((111, 111), (Tray.GetHolderBlock(), ShownPiece(GameConst.HolderSlotIndex)));
    }

    [Fact]
    public void A_turn_that_cannot_be_paid_any_more_is_not_reported()
    {
        SetBoard([104, 104, 104]);
        game.Tap(game.One<RotatePropPanel>());
        Turn(0);
        // The item is taken away after the turn but before the piece is placed, which is when the
        // turn would be paid for.
        RotateManager.Instance.SetItemCount(0);
        // Events sent so far are skipped below, so only those caused by placing the piece count.
        var before = AnalyticsService.Instance.Sent.Count;
        game.Player.Put(0, new(3, 3));
        Assert.DoesNotContain(AnalyticsService.Instance.Sent.Skip(before), static sent => sent.Name == "prop_use");
    }

    [Fact]
    public void A_piece_without_a_picture_leaves_its_place_empty_and_the_game_goes_on()
    {
        // Without its shape entry, 102 cannot be built. Its slot stays as empty as the one dealt
        // 0, and placing 101 then empties the tray and brings new pieces.
        Config<BlockShapeConfig>.Instance.GetDataSet().Remove(102);
        SetBoard([101, 102, 0]);
        Assert.Equal([101], Tray.GetSlotBlocks());
        game.Player.Put(0, new(0, 0));
        Assert.NotEmpty(Tray.GetSlotBlocks());
        Assert.All(game.TakeErrors(), static error => Assert.Equal("error create block :102", error));
    }

    [Theory]
    [InlineData("a menu that opens")]
    [InlineData("the back key")]
    [InlineData("a minimised window")]
    public void Nothing_is_dropped_behind(string what)
    {
        game.Player.Carry(0, new(4, 4));
        if (what == "the back key")
            game.Back();
        else if (what == "a minimised window")
            game.App.Pause(true);
        else
            UIManager.Instance.Show(UIType.Setting);
        // The release comes only after the game is active again, so a piece still held would drop
        // on the board here.
        game.App.Pause(false);
        game.Release();
        game.Run(seconds: 1);
        Assert.Equal((0, true), (Grid.FillCount(), Zone(0).DraggableView!.Draggable.Position.Length() < 1));
    }

    [Theory]
    [InlineData(101, 1, 1)]
    [InlineData(109, 5, 1)]
    [InlineData(108, 1, 5)]
    [InlineData(119, 3, 3)]
    public void Every_corner_is_in_easy_reach_from_every_zone(int piece, int height, int width)
    {
        (int, int)[] corners = [(0, 0), (0, 10 - width), (10 - height, 0), (10 - height, 10 - width)];
        // The corners are top left cells that keep the piece inside ten rows and columns: for 108,
        // one high and five wide, they are (0, 0), (0, 5), (9, 0) and (9, 5).
        foreach (var zone in (ReadOnlySpan<int>)[0, 1, 2, GameConst.HolderSlotIndex])
        foreach (var (row, column) in corners)
        {
            SetBoard([piece, piece, piece, piece]);
            game.Player.Carry(zone, new(row, column));
            // Read while the piece is still held, as this is how far the finger had to go.
            var finger = game.App.Pointer.Position;
            game.Release();
            Assert.Equal((height * width, 1), (Grid.FillCount(), Grid.GetChessValue(row, column)));
            // The finger may be at most 444 from the middle sideways and 564 up or down.
            Assert.True(Math.Abs(finger.X) < 540 - 96 && Math.Abs(finger.Y) < 960 - 396, $"{finger}");
        }
    }

    [Fact]
    public void A_dragged_piece_stays_above_the_banner_in_a_small_window()
    {
        game.App.Resize(540, 960);
        GameAdManager.Instance.SetAdProtect(false);
        SetBoard([101, 101, 101]);
        // The finger goes far down, yet the lower edge of the piece has to stop between 132 and
        // 200.
        game.Hold(Zone(0).WorldCenter, new(0, -940));
        Assert.InRange(Zone(0).DraggableView!.Draggable.GetBottomY(), 132, 200);
    }

    [Fact]
    public void Slots_are_centred_in_a_tray_without_a_holder()
    {
        // Constructing the container lays out the views it is given, so the object itself is not
        // needed. Three slots stand 256 apart around 0.
        _ = new SlotsContainer([Zone(0), Zone(1), Zone(2)], holder: null);
        Assert.Equal([-256f, 0, 256], Array.ConvertAll([0, 1, 2], static slot => Zone(slot).WorldCenter.X));
    }

    [Fact]
    public void A_drag_within_one_frame_drops_where_it_is_released()
    {
        SetBoard([101, 101, 102]);
        game.Player.Carry(0, new(4, 4));
        var pointer = game.App.Pointer;
        // The finger's place for cell (4, 4) is kept and reused for the drags below.
        var finger = pointer.Position;
        game.Release();
        Assert.Equal(1, Grid.GetChessValue(4, 4));

        // The whole way within one frame.
        pointer.Press(Zone(0).WorldCenter); // there is nothing left to take
        pointer.Release(finger);
        pointer.Press(Zone(1).WorldCenter);
        // Rows count downwards and a cell measures 96, so 192 higher means two rows up: the piece
        // lands in (2, 4).
        pointer.Move(finger + new Vector2(0, 192));
        pointer.Release(finger + new Vector2(0, 192));
        // A press and release on the spot must leave the piece where it is.
        pointer.Press(Zone(2).WorldCenter);
        pointer.Release(Zone(2).WorldCenter);
        game.Run(seconds: .5f);
        Assert.Equal((2, 1), (Grid.FillCount(), Grid.GetChessValue(2, 4)));
        Assert.InRange(Zone(2).DraggableView!.Draggable.Position.Length(), 0, 1);

        RotateManager.Instance.EnterRotateMode(); // also where a tap would turn the piece
        pointer.Press(Zone(2).WorldCenter);
        pointer.Move(finger);
        pointer.Release(finger);
        game.Run(seconds: .5f);
        // Piece 102 covers two cells, which makes four with the two single ones.
        Assert.Equal(4, Grid.FillCount());
    }
}
