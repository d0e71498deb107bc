using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;

namespace Game.BrickBoard.Control;

/// <summary>
/// What the controller asks of the board's view. Results and lists are reused right after the call, so the view copies
/// what it keeps. Cells are column and row.
/// </summary>
public interface IBoardDisplay
{
    void Init(
        Dictionary<int, Brick> bricks,
        Dictionary<int, BrickAttach> brickAttaches,
        Dictionary<int, Block> outBoardBlocks,
        GameRecord gameRecord,
        IActivityPlayer player
    );

    void PlayFillAnim(FillResult ret);
    void PlayBehaviorResult(BehaviorResult ret);

    /// <summary>Marks the cells that the dragged piece would cover.</summary>
    void SetBlocksCanPut(List<IntVector2> canPutPos);

    /// <summary>Marks the bricks on the lines that a drop would clear.</summary>
    void SetBlocksHint(List<int> blocksId);

    /// <summary>Marks the only place where the dragged piece fits.</summary>
    void SetBlocksTip(List<IntVector2> tipPos);

    /// <summary>Removes the marks of <see cref="SetBlocksCanPut"/> and <see cref="SetBlocksHint"/>.</summary>
    void ClearBlocksEffect();
    void ClearTipEffect();
    void SetBlocksGray();
    bool CheckAllBlockAnimFinish();

    /// <summary>The cell under a world point. It may lie outside the board.</summary>
    IntVector2 GetRowColWithWorldPos(Vector2 worldPos);
    void ClearBoard();
}
