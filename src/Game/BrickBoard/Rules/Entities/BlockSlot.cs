namespace Game.BrickBoard.Rules.Entities;

/// <summary>A piece as entities, with positions that count from its origin. Placing it empties it.</summary>
public sealed class BlockSlot
{
    public List<Brick> Bricks { get; } = [];
    public List<BrickAttach> BrickAttaches { get; } = [];

    public void AddBrick(int x, int y, Brick brick)
    {
        brick.Pos = new(x, y);
        Bricks.Add(brick);
    }

    public void AddBrickAttach(int x, int y, BrickAttach attach)
    {
        attach.Pos = new(x, y);
        BrickAttaches.Add(attach);
    }

    /// <summary>Makes this the piece with that id, of plain bricks.</summary>
    public BlockSlot SetShape(int pieceId)
    {
        Clear();
        foreach (var (x, y) in Pieces.Cells(pieceId))
            AddBrick(x, y, (Brick)Block.Create(Block.PlainCfgId));
        return this;
    }

    /// <summary>Exchanges the brick at an offset for one of another row.</summary>
    public void ReplaceBrick(IntVector2 offset, int cfgId)
    {
        for (var i = 0; i < Bricks.Count; i++)
        {
            if (Bricks[i].Pos != offset)
                continue;
            var brick = (Brick)Block.Create(cfgId);
            brick.Pos = offset;
            Bricks[i].Clear();
            Bricks[i] = brick;
        }
    }

    public void Clear()
    {
        foreach (var brick in Bricks)
            brick.Clear();
        foreach (var attach in BrickAttaches)
            attach.Clear();
        Bricks.Clear();
        BrickAttaches.Clear();
    }
}
