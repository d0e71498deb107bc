/*
 * Groups the attachments registered with the board into patches that touch and share a CfgId, then
 * lets one random member of each patch grow. SpreadBrick collects all patches through SpreadDfs,
 * has the chosen members spread, and finally empties the board's register. The visited grid and
 * the places list are reused by every call, so calls must not overlap.
 */
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;

namespace Game.BrickBoard.Rules.Behaviors;

/// <summary>The last step of a round: each connected patch of spreading attachments of one row grows by one.</summary>
public sealed class BlockSpreadComponent(BlockBoard board)
{
    readonly bool[,] visited = new bool[board.XLength, board.YLength];
    readonly List<IntVector2> places = [];

    public void SpreadBrick(BehaviorResult ret)
    {
        // Find every patch before any grows, because growing can join two of them.
        Array.Clear(visited);
        List<List<SpreadBrickAttach>> patches = [];
        foreach (var attach in board.GetAllSpreadBrickAttaches())
        {
            List<SpreadBrickAttach> canGrow = [];
            // An attachment reached from an earlier start is already visited, so it yields no
            // second patch.
            SpreadDfs(attach.PosX, attach.PosY, attach.CfgId, canGrow);
            if (canGrow.Count > 0)
                patches.Add(canGrow);
        }
        // An earlier patch may have taken the last place; OnSpreadBehavior searches again and then
        // adds nothing.
        foreach (var patch in patches)
            board.Pick(patch).OnSpreadBehavior(ret, board);
        board.ClearSpreadBlockAttach();
    }

    void SpreadDfs(int x, int y, int cfgId, List<SpreadBrickAttach> canGrow)
    {
        // Off the board the attachment is null, which ends the search before visited is indexed.
        if (board.GetBlockAttach(x, y) is not SpreadBrickAttach attach || attach.CfgId != cfgId || visited[x, y])
            return;
        visited[x, y] = true;
        // A blocked member is no candidate, but the search still passes through it.
        if (CheckCanSpread(attach))
            canGrow.Add(attach);
        SpreadDfs(x - 1, y, cfgId, canGrow);
        SpreadDfs(x + 1, y, cfgId, canGrow);
        SpreadDfs(x, y - 1, cfgId, canGrow);
        SpreadDfs(x, y + 1, cfgId, canGrow);
    }

    bool CheckCanSpread(SpreadBrickAttach attach)
    {
        places.Clear();
        attach.FindPosForBrickAttach(places, board);
        return places.Count > 0;
    }
}
