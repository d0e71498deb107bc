using Game.BrickBoard.Rules.Behaviors;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;

namespace Game.BrickBoard.Rules;

/// <summary>
/// The rules of the brick board. A pass finds the full lines, hurts what lies on them, removes what died and scores.
/// </summary>
public sealed class BoardHandler
{
    /// <summary>A line whose bricks survive stays full, so the passes after a move need a limit.</summary>
    public const int MaxPassivePasses = 5;

    readonly BlockSpreadComponent spread;
    int hurtPass = 100;

    /// <param name="random">Decides where entities move and spread; by default the game's own.</param>
    public BoardHandler(int x, int y, Random? random = null)
    {
        Board = new(x, y, random);
        spread = new(Board);
    }

    public BlockBoard Board { get; }

    public Dictionary<int, Brick> GetAllBrick() => Board.GetAllBricks();

    public Dictionary<int, BrickAttach> GetAllBrickAttaches() => Board.GetAllBrickAttaches();

    public Dictionary<int, Block> GetAllOutBoardBlocks() => Board.GetAllOutBoardBlock();

    public int GetFillCount() => Board.Lines.CoveredCells;

    public int GetTotalCount() => Board.XLength * Board.YLength;

    public bool ContainsBlock(int blockId) =>
        (
            Board.GetBrick(blockId)
            ?? Board.GetBlockAttach(blockId)
            ?? Board.GetCellAttach(blockId)
            ?? Board.GetBlockFromOut(blockId)
        ) != null;

    /// <summary>The goal of a clear level: nothing is left that spreads.</summary>
    public bool CheckAllStaticBrickCLear() => !GetAllBrickAttaches().Values.OfType<SpreadBrickAttach>().Any();

    public void GetEmptyPos(List<IntVector2> posList)
    {
        for (var x = 0; x < Board.XLength; x++)
        for (var y = 0; y < Board.YLength; y++)
            if (Board.CanFill(x, y))
                posList.Add(new(x, y));
    }

    /// <summary>Appends the id of the brick on each cell of the lines, so an id can repeat.</summary>
    public void GetBrickOnLine(List<int> brickList, List<int> lineX, List<int> lineY)
    {
        foreach (var x in lineX)
            for (var y = 0; y < Board.YLength; y++)
                if (Board.GetBrick(x, y) is { } brick)
                    brickList.Add(brick.Id);
        foreach (var y in lineY)
            for (var x = 0; x < Board.XLength; x++)
                if (Board.GetBrick(x, y) is { } brick)
                    brickList.Add(brick.Id);
    }

    public bool CanFill(int x, int y, BlockSlot slot)
    {
        foreach (var brick in slot.Bricks)
            if (!Board.CanFill(x + brick.PosX, y + brick.PosY, brick.SizeX, brick.SizeY))
                return false;
        foreach (var attach in slot.BrickAttaches)
            if (!Board.IsInRange(x + attach.PosX, y + attach.PosY, attach.SizeX, attach.SizeY))
                return false;
        return true;
    }

    /// <summary>Finds the lines that would be full with the piece there, and leaves the board as it was.</summary>
    public bool TestFill(int x, int y, BlockSlot slot, FillResult ret)
    {
        if (!CanFill(x, y, slot))
            return false;
        AddSlot(x, y, slot);
        CheckClearedLine(ret);
        RemoveSlot(x, y, slot);
        return true;
    }

    /// <summary>Moves the piece's entities onto the board and runs one pass.</summary>
    public bool Fill(int x, int y, BlockSlot slot, FillResult ret)
    {
        if (!CanFill(x, y, slot))
            return false;
        var cells = AddSlot(x, y, slot);
        MoveInReverse(slot.Bricks, ret.AddList);
        MoveInReverse(slot.BrickAttaches, ret.AddList);
        CheckBoardMatch(cells, ret);
        return true;
    }

    static void MoveInReverse<T>(List<T> from, List<Block> to)
        where T : Block
    {
        for (var i = from.Count - 1; i >= 0; i--)
            to.Add(from[i]);
        from.Clear();
    }

    /// <summary>Places the piece and also runs the passive passes.</summary>
    public bool Fill(int x, int y, BlockSlot slot, FillResultTotal ret)
    {
        if (!Fill(x, y, slot, ret.Main))
            return false;
        RunPassivePasses(ret.PassiveRets);
        return true;
    }

    /// <summary>Hurts a column and a row as if they were full. Returns whether that had an effect.</summary>
    public bool HurtLine(int x, int y, FillResultTotal ret)
    {
        if (!Board.IsInRange(x, y, 1, 1))
            return false;
        ret.Main.ClearLineX.Add(x);
        ret.Main.ClearLineY.Add(y);
        CheckBoardMatch(0, ret.Main);
        if (!ret.Main.HasHurtEffect())
            return false;
        RunPassivePasses(ret.PassiveRets);
        return true;
    }

    /// <summary>Lets every entity act once. The caller runs the passes that find what this changed.</summary>
    public void PlayBlockBehavior(BehaviorResult ret)
    {
        foreach (var block in Board.GetAllBlocks())
            block.UpdateBehavior(ret, Board);
        spread.SpreadBrick(ret);
    }

