/*
 * Plays a running game through its pointer, as a mouse or as touch, and reads what the pieces and
 * buttons did with it. Each test picks the pointer kind, deals the slots where the pieces matter,
 * sends drags, taps or hovers at world positions and then checks the grid, the holder or the node
 * that the pointer calls pressable.
 */
using Game.Modes.Tray;

namespace Tests.Modes.Tray;

public sealed class MouseTests : PlayedGame
{
    const int WidePiece = 108;

    static SlotView Slot(int index) => Classic.GetSlotsContainer().GetSlotView(index);

    [Fact]
    public void A_mouse_holds_the_piece_under_its_cursor()
    {
        game.PointerKind = PointerKind.Mouse;
        SetBoard([WidePiece, 101, 101]);
        // The piece is one cell high and five wide and is held by its middle, so a cursor on
        // column 7 fills columns 5 to 9.
        game.Drag(Slot(0).WorldCenter, Classic.GetBoardPanel().GetBlockWorldPosition(0, 7));
        Assert.Equal((5, 1, 1), (Grid.FillCount(), Grid.GetChessValue(0, 5), Grid.GetChessValue(0, 9)));
    }

    [Theory]
    [InlineData(PointerKind.Mouse)]
    [InlineData(PointerKind.Touch)]
    public void A_guide_can_tell_where_to_drag_for_any_cell(PointerKind kind)
    {
        game.PointerKind = kind;
        foreach (var (row, column) in (ReadOnlySpan<(int, int)>)[(0, 0), (9, 0), (4, 3), (0, 7), (7, 7)])
        {
            SetBoard([101, 101, 101]);
            var cell = Classic.GetBoardPanel().GetBlockWorldPosition(row, column);
            game.Drag(Slot(1).WorldCenter, Slot(1).DraggableView!.PointerPositionFor(cell));
            Assert.Equal(1, Grid.GetChessValue(row, column));
        }
    }

    [Theory]
    [InlineData(PointerKind.Mouse)]
    [InlineData(PointerKind.Touch)]
    public void A_wide_piece_beside_the_holder_is_parked_by_a_drag_but_not_by_a_click(PointerKind kind)
    {
        game.PointerKind = kind;
        SetBoard([101, 101, WidePiece]);
        game.Tap(Slot(2).WorldCenter + new Vector2(80, -40));
        game.Run(seconds: .5f);
        Assert.True(Classic.IsHolderEmpty());
        game.Drag(Slot(2).WorldCenter, Classic.GetSlotsContainer().GetHolderRect()!.WorldCenter);
        Assert.Equal(WidePiece, Tray.GetHolderBlock());
    }

    [Fact]
    public void Only_what_can_be_pressed_answers_to_a_hovering_mouse()
    {
        var piece = Slot(0).DraggableView!;
        game.Hover(piece.WorldCenter);
        Assert.Null(game.App.Pointer.Pressable);
        game.PointerKind = PointerKind.Mouse;
        // The mouse has not moved since the hover, so a frame has to pass before the pressable
        // node is looked up again.
        game.Run(0);
        Assert.Same(piece, game.App.Pointer.Pressable);

        var button = game.App.Root.Add(new UIButton { Size = new(100), Position = piece.WorldCenter });
        button.Add(new Layer { Order = int.MaxValue });
        game.Run(seconds: .1f);
        Assert.Same(button, game.App.Pointer.Pressable);
        // A disabled button still covers the piece: the answer is null and not the piece beneath.
        button.Interactable = false;
        game.Run(0);
        Assert.Null(game.App.Pointer.Pressable);
        button.Interactable = true;
        // Stretched over its whole parent, the button gives no hover answer although it is
        // interactable again.
        button.Anchor = Anchor.Fill;
        game.Run(0);
        Assert.Null(game.App.Pointer.Pressable);
    }
}
