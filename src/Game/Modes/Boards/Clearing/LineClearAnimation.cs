using Game.Modes.Boards.Effects;
using Game.Props.Markers;

namespace Game.Modes.Boards.Clearing;

/// <summary>
/// Animates the cells of full lines: tiles sink, wooden covers break, markers fly off and nearby tiles bob.
/// </summary>
/// <param name="effects">The parent of the splinters.</param>
sealed class LineClearAnimation(BoardPanel panel, BoardImage board, ClearEffectImage tiles, Node effects)
{
    const int CellsPerSide = BoardImage.CellsPerSide;

    /// <summary>Tiles up to this many cells from a cleared line bob.</summary>
    const int BobDistance = 3;

    int stops;

    /// <summary>Drops the covers and markers whose turn has not come yet.</summary>
    public void Stop() => stops++;

    public void Play(
        bool[] fullRows,
        bool[] fullColumns,
        Dictionary<IntVector2, int> markers,
        bool hasObstacle,
        int[,] gridAfter
    )
    {
        var rowCount = fullRows.AsSpan().Count(true);
        var type = (EffectType)Math.Min(rowCount + fullColumns.AsSpan().Count(true), (int)EffectType.Line6);
        for (var row = 0; row < CellsPerSide; row++)
        for (var column = 0; column < CellsPerSide; column++)
        {
            if (!fullRows[row] && !fullColumns[column])
            {
                BobIfNear(row, column, fullRows, fullColumns);
                continue;
            }
            // A line clears from its first cell to its last. A cell where two lines cross is timed with its row.
            var batch = fullRows[row] ? column : row;
            var line = fullRows[row] ? Ordinal(fullRows, row) : rowCount + Ordinal(fullColumns, column);
            var delay = ClearAnimationHelper.GetStartTimeForBatch(batch);
            if (hasObstacle && gridAfter[row, column] > 0)
                BreakWood(row, column, gridAfter[row, column], delay);
            else
            {
                tiles.PlayClearEffectAnim(type, batch, line, column, row, delay);
                CollectMarker(markers.GetValueOrDefault(new(row, column)), row, column, delay);
            }
        }
    }

    void After(float delay, Action action)
    {
        var stopsBefore = stops;
        Scheduler.Delay(
            delay,
            () =>
            {
                if (stops == stopsBefore && !panel.Destroyed)
                    action();
            }
        );
    }

    static int Ordinal(bool[] fullLines, int line) => fullLines.AsSpan(0, line + 1).Count(true);

    /// <summary>The nearer a tile is to a cleared line, the sooner and higher it bobs.</summary>
    void BobIfNear(int row, int column, bool[] fullRows, bool[] fullColumns)
    {
        var nearest = (Distance: BobDistance + 1, Along: 0);
        for (var i = 0; i < CellsPerSide; i++)
        {
            if (fullRows[i] && Math.Abs(row - i) < nearest.Distance)
                nearest = (Math.Abs(row - i), column);
            if (fullColumns[i] && Math.Abs(column - i) < nearest.Distance)
                nearest = (Math.Abs(column - i), row);
        }
        if (nearest.Distance > BobDistance)
            return;
        var delay = ClearAnimationHelper.GetStartTimeForBatch(nearest.Along) + nearest.Distance * .05f;
        board.StartBob(row, column, delay, height: .14f / nearest.Distance);
    }

    /// <summary>The tile stays and loses one layer of its cover.</summary>
    public void BreakWood(int row, int column, int clearsLeft, float delay)
    {
        board.SetValue(row, column, clearsLeft + 1);
        After(
            delay,
            () =>
            {
                // Another move may have changed the cell during the delay.
                if (board.GetValue(row, column) != clearsLeft + 1)
                    return;
                board.SetValue(row, column, clearsLeft);
                AudioPlayer.PlayAudio(GameAudioType.AudioPuzzleWoodBreak);
                var wood = effects.Add(new WoodEffect());
                wood.PlayEffect(panel.GetBlockWorldPosition(row, column), clearsLeft, wood.Destroy);
            }
        );
    }

    void CollectMarker(int kind, int row, int column, float delay)
    {
        if (BoardPanel.MarkOf(kind) == BoardMark.None)
            return;
        After(
            delay,
            () =>
            {
                var position = panel.GetBlockWorldPosition(row, column);
                switch (kind)
                {
                    case BlockItemRewardManager.Item:
                        panel.CollectPanel.ShowRotate(position);
                        break;
                    case BlockItemRewardManager.Star:
                        panel.CollectPanel.ShowStar();
                        break;
                    case BlockItemRewardManager.Key:
                        panel.ShowKey(row, column, null);
                        break;
                    case BlockItemRewardManager.Flower:
                        panel.CollectPanel.ShowFlower(position);
                        break;
                }
            }
        );
    }
}
