using Game.Analytics.Catalogue;
using Game.Analytics.Senders;
using Game.Board.Pieces;
using Game.Board.Solving;

namespace Game.Modes.Puzzle.Levels;

/// <summary>The level being played. It decides whether it is won or lost, and ends each run once.</summary>
public abstract class AbstractPuzzle(PuzzleData puzzleData, BlockSlotDataManager slots, BlockStateHandler solver)
{
    public enum EPuzzleState
    {
        Running,
        Failed,
        Succeed,
    }

    public EPuzzleState Stage { get; private set; }
    public PuzzleData PuzzleData => puzzleData;

    public void Enter() => PuzzleData.Start();

    public void Exit(int endType) => PuzzleData.Exit(endType);

    public void Restart(bool soft)
    {
        Stage = EPuzzleState.Running;
        PuzzleData.end_type = PuzzleDefine.PUZZLE_END_RESTART;
        PuzzleData.Restart(soft);
    }

    /// <param name="fillCount">The filled cells that the move has left on the board.</param>
    public void OnFillBoard(Block block, int fillCount)
    {
        PuzzleData.drop_count++;
        PuzzleData.clear_total += block.Length;
        PuzzleData.current_block_count = fillCount;
    }

    public abstract bool CheckSuccess();

    /// <summary>True when no piece is left that fits. Ask <see cref="CheckSuccess"/> first.</summary>
    public bool CheckFailure() => !slots.Slots.Any(slot => !slot.IsEmpty && solver.IsPossibleFill(slot.BlockId));

    public void ProcessSuccess()
    {
        if (Stage != EPuzzleState.Running)
            return;
        Stage = EPuzzleState.Succeed;
        PuzzleData.Success();
        PuzzleManager.Instance.CountWin();
        var args = new PuzzleResultSucceedArgs(PuzzleData, PlayAnimation: true);
        // The dialog waits for the last move's animations, and plays its sound itself when it appears.
        ShowResult(UIType.Puzzle_ResultSucceed, args, GameAudioType.None);
    }

    public void ProcessFailure()
    {
        if (Stage != EPuzzleState.Running)
            return;
        Stage = EPuzzleState.Failed;
        PuzzleData.Fail();
        PuzzleManager.Instance.SaveNow();
        ShowResult(UIType.Puzzle_ResultFailed, PuzzleData, GameAudioType.AudioPuzzleFail);
        AnalyticsPuzzle.EndPuzzle(PuzzleData, PuzzleEnd.ResultEnum.ResultLose);
    }

    static void ShowResult(UIType dialog, object arg, GameAudioType sound) =>
        UIManager.Instance.Show(dialog, arg, UISourceType.PuzzleScr, audioType: sound);
}
