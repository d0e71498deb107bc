using Game.Board.Grid;
using Game.Props.Markers;

namespace Game.Modes.Boards;

// What a move does to the board. The rules have decided before: all of this is show.
public sealed partial class BoardPanel
{
    /// <summary>So many cells away a clear is still felt.</summary>
    const int Reach = 3;

    /// <summary>A guide wants to know when the lines of a move have gone; then an empty board is not celebrated.</summary>
    public Action? clearEffectPlayFinish { get; set; }

    /// <summary>The piece comes down that was let go at the place asked for last. Call it while the board still shows its cells empty.</summary>
    public void Land(FillResult result)
    {
        List<(int Row, int Column)> piece = [];
        for (var row = 0; row < CellsPerSide; row++)
        for (var column = 0; column < CellsPerSide; column++)
            if (
                boardImage.GetValue(row, column) == 0
                && (result.GridData[row, column] > 0 || result.Efx[row] || result.Efy[column])
            )
                piece.Add((row, column));
        if (piece.Count == 0)
            return;

        var middle = PlaceOf(
            (float)piece.Average(static cell => cell.Row),
            (float)piece.Average(static cell => cell.Column)
        );
        var landing = new PieceLanding(dropOffset, middle, App.Clock.Time);
        foreach (var (row, column) in piece)
        {
            clearEffectImage.Stop(row, column);
            boardImage.Land(landing, row, column);
        }
        water.Add(new Ripple(middle, 2 * GridWidth));
    }

    /// <param name="efx">The rows that were full.</param>
    /// <param name="efy">The columns that were full.</param>
    /// <param name="gridData">The board after the move.</param>
    public void PlayClearEffect(
        bool[] efx,
        bool[] efy,
        Dictionary<IntVector2, int> blockItemReward,
        bool isBoardClear,
        bool hasObstacle,
        int[,] gridData
    )
    {
        for (var row = 0; row < CellsPerSide; row++)
        for (var column = 0; column < CellsPerSide; column++)
        {
            if (!efx[row] && !efy[column])
            {
                Rock(row, column, efx, efy);
                continue;
            }
            // Each line goes from its first cell to its last. Where two cross, the row has the say.
            var delay = ClearAnimationHelper.GetStartTimeForBatch(efx[row] ? column : row);
            if (hasObstacle && gridData[row, column] > 0)
                BreakWood(row, column, gridData[row, column], delay);
            else
            {
                clearEffectImage.PlayClearEffectAnim(column, row, delay);
                Collect(blockItemReward.GetValueOrDefault(new(row, column)), row, column, delay);
            }
        }
        CloseWater(efx, rows: true);
        CloseWater(efy, rows: false);
        if (clearEffectPlayFinish != null)
            Run(ReportClear());
        else
            ProcessClearBoardEffect(isBoardClear);
    }

    /// <summary>Lines side by side close the water together.</summary>
    void CloseWater(bool[] gone, bool rows)
    {
        for (int first = 0, lines; first < CellsPerSide; first += lines + 1)
        {
            for (lines = 0; first + lines < CellsPerSide && gone[first + lines]; )
                lines++;
            if (lines > 0)
                Run(Skip(first + (lines - 1) / 2f, rows, (lines + 1) * GridWidth));
        }
    }

    /// <summary>As after a flat stone, rings follow one another to the far edge.</summary>
    IEnumerator<Wait> Skip(float line, bool rows, float width)
    {
        yield return Wait.Seconds(.2f);
        for (var along = 0; along < CellsPerSide; along += 3)
        {
            water.Add(new Ripple(rows ? PlaceOf(line, along) : PlaceOf(along, line), width));
            yield return Wait.Seconds(.1f);
        }
    }

    /// <summary>Tiles beside a line that goes bob on the water, the nearer the more.</summary>
    void Rock(int row, int column, bool[] efx, bool[] efy)
    {
        var near = Reach + 1;
        var along = 0;
        for (var i = 0; i < CellsPerSide; i++)
        {
            if (efx[i] && Math.Abs(row - i) < near)
            {
                near = Math.Abs(row - i);
                along = column;
            }
            if (efy[i] && Math.Abs(column - i) < near)
            {
                near = Math.Abs(column - i);
                along = row;
            }
        }
        if (near <= Reach)
            boardImage.StartBob(
                row,
                column,
                ClearAnimationHelper.GetStartTimeForBatch(along) + near * .05f,
                .14f / near
            );
    }

    /// <summary>The tile stays, with one slat less over it.</summary>
    void BreakWood(int row, int column, int left, float delay)
    {
        boardImage.SetValue(row, column, left + 1);
        Scheduler.Delay(
            delay,
            () =>
            {
                if (boardImage.GetValue(row, column) != left + 1)
                    return; // another game has begun meanwhile
                boardImage.SetValue(row, column, left);
                AudioPlayer.PlayAudio(GameAudioType.AudioPuzzleWoodBreak);
                var wood = effects.Add(new WoodEffect());
                wood.PlayEffect(GetBlockWorldPosition(row, column), left, wood.Destroy);
            }
        );
    }

    void Collect(int kind, int row, int column, float delay)
    {
        if (MarkOf(kind) == BoardMark.None)
            return;
        Scheduler.Delay(
            delay,
            () =>
            {
                var place = GetBlockWorldPosition(row, column);
                switch (kind)
                {
                    case BlockItemRewardManager.Item:
                        collect.ShowRotate(effects, place);
                        break;
                    case BlockItemRewardManager.Star:
                        collect.ShowStar(effects, place);
                        break;
                    case BlockItemRewardManager.Key:
                        ShowKey(row, column, null);
                        break;
                    case BlockItemRewardManager.Flower:
                        collect.ShowFlower(effects, place);
                        break;
                }
            }
        );
    }

    /// <summary>A key flies from there to the others.</summary>
    public void ShowKey(int row, int col, Action? action) =>
        collect.ShowKey(action, effects, GetBlockWorldPosition(row, col));

    IEnumerator<Wait> ReportClear()
    {
        yield return Wait.Seconds(1);
        clearEffectPlayFinish?.Invoke();
    }

    public void ProcessClearBoardEffect(bool isBoardClear)
    {
        if (isBoardClear)
            Run(CelebrateEmptyBoard());
    }

    IEnumerator<Wait> CelebrateEmptyBoard()
    {
        yield return Wait.Seconds(1);
        clearEffectImage.PlayClearBoardEffect();
        AudioPlayer.PlayAudio(GameAudioType.AudioClearBoard);
    }

    /// <summary>The whole board joins in after the banner of a new record.</summary>
    public void PlayPostRecordEffect(Action? onFinish)
    {
        clearEffectImage.PlayBreakRecordEffect();
        Scheduler.Delay(2, onFinish);
    }
}
