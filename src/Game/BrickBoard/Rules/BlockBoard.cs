/*
 * Holds the entities in tables by id, and a grid that maps each cell to the brick covering it.
 * Bricks enter and leave the grid only through SetFootprint, which updates Lines in the same step.
 * An attachment hangs on its brick through Brick.Attach and also has its own table entry, so the
 * brick must be there first. Blocks off the board sit in a separate table and carry the IsOutBoard
 * flag. Moves are a removal followed by an addition, and callers check beforehand that the target
 * is free.
 */
using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Rules;

/// <summary>
/// The entities of a brick board and the cells that they cover. x is the column from the left, y the row from the top.
/// </summary>
public sealed class BlockBoard(int xLength, int yLength, Random? random = null)
{
    /// <summary>
    /// In this initializer the name means the constructor parameter; in Pick it means the field.
    /// </summary>
    readonly Random random = random ?? App.Current.Random;
    /// <summary>
    /// A brick of several cells is referenced from each of them.
    /// </summary>
    readonly Brick?[,] grid = new Brick?[xLength, yLength];
    readonly Dictionary<int, Brick> bricks = [];
    readonly Dictionary<int, BrickAttach> brickAttaches = [];
    readonly Dictionary<int, CellAttach> cellAttaches = [];
    readonly Dictionary<int, Block> outBoardBlocks = [];
    /// <summary>
    /// Filled while the entities act, and emptied at the end of the spread step.
    /// </summary>
    readonly List<SpreadBrickAttach> spreading = [];

    public int XLength => xLength;
    public int YLength => yLength;

    /// <summary>Kept here, where cells change, so that it also follows the bricks that move.</summary>
    public LineCounts Lines { get; } = new(xLength, yLength);

    /// <summary>
    /// This getter and the four after it return the live collection, so adding entries while
    /// looping over it breaks the loop. Use GetAllBlocks when the loop changes the board.
    /// </summary>
    public Dictionary<int, Brick> GetAllBricks() => bricks;

    public Dictionary<int, BrickAttach> GetAllBrickAttaches() => brickAttaches;

    public Dictionary<int, CellAttach> GetAllCellAttaches() => cellAttaches;

    public Dictionary<int, Block> GetAllOutBoardBlock() => outBoardBlocks;

    public List<SpreadBrickAttach> GetAllSpreadBrickAttaches() => spreading;

    /// <summary>A copy of all tables: bricks, their attachments, cell attachments, and what is off the board.</summary>
    public Block[] GetAllBlocks() =>
        [.. bricks.Values, .. brickAttaches.Values, .. cellAttaches.Values, .. outBoardBlocks.Values];

    public Brick? GetBrick(int id) => bricks.GetValueOrDefault(id);

    public BrickAttach? GetBlockAttach(int id) => brickAttaches.GetValueOrDefault(id);

    public CellAttach? GetCellAttach(int id) => cellAttaches.GetValueOrDefault(id);

    public Block? GetBlockFromOut(int id) => outBoardBlocks.GetValueOrDefault(id);

    /// <summary>Null for an empty cell and outside the board.</summary>
    public Brick? GetBrick(int x, int y) => IsInRange(x, y, 1, 1) ? grid[x, y] : null;

    /// <summary>
    /// Goes through the brick, so every cell of a large brick gives the same attachment.
    /// </summary>
    public BrickAttach? GetBlockAttach(int x, int y) => GetBrick(x, y)?.Attach;

    /// <summary>
    /// Cell attachments are not in the grid, so this searches the whole table.
    /// </summary>
    public CellAttach? GetCellAttach(int x, int y) =>
        cellAttaches.Values.FirstOrDefault(attach => attach.Pos == new IntVector2(x, y));

    /// <summary>
    /// The limit counts the size: on 8 columns, an entity 2 wide fits up to x = 6.
    /// </summary>
    public bool IsInRange(int x, int y, int sizeX, int sizeY) =>
        x >= 0 && y >= 0 && x <= xLength - sizeX && y <= yLength - sizeY;

    /// <summary>
    /// Indexes the grid directly, so the cell must be on the board.
    /// </summary>
    public bool CanFill(int x, int y) => grid[x, y] == null;

