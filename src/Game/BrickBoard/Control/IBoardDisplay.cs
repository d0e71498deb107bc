using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;

namespace Game.BrickBoard.Control;

/// <summary>
/// What the controller asks of the board's view. Results and lists are reused right after the call, so the view copies
/// what it keeps. Cells are column and row.
/// </summary>
public interface IBoardDisplay : IBoardMarks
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
    void SetBlocksGray();
    bool CheckAllBlockAnimFinish();

    /// <summary>The cell under a world point. It may lie outside the board.</summary>
    IntVector2 GetRowColWithWorldPos(Vector2 worldPos);
    void ClearBoard();
}
