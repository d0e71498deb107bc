/*
 * Moves a brick or an attachment to a drawn place and records the move. OnBehavior does the common
 * part: it asks the subclass for the possible places, lets the board pick one, moves the block and
 * adds a CommonMovementRet to the result. Subclasses only list places, with separate searches for
 * bricks, which need free cells, and for attachments, which need a brick to sit on.
 */
using System.Collections.Immutable;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;

namespace Game.BrickBoard.Rules.Behaviors;

/// <summary>A way of moving at the end of a round: it lists the possible places, and one is drawn.</summary>
public abstract class BlockMoveComponent
{
    public enum EMoveResult
    {
        Moved = 0,
        /// <summary>
        /// The block stayed where it was, and nothing was added to the result.
        /// </summary>
        NoPlaceToMove = 1,
    }

    /// <summary>
    /// The movements hold no state of their own, so one instance of each serves all blocks.
    /// </summary>
    public static readonly BlockMoveComponent Jump = new BlockJumpMoveComponent();
    public static readonly BlockMoveComponent Wriggle = new BlockWriggleMoveComponent();

    /// <summary>The movement that a row's <c>move</c> names; null for none.</summary>
    public static BlockMoveComponent? For(int move) =>
        move switch
        {
            1 => Jump,
            2 => Wriggle,
            _ => null,
        };

    public EMoveResult OnBehavior(Block block, BehaviorResult ret, BlockBoard board)
    {
        var places = ListPool<IntVector2>.Get();
        if (block is Brick)
            FindPosForBrick(places, board, block);
        else
            FindPosForBrickAttach(places, board, block);
        // The place is taken out before the list goes back to the pool, where another user may
        // refill it.
        IntVector2? place = places.Count > 0 ? board.Pick(places) : null;
        ListPool<IntVector2>.Release(places);
        if (place is not { } to)
            return EMoveResult.NoPlaceToMove;

        // Read before MoveBlock, because the result has to report the old place as well as the new
        // one.
        var from = block.Pos;
        board.MoveBlock(block, to.x, to.y);
        ret.Behaviors.Add(new CommonMovementRet(block.Id, block.CfgId, from, to, (block as Brick)?.Attach?.Id));
        return EMoveResult.Moved;
    }

    public abstract void FindPosForBrick(List<IntVector2> posList, BlockBoard board, Block block);

    public abstract void FindPosForBrickAttach(List<IntVector2> posList, BlockBoard board, Block block);

    /// <summary>
    /// The brick must be bare and exactly as large as the attachment: a 2 by 2 attachment can't go
    /// onto a 1 by 1 brick. The brick at the attachment's own position is no target.
    /// </summary>
    protected static bool CanMoveOnto(Brick brick, Block attach) =>
        brick.Attach == null && brick.SizeX == attach.SizeX && brick.SizeY == attach.SizeY && brick.Pos != attach.Pos;
}

/// <summary>Moves to any free place of the board.</summary>
public sealed class BlockJumpMoveComponent : BlockMoveComponent
{
    public override void FindPosForBrick(List<IntVector2> posList, BlockBoard board, Block block)
    {
        // Each cell is tried as the block's position, and CanFill is given the full size, so a
        // large brick is listed only where all of it fits.
        for (var x = 0; x < board.XLength; x++)
        for (var y = 0; y < board.YLength; y++)
            if (board.CanFill(x, y, block.SizeX, block.SizeY))
                posList.Add(new(x, y));
    }

    public override void FindPosForBrickAttach(List<IntVector2> posList, BlockBoard board, Block block)
    {
        foreach (var brick in board.GetAllBricks().Values)
            if (CanMoveOnto(brick, block))
                posList.Add(brick.Pos);
    }
}

/// <summary>Moves to one of the four neighbouring cells.</summary>
public sealed class BlockWriggleMoveComponent : BlockMoveComponent
{
    /// <summary>
    /// No diagonals: from (3, 4) the targets are (2, 4), (3, 3), (3, 5) and (4, 4).
    /// </summary>
    static readonly ImmutableArray<IntVector2> Steps = [new(-1, 0), new(0, -1), new(0, 1), new(1, 0)];

    public override void FindPosForBrick(List<IntVector2> posList, BlockBoard board, Block block)
    {
        foreach (var step in Steps)
            if (board.CanFill(block.PosX + step.x, block.PosY + step.y, block.SizeX, block.SizeY))
                posList.Add(block.Pos + step);
    }

    public override void FindPosForBrickAttach(List<IntVector2> posList, BlockBoard board, Block block)
    {
        // A neighbouring cell without a brick is skipped, since an attachment can't stand on the
        // bare board.
        foreach (var step in Steps)
            if (board.GetBrick(block.PosX + step.x, block.PosY + step.y) is { } brick && CanMoveOnto(brick, block))
                posList.Add(brick.Pos);
    }
}
