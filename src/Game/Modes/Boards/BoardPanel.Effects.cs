using Game.Board;
using Game.Props;
using Game.Shell.Audio;

namespace Game.Modes.Boards;

// What happens on the board after a move. All of it is show: the rules have decided before.
public sealed partial class BoardPanel
{
    /// <summary>So many cells away a clear is still felt.</summary>
    const int Reach = 3;

    /// <summary>A guide wants to know when the lines of a move have gone; then an empty board is not celebrated.</summary>
    public Action? clearEffectPlayFinish { get; set; }

    /// <param name="efx">The rows that were full.</param>
    /// <param name="efy">The columns that were full.</param>
    /// <param name="gridData">The board after the move.</param>
    public void PlayClearEffect(int count, bool[] efx, bool[] efy, Dictionary<IntVector2, int> blockItemReward, bool isBoardClear, bool hasObstacle, int[,] gridData)
    {
        for (var row = 0; row < Cells; row++)
            for (var column = 0; column < Cells; column++)
                if (efx[row] || efy[column])
                    // Each line goes from its first cell to its last. Where two cross, the row has the say.
                    PlayCell(row, column, ClearAnimationHelper.GetStartTimeForBatch(efx[row] ? column : row));
                else Rock(row, column, efx, efy);
        if (clearEffectPlayFinish != null) Run(ReportClear());
        else ProcessClearBoardEffect(isBoardClear);
    }

    void PlayCell(int row, int column, float delay)
    {
        clearEffectImage.PlayClearEffectAnim(column, row, delay);
    }

    /// <summary>Tiles beside a line that goes bob on the water, the nearer the more.</summary>
    void Rock(int row, int column, bool[] efx, bool[] efy)
    {
        var (near, along) = (Reach + 1, 0);
        for (var i = 0; i < Cells; i++)
        {
            if (efx[i] && Math.Abs(row - i) < near) (near, along) = (Math.Abs(row - i), column);
            if (efy[i] && Math.Abs(column - i) < near) (near, along) = (Math.Abs(column - i), row);
        }
        if (near <= Reach) boardImage.Rock(row, column, ClearAnimationHelper.GetStartTimeForBatch(along) + near * .05f, .14f / near);
    }

    IEnumerator<Wait> ReportClear()
    {
        yield return Wait.Seconds(1);
        clearEffectPlayFinish?.Invoke();
    }

    public void ProcessClearBoardEffect(bool isBoardClear)
    {
        if (isBoardClear) Run(CelebrateEmptyBoard());
    }

    IEnumerator<Wait> CelebrateEmptyBoard()
    {
        yield return Wait.Seconds(1);
        clearEffectImage.PlayClearBoardEffect();
        AudioPlayer.PlayAudio(GameAudioType.AudioClearBoard);
    }

    public void Apply() { }
    public void PlayNoMovesGrayAnim() { }
    public void HideNoMovesGrayAnim() { }
    public void ClearTutorialBlock() { }
    public void PlayFallEffect(MagnetResult result) { }
}