    public bool CanFill(int x, int y, int sizeX, int sizeY)
    {
        // Must come first, because the loop below reads cells without a range check.
        if (!IsInRange(x, y, sizeX, sizeY))
            return false;
        for (var i = x; i < x + sizeX; i++)
        for (var j = y; j < y + sizeY; j++)
            if (!CanFill(i, j))
                return false;
        return true;
    }

    /// <summary>
    /// Needs a bare brick of exactly the same size: a 1x1 attachment does not fit on a 2x1 brick.
    /// </summary>
    public bool CanBrickAttachFill(int x, int y, int sizeX, int sizeY) =>
        IsInRange(x, y, sizeX, sizeY)
        && grid[x, y] is { Attach: null } brick
        && (brick.SizeX, brick.SizeY) == (sizeX, sizeY);

    /// <summary>Draws one of the candidates.</summary>
    public T Pick<T>(List<T> candidates) => candidates[random.Next(candidates.Count)];

    public void AddBrick(int x, int y, Brick brick)
    {
        // Throws on a duplicate id before the grid or the position changes.
        bricks.Add(brick.Id, brick);
        // SetFootprint reads the position, so it has to be set first.
        brick.Pos = new(x, y);
        SetFootprint(brick, covered: true);
    }

    /// <summary>
    /// The cells to free come from the brick's Pos, which must be unchanged since it was added.
    /// Brick.Attach stays set, and MoveBrick relies on that.
    /// </summary>
    public Brick? RemoveBrick(int id)
    {
        if (bricks.Remove(id, out var brick))
            SetFootprint(brick, covered: false);
        else
            BlockCoreLog.Error("can't find block:{0}", id);
        return brick;
    }

    void SetFootprint(Brick brick, bool covered)
    {
        for (var x = brick.PosX; x < brick.PosX + brick.SizeX; x++)
        for (var y = brick.PosY; y < brick.PosY + brick.SizeY; y++)
        {
            // The grid and Lines must change together, because full lines are found from the
            // counts in Lines alone.
            grid[x, y] = covered ? brick : null;
            Lines.Set(x, y, covered);
        }
    }

    public void AddBrickAttach(int x, int y, BrickAttach attach)
    {
        // Throws before anything changes, so a failed call leaves no attachment without a brick.
        var brick = GetBrick(x, y) ?? throw new InvalidOperationException($"{attach} needs a brick at ({x}, {y}).");
        attach.Pos = new(x, y);
        brick.Attach = attach;
        brickAttaches.Add(attach.Id, attach);
    }

    /// <summary>
    /// Finds the brick by the attachment's position. If the brick is already gone, only the table
    /// entry is removed.
    /// </summary>
    public BrickAttach? RemoveBrickAttach(int id)
    {
        if (!brickAttaches.Remove(id, out var attach))
            BlockCoreLog.Error("can't find block attach:{0}", id);
        else if (GetBrick(attach.PosX, attach.PosY) is { } brick)
            brick.Attach = null;
        return attach;
    }

    public void AddCellAttach(int x, int y, CellAttach attach)
    {
        attach.Pos = new(x, y);
        cellAttaches.Add(attach.Id, attach);
    }

    public CellAttach? RemoveCellAttach(int id)
    {
        if (!cellAttaches.Remove(id, out var attach))
            BlockCoreLog.Error("can't find cell attach:{0}", id);
        return attach;
    }

    public void MoveBlock(Block block, int toX, int toY)
    {
        // Tested before the type, because a block off the board is in none of the tables that the
        // other moves search.
        if (block.IsOutBoard)
            MoveBlockInBoard(block.Id, toX, toY);
        else if (block is BrickAttach)
            MoveBrickAttach(block.Id, toX, toY);
        else if (block is Brick)
            MoveBrick(block.Id, toX, toY);
        else
            BlockCoreLog.Error("not support for block type:" + block.BlockType);
    }

    /// <summary>The brick takes its attachment along.</summary>
    public void MoveBrick(int id, int toX, int toY)
    {
        // Removing first allows the new place to overlap the old one: a 2x1 brick going from x = 3
        // to x = 4 would otherwise erase its own cell 4.
        if (RemoveBrick(id) is not { } brick)
            return;
        AddBrick(toX, toY, brick);
        // The attachment stays linked to the brick and in its table, so only its position needs to
        // follow.
        if (brick.Attach is { } attach)
            attach.Pos = brick.Pos;
    }