    public void PlayBlockBehavior(BehaviorResultTotal ret)
    {
        PlayBlockBehavior(ret.BehaviorResult);
        RunPassivePasses(ret.Passives);
    }

    void RunPassivePasses(List<FillResult> results)
    {
        for (var pass = 0; pass < MaxPassivePasses; pass++)
        {
            var ret = ObjectPool<FillResult>.Get();
            CheckBoardMatch(0, ret);
            if (!ret.HasHurtEffect())
            {
                ObjectPool<FillResult>.Release(ret);
                return;
            }
            results.Add(ret);
        }
    }

    /// <summary>Runs one pass.</summary>
    /// <param name="slotScore">The cells of the piece just placed; 0 in a passive pass.</param>
    public void CheckBoardMatch(int slotScore, FillResult ret)
    {
        HurtDeadOutBoardBlock(ret);
        CheckClearedLine(ret);
        if (ret.HasClearedLine())
            TakeClearEffect(ret);
        RemoveCollects(ret);
        SettleResult(slotScore, ret);
    }

    void HurtDeadOutBoardBlock(FillResult ret)
    {
        foreach (var block in GetAllOutBoardBlocks().Values)
        {
            if (!block.NoWhereToPut)
                continue;
            ret.SnapshotBefore(block);
            ret.SetDead(block.Id, withCollect: true);
        }
    }

    void CheckClearedLine(FillResult ret)
    {
        for (var x = 0; x < Board.XLength; x++)
            if (Board.Lines.FreeInColumn(x) == 0)
                ret.ClearLineX.Add(x);
        for (var y = 0; y < Board.YLength; y++)
            if (Board.Lines.FreeInRow(y) == 0)
                ret.ClearLineY.Add(y);
    }

    void TakeClearEffect(FillResult ret)
    {
        hurtPass++;
        foreach (var x in ret.ClearLineX)
            for (var y = 0; y < Board.YLength; y++)
                Board.GetBrick(x, y)?.Hurt(hurtPass, ret);
        foreach (var y in ret.ClearLineY)
            for (var x = 0; x < Board.XLength; x++)
                Board.GetBrick(x, y)?.Hurt(hurtPass, ret);
    }

    // Attachments go before bricks, because each is taken off the brick under it. The dead are not returned to their
    // pool: the result still refers to them.
    void RemoveCollects(FillResult ret)
    {
        foreach (var hurt in ret.BlockHurts.Values)
            if (hurt is { IsDead: true, IsOutBoard: true })
                RemoveOutBoardBlock(hurt.BlockId);
            else if (hurt is { IsDead: true, BlockType: EBlockType.BrickAttach })
                RemoveBrickAttach(hurt.BlockId);
        foreach (var hurt in ret.BlockHurts.Values)
            if (hurt is { IsDead: true, IsOutBoard: false, BlockType: EBlockType.Brick })
                RemoveBrick(hurt.BlockId);
    }

    void SettleResult(int slotScore, FillResult ret)
    {
        var cells = slotScore + ret.ClearLineX.Count * Board.YLength + ret.ClearLineY.Count * Board.XLength;
        ret.AddedScore = cells * Math.Max(1, ret.GetClearedLineCount() - 1);
    }

    /// <summary>Returns the number of cells that the piece covers.</summary>
    public int AddSlot(int x, int y, BlockSlot slot)
    {
        var cells = 0;
        foreach (var brick in slot.Bricks)
            cells += AddBrick(x + brick.PosX, y + brick.PosY, brick);
        foreach (var attach in slot.BrickAttaches)
            AddBrickAttach(x + attach.PosX, y + attach.PosY, attach);
        return cells;
    }

    /// <summary>Undoes <see cref="AddSlot"/>.</summary>
    public void RemoveSlot(int x, int y, BlockSlot slot)
    {
        var origin = new IntVector2(x, y);
        foreach (var attach in slot.BrickAttaches)
        {
            RemoveBrickAttach(attach.Id);
            attach.Pos -= origin;
        }
        foreach (var brick in slot.Bricks)
        {
            RemoveBrick(brick.Id);
            brick.Pos -= origin;
        }
    }

    /// <summary>Returns the number of cells that the brick covers.</summary>
    public int AddBrick(int x, int y, Brick? brick)
    {
        if (brick == null)
        {
            BlockCoreLog.Error("add null brick ...");
            return 0;
        }
        Board.AddBrick(x, y, brick);
        return brick.SizeX * brick.SizeY;
    }

    public void AddBrickAttach(int x, int y, BrickAttach? attach)
    {
        if (attach == null)
            BlockCoreLog.Error("add null attach...");
        else
            Board.AddBrickAttach(x, y, attach);
    }

    public void AddCellAttach(int x, int y, CellAttach? attach)
    {
        if (attach == null)
            BlockCoreLog.Error("add null attach...");
        else
            Board.AddCellAttach(x, y, attach);
    }

    public Brick? RemoveBrick(int id) => Board.RemoveBrick(id);

    public BrickAttach? RemoveBrickAttach(int id) => Board.RemoveBrickAttach(id);

    public CellAttach? RemoveCellAttach(int id) => Board.RemoveCellAttach(id);

    public Block? RemoveOutBoardBlock(int id) => Board.RemoveOutboardBlock(id);

    public void ClearBoard() => Board.Clear();
}
