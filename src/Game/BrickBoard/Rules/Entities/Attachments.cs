using Game.BrickBoard.Rules.Behaviors;
using Game.BrickBoard.Rules.Results;

namespace Game.BrickBoard.Rules.Entities;

/// <summary>Sits on a brick and takes its damage first.</summary>
public abstract class BrickAttach : Block
{
    public sealed override EBlockType BlockType => EBlockType.BrickAttach;

    /// <summary>Returns the damage that is left for the brick.</summary>
    public int Hurt(int damage) => OnHurt(damage);

    protected virtual int OnHurt(int damage)
    {
        // A collectable attachment keeps its last hit point, and is collected when its brick dies.
        var keep = CollectId > 0 ? 1 : 0;
        var absorbed = Math.Min(damage, Hp - keep);
        Hp -= absorbed;
        return damage - absorbed;
    }
}

public sealed class NormalBrickAttach : BrickAttach;

/// <summary>Leaves the board for every other round. It dies when it finds no brick to come back to.</summary>
public sealed class GopherBrickAttach : BrickAttach
{
    protected override int OnHurt(int damage)
    {
        if (!IsOutBoard)
            return base.OnHurt(damage);
        BlockCoreLog.Error("the brick attach {0}  is out board, can't be hurt!", this);
        return damage;
    }

    protected override void OnBehavior(BehaviorResult ret, BlockBoard board)
    {
        if (!IsOutBoard)
            board.MoveBlockOutBoard(this);
        else if (!TryMove(ret, board))
            ReturnToOldCell(board);
        // One that is about to die comes up too, so that it is seen being collected.
        ret.Behaviors.Add(new EntityLockRet(Id, CfgId, IsOutBoard && !NoWhereToPut));
    }

    void ReturnToOldCell(BlockBoard board)
    {
        if (board.CanBrickAttachFill(PosX, PosY, SizeX, SizeY))
            board.MoveBlockInBoard(Id, PosX, PosY);
        else
            board.MakeOutBoardBlockDead(Id);
    }
}

/// <summary>Each connected patch of these grows onto one neighbouring brick at the end of a round.</summary>
public sealed class SpreadBrickAttach : BrickAttach
{
    public void FindPosForBrickAttach(List<IntVector2> posList, BlockBoard board) =>
        BlockMoveComponent.Wriggle.FindPosForBrickAttach(posList, board, this);

    public void OnSpreadBehavior(BehaviorResult ret, BlockBoard board)
    {
        var places = ListPool<IntVector2>.Get();
        FindPosForBrickAttach(places, board);
        if (places.Count > 0)
        {
            var (x, y) = board.Pick(places);
            var grown = board.SpreadBlockAttach(this, x, y);
            ret.Behaviors.Add(new CommonSpreadRet(grown.Id, CfgId, grown));
            ret.AddList.Add(grown);
        }
        ListPool<IntVector2>.Release(places);
    }

    protected override void OnBehavior(BehaviorResult ret, BlockBoard board)
    {
        TryMove(ret, board);
        board.AddSpreadBrickAttach(this);
    }
}

/// <summary>Reserved: maps and the board know the kind, but no logic id makes one.</summary>
public sealed class CellAttach : Block
{
    public override EBlockType BlockType => EBlockType.CellAttach;

    protected override void OnBehavior(BehaviorResult ret, BlockBoard board) { }
}
