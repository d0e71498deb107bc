/*
 * Draws a board in four themes, rows of pieces, and the two play pages. Every board gets the same
 * cells and then the same overlays: items, a hint for lines to clear, possible places and a
 * shadow. Pieces are written as short strings of cells and turned into the offsets that
 * DraggableImage takes.
 */
using Game;
using Game.Board.Pieces;
using Game.Modes.Boards;
using Game.Modes.Tray;
using Game.Props.Markers;

namespace Dev.Gallery.Play;

/// <summary>The play pages, the pieces, and a board in every theme with all that can lie on its cells.</summary>
sealed class BoardSection : IGallerySection
{
    /// <summary>
    /// A dot is an empty cell and a digit is the cell's value, with row 0 on the first line. Rows 6
    /// and 7 have four gaps between them, which the shadow in Board covers exactly, so a change
    /// here must be matched there.
    /// </summary>
    static readonly string[] cells =
    [
        "..........",
        "..........",
        "1.......23",
        "11.....234",
        "111...1111",
        ".1111.1111",
        "1111...111",
        "11111.1111",
        "11.1111111",
        "1111111111",
    ];

    public IEnumerable<GalleryPage> Pages => [new("boards", Boards, "en"), new("pieces", Pieces, "en")];

    public IEnumerable<ScreenSample> Screens =>
        [new(UIType.NormalPlayPage) { Mode = EGameMode.Tradition }, new(UIType.HellPlayPage) { Mode = EGameMode.Hell }];

    static Node Boards()
    {
        var page = new Image(Sprites.PageClassic) { Anchor = Anchor.Fill };
        BoardTheme[] themes = [BoardTheme.Classic, BoardTheme.Hard, BoardTheme.Puzzle, BoardTheme.Event];
        // Lays out two boards to a row. For i = 3 the place is (265, -270), for i = 0 it is (-265,
        // 270).
        for (var i = 0; i < themes.Length; i++)
            page.Add(Board(themes[i], new(i % 2 * 530 - 265, 270 - i / 2 * 540)));
        return page;
    }

    /// <summary>Pieces as dialogs show them.</summary>
    static Node Pieces() =>
        GalleryPage.Layout(
            new Row(48) { Piece("0:0"), Piece("0:0,1:0"), Piece("0:0,0:1,0:2,0:3") },
            new Row(48) { Piece("0:0,-1:1,0:1"), Piece("0:0,1:0,2:0,1:1"), Piece("0:0,1:0,0:1,1:1") },
            new Row(48) { Piece("0:0,1:0,2:0,3:0,4:0"), Piece("0:0,0:1,-2:2,-1:2,0:2") }
        );

    static DraggableImage Piece(string shape)
    {
        var image = new DraggableImage(cellSize: 64);
        // Swaps the axes and negates one: a cell with x 1 and y 0 becomes (0, -1).
        image.SetDraggableShape(
            Array.ConvertAll(ColumnFirst.Cells(shape), static cell => new IntVector2(cell.y, -cell.x))
        );
        return image;
    }

    static BoardPanel Board(BoardTheme theme, Vector2 place)
    {
        var board = new int[10, 10];
        // One counter walks all 100 cells. For i = 74 it reads row 7, column 4, where '1' minus
        // '0' gives 1; i = 75 finds a dot and gives 0.
        for (var i = 0; i < 100; i++)
            board[i / 10, i % 10] = cells[i / 10][i % 10] is var c and not '.' ? c - '0' : 0;
        var panel = new BoardPanel(theme) { Position = place, Scale = new(.5f) };
        panel.RefreshBoardPanel(board);
        panel.RefreshItemStatus(
            new()
            {
                [new(9, 0)] = BlockItemRewardManager.Item,
                [new(9, 3)] = BlockItemRewardManager.Star,
                [new(9, 6)] = BlockItemRewardManager.Key,
                [new(9, 9)] = BlockItemRewardManager.Flower,
            }
        );
        // Marks rows 6 and 7, the ones that the shadow would complete, and no columns.
        panel.ShowLineClearHint([.. Enumerable.Range(0, 10).Select(static row => row is 6 or 7)], new bool[10], board);
        panel.ShowOnlyPossible(new(3, 3), [Vector2.Zero, new(1, 0), new(2, 0)]);
        // Pairs are column, then row: three cells side by side and one below the middle, a T that
        // fills the gaps of both rows.
        foreach (var (column, row) in (ReadOnlySpan<(int, int)>)[(4, 6), (5, 6), (6, 6), (5, 7)])
            panel.ShowShadow(column, row);
        return panel;
    }
}
