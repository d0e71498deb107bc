using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Rules.Results;

/// <summary>What one pass did to the board. It is pooled, so a reader copies what it wants to keep.</summary>
public sealed class FillResult : IPoolObject
{
    public int AddedScore { get; set; }

    // The game record writes these three after the pass, for the views.
    public int Score { get; set; }
    public int CatcherScore { get; set; }
    public int TargetScore { get; set; }

    /// <summary>The entities that were placed. They may have died in the same pass.</summary>
    public List<Block> AddList { get; } = [];

    /// <summary>The cleared columns.</summary>
    public List<int> ClearLineX { get; } = [];

    /// <summary>The cleared rows.</summary>
    public List<int> ClearLineY { get; } = [];

    /// <summary>By entity id, in the order in which they were touched.</summary>
    public Dictionary<int, BlockHurtRet> BlockHurts { get; } = [];

    public void OnSpawn() { }

    public void OnRecycle()
    {
        AddedScore = Score = 0;
        AddList.Clear();
        ClearLineX.Clear();
        ClearLineY.Clear();
        BlockHurts.Clear();
    }

    public bool HasClearedLine() => GetClearedLineCount() > 0;

    public int GetClearedLineCount() => ClearLineX.Count + ClearLineY.Count;

    public bool HasHurtEffect()
    {
        foreach (var hurt in BlockHurts.Values)
            if (hurt.HasHurt())
                return true;
        return false;
    }

    public BlockHurtRet GetHurt(int id) =>
        BlockHurts.TryGetValue(id, out var hurt) ? hurt : BlockHurts[id] = new() { BlockId = id };

    public BlockHurtRet SnapshotBefore(Block block)
    {
        var hurt = GetHurt(block.Id);
        hurt.HpFrom = block.Hp;
        hurt.BlockType = block.BlockType;
        hurt.CfgId = block.CfgId;
        hurt.CollectId = block.CollectId;
        hurt.IsOutBoard = block.IsOutBoard;
        for (var i = 0; i < block.SizeX; i++)
            if (ClearLineX.Contains(block.PosX + i))
                hurt.HurtLineX.Add(i);
        for (var j = 0; j < block.SizeY; j++)
            if (ClearLineY.Contains(block.PosY + j))
                hurt.HurtLineY.Add(j);
        return hurt;
    }

    public void SnapshotAfter(Block block) => GetHurt(block.Id).HpTo = block.Hp;

    public void SnapshotAfter(Block block, int collectTimes)
    {
        SnapshotAfter(block);
        GetHurt(block.Id).CollectCount = collectTimes;
    }

    public void SetDead(int id, bool withCollect)
    {
        var hurt = GetHurt(id);
        hurt.HpTo = 0;
        hurt.IsDead = true;
        if (withCollect && hurt.CollectId > 0)
            hurt.CollectCount = 1;
    }

    public override string ToString() =>
        $"Score:{Score}\nClearLineX:{Listed(ClearLineX)}\nClearLineY:{Listed(ClearLineY)}\n"
        + string.Concat(BlockHurts.Select(hurt => $"{hurt.Key}{hurt.Value}\n"));

    static string Listed(List<int> lines) => string.Concat(lines.Select(line => $"{line},"));
}