    public void MoveBrickAttach(int id, int toX, int toY)
    {
        if (RemoveBrickAttach(id) is { } attach)
            AddBrickAttach(toX, toY, attach);
    }

    public void MoveBlockInBoard(int id, int toX, int toY)
    {
        // This also resets the off-board flags, so the block arrives as a normal one. An unknown
        // id gives null and ends in the error below.
        var block = RemoveBlockFromOutBoard(id);
        if (block is Brick brick)
            AddBrick(toX, toY, brick);
        else if (block is BrickAttach attach)
            AddBrickAttach(toX, toY, attach);
        else if (block is CellAttach cellAttach)
            AddCellAttach(toX, toY, cellAttach);
        else
            BlockCoreLog.Error("can't find block:{0}", id);
    }

    /// <summary>
    /// Pos keeps the old cell, which GopherBrickAttach reads when it wants to return.
    /// </summary>
    public void MoveBlockOutBoard(Block block)
    {
        if (block is Brick)
            RemoveBrick(block.Id);
        else if (block is BrickAttach)
            RemoveBrickAttach(block.Id);
        else
            RemoveCellAttach(block.Id);
        AddBlockToOutBoard(block);
    }

    /// <summary>
    /// For a block that is in no board table yet, such as one loaded from a save.
    /// </summary>
    public void AddOutBoardBlock(Block block, int toX, int toY)
    {
        block.Pos = new(toX, toY);
        AddBlockToOutBoard(block);
    }

    public void AddBlockToOutBoard(Block block)
    {
        // Replaces an entry with the same id instead of throwing.
        outBoardBlocks[block.Id] = block;
        block.IsOutBoard = true;
        block.NoWhereToPut = false;
    }

    public Block? RemoveOutboardBlock(int id)
    {
        var block = RemoveBlockFromOutBoard(id);
        if (block == null)
            BlockCoreLog.Error("can't find out board block:" + id);
        return block;
    }

    /// <summary>Like <see cref="RemoveOutboardBlock"/>, but an unknown id is no error.</summary>
    public Block? RemoveBlockFromOutBoard(int id)
    {
        if (outBoardBlocks.Remove(id, out var block))
            block.IsOutBoard = block.NoWhereToPut = false;
        return block;
    }

    /// <summary>
    /// Only sets the mark. The next pass of BoardHandler reports the block dead and removes it.
    /// </summary>
    public void MakeOutBoardBlockDead(int id)
    {
        if (GetBlockFromOut(id) is { } block)
            block.NoWhereToPut = true;
        else
            BlockCoreLog.Error("can't find block:{0} in out board!", id);
    }

    /// <summary>Registers an attachment for the spread step of this round.</summary>
    public void AddSpreadBrickAttach(SpreadBrickAttach attach) => spreading.Add(attach);

    public void ClearSpreadBlockAttach() => spreading.Clear();

    /// <summary>Returns null for all but attachments, which alone can spread.</summary>
    public Block? SpreadBlock(Block block, int toX, int toY) =>
        block is BrickAttach attach ? SpreadBlockAttach(attach, toX, toY) : null;

    public BrickAttach SpreadBlockAttach(BrickAttach block, int toX, int toY)
    {
        // The copy needs an id of its own, or adding it to the table throws.
        var copy = (BrickAttach)Block.CopyBlockToPos(block, toX, toY);
        AddBrickAttach(toX, toY, copy);
        return copy;
    }

    public void Clear()
    {
        // Freeing cell by cell brings Lines back to empty along with the grid. It comes before the
        // blocks are cleared, because it reads their position and size.
        foreach (var brick in bricks.Values)
        {
            brick.Attach = null;
            SetFootprint(brick, covered: false);
        }
        foreach (var block in GetAllBlocks())
            block.Clear();
        // The tables go last, since both loops above read them.
        bricks.Clear();
        brickAttaches.Clear();
        cellAttaches.Clear();
        outBoardBlocks.Clear();
    }
}
