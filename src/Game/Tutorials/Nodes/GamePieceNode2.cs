using Game.Records;
using Game.Tutorials.Stages;

namespace Game.Tutorials.Nodes;

/// <summary>Sets up a guide's board and pieces in the running game.</summary>
/// <param name="board">The cells, row after row; missing ones are empty.</param>
/// <param name="blockIds">The pieces of the three slots, then the holder's.</param>
public sealed class GamePieceNode2(
    int[] board,
    int targetIndex,
    IntVector2 toTarget,
    int[] blockIds,
    Dictionary<IntVector2, int>? blockReward,
    bool needClearScore
) : TutorialNode
{
    const int Size = GameDataHandler.GRID_SIZE;

    protected override void OnEnter(TutorialStage stage)
    {
        var cells = new int[Size, Size];
        for (var i = 0; i < Math.Min(board.Length, cells.Length); i++)
            cells[i / Size, i % Size] = board[i];
        Controller.NewTutorialGame(blockIds, targetIndex, toTarget, cells, false, blockReward, needClearScore);
        NextAfterFrame();
    }
}
