/*
 * Simulates the guide's steps on a 10 by 10 board to check that each one can be carried out. Rule
 * starts a new walkthrough for each chain, and Play follows next_id from row to row. For each row
 * SetUp first lays out or compares the board, then Move performs the drop, hold or turn. Both work
 * on the shared board and pieces, so each row is judged by what the rows before it left behind.
 */
using System.Globalization;
using Game.Foundation.Config.Tables;

namespace ContentBuilder.Tables;

/// <summary>Plays a chain of guide rows, to find what would make a step skip itself or leave the player stuck.</summary>
sealed class GuideWalkthrough(TableSet tables)
{
    const int Size = 10;
    const int HolderSlot = 200;
    const int HolderIndex = 3;
    const int NewbieChain = 1;
    const int ResumedChain = 201;

    static readonly int[] chains = [NewbieChain, ResumedChain, 401];

    /// <summary>
    /// Null until a row sets up the first board. Until then Fits is false for every piece, so a
    /// drop is a fault.
    /// </summary>
    bool[]? board;
    /// <summary>
    /// Ids of the pieces in slots 0 to 2, then the holder at index 3; 0 marks an empty place.
    /// </summary>
    int[] pieces = new int[HolderIndex + 1];

    /// <summary>
    /// Take(1) is needed as well as brief: Play is lazy and goes on after a fault, so a circle of
    /// rows would never end, and later faults would rest on a state that is already wrong.
    /// </summary>
    public static Rule Rule { get; } =
        new(
            typeof(GuideConfig),
            (table, all) =>
                chains.SelectMany(first =>
                    new GuideWalkthrough(all).Play([.. table.Rows.Cast<GuideConfig>()], first).Take(1)
                )
        );

    bool HasMove =>
        pieces.Any(piece => Enumerable.Range(0, Size * Size).Any(cell => Fits(piece, cell / Size, cell % Size)));

    IEnumerable<(object? Row, string Reason)> Play(GuideConfig[] rows, int first)
    {
        GuideConfig? Find(int id) => Array.Find(rows, row => row.id == id);
        if (Find(first) == null)
            yield return (null, $"No guide starts at row {first}");
        HashSet<int> played = [];
        for (var row = Find(first); row != null; row = Find(row.next_id))
        {
            if (!played.Add(row.id))
                yield return (row, "The guide runs in a circle");
            if (first == ResumedChain && !row.is_combine && row.playground.Length == 0)
                yield return (row, "A row at which the guide resumes must set up its board");
            if (first != NewbieChain && row.skip_state)
                yield return (row, "Only the first guide can be skipped");
            // Move runs only if SetUp finds no fault, since it needs the board and pieces that
            // SetUp leaves.
            if ((SetUp(row) ?? Move(row)) is { } fault)
                yield return (row, fault);
            if (first != NewbieChain && row.next_id == 0 && !HasMove)
                yield return (row, "The last board must stay playable");
        }
    }

    string? SetUp(GuideConfig row)
    {
        // A row without a full board keeps the state of the row before.
        if (row.playground.Length != Size * Size)
            return null;
        var cells = Array.ConvertAll(row.playground, cell => cell != 0);
        var tray = row.blocks;
        // Pads the tray with zeros to four places, the last being the holder. Only the local
        // variable is changed, and the copy below keeps later moves from writing into the row.
        Array.Resize(ref tray, pieces.Length);
        if (board != null && !row.if_refresh && !(cells.SequenceEqual(board) && tray.SequenceEqual(pieces)))
            return "Without if_refresh, board and pieces must be those that the row before leaves";
        (board, pieces) = (cells, [.. tray]);
        return HasMove ? null : "No piece fits the board";
    }

    string? Move(GuideConfig row) =>
        (EGuideType)row.guide_type switch
        {
            EGuideType.DragToBoard => Drop(row),
            EGuideType.DragToHolder => Hold(row.holder_from_slot),
            EGuideType.Rotate => Turn(row),
            _ => null,
        };

    string? Drop(GuideConfig step)
    {
        if (step.drag_target != step.rotate_target)
            return "drag_target and rotate_target must be equal";
        ref var piece = ref PieceIn(step.drag_target);
        if (step.drag_to is not [var row, var column] || !Fits(piece, row, column))
            return "The piece does not fit at drag_to";
        foreach (var cell in Cells(piece, row, column))
            board![cell.Row * Size + cell.Column] = true;
        // Empties the slot through the reference, so it must come after the loop that reads the
        // piece's cells.
        piece = 0;

        var line = Enumerable.Range(0, Size);
        // For cell 37 this tests row cells 30 to 39 and column cells 7, 17, up to 97. The cleared
        // board is built as a new array, so a full row and a full column that cross are both still
        // seen as full.
        bool InFullLine(int cell) =>
            line.All(at => board![cell / Size * Size + at]) || line.All(at => board![at * Size + cell % Size]);
        board = [.. board!.Select((filled, cell) => filled && !InFullLine(cell))];
        return null;
    }

    string? Hold(int slot)
    {
        if (PieceIn(slot) == 0 || pieces[HolderIndex] != 0)
            return "The slot must have a piece, and the holder none";
        (pieces[HolderIndex], PieceIn(slot)) = (PieceIn(slot), 0);
        // The right side is read first, so the piece is saved before its slot becomes 0.
        return null;
    }

    string? Turn(GuideConfig step)
    {
        ref var piece = ref PieceIn(step.rotate_target);
        // Three turns reach every other piece of a chain of four. Each turn is written to the
        // slot, so on success it holds rotate_id for the rows that follow.
        for (var turns = 0; turns < 3 && Shape(piece) is { } shape; turns++)
            if ((piece = shape.block_rotate) == step.rotate_id)
                return null;
        return "No turn of the piece gives rotate_id";
    }

    ref int PieceIn(int slot) => ref pieces[slot == HolderSlot ? HolderIndex : slot];

    BlockShapeConfig? Shape(int piece) =>
        tables.Has(TableRules.Shapes, piece) ? tables.Row<BlockShapeConfig>(TableRules.Shapes, piece) : null;

    /// <summary>
    /// The order matters: Cells needs a shape, and the bounds must be tested before the board is
    /// read. Row 2, column 10 would otherwise read cell 30, which belongs to row 3.
    /// </summary>
    bool Fits(int piece, int row, int column) =>
        board != null
        && Shape(piece) != null
        && Cells(piece, row, column)
            .All(cell => cell is (>= 0 and < Size, >= 0 and < Size) && !board[cell.Row * Size + cell.Column]);

    /// <summary>
    /// A shape lists its cells as x:y, so the second number moves the row and the first the column.
    /// "0:0,1:0" at row 4, column 5 covers (4, 5) and (4, 6).
    /// </summary>
    IEnumerable<(int Row, int Column)> Cells(int piece, int row, int column) =>
        from cell in Shape(piece)!.shape.Split(',')
        let offset = Array.ConvertAll(cell.Split(':'), number => int.Parse(number, CultureInfo.InvariantCulture))
        select (row + offset[1], column + offset[0]);
}
