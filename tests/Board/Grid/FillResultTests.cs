/*
 * Dirties a pooled FillResult, releases it, takes one again and expects the same object with its
 * values back at their defaults. The nested DashData is compared by reference too, so a reset has
 * to clear it in place. A field added to the result needs a line in both halves here, or a
 * leftover value would go unnoticed.
 */
using Game.Board;
using Game.Board.Grid;

namespace Tests.Board.Grid;

public sealed class FillResultTests : RunningGame
{
    [Fact]
    public void A_recycled_fill_result_comes_back_clean()
    {
        var used = ObjectPool<FillResult>.Get();
        // Held from before the release, so that the check below can tell a cleared DashData from a
        // replaced one.
        var dash = used.FillScore.DashData;
        used.ClearCount = 3;
        used.IsBoardClear = true;
        used.HasObstacle = true;
        used.ShowFloatWindow = true;
        used.BlockItemDict[new(2, 7)] = 1;
        used.PieceCells = [new(2, 7)];
        used.DropOffset = new(9, 0);
        used.FillScore.AddedScore = 10;
        used.FillScore.CurScore = 20;
        used.FillScore.BestScore = 30;
        used.FillScore.CurStep = 2;
        used.FillScore.RewardGift = 1;
        used.FillScore.IsNewTrophy = true;
        used.FillScore.IsPlayBestRecordEffect = true;
        dash.DashType = DashType.Week;
        dash.DashScore = 500;
        ObjectPool<FillResult>.Release(used);

        var next = ObjectPool<FillResult>.Get();
        // Without this the default checks would also pass on a newly built object and prove
        // nothing about the reset.
        Assert.Same(used, next);
        Assert.Same(dash, next.FillScore.DashData);
        Assert.Equal(
            (0, false, false, false),
            (next.ClearCount, next.IsBoardClear, next.HasObstacle, next.ShowFloatWindow)
        );
        Assert.Empty(next.BlockItemDict);
        Assert.Empty(next.PieceCells);
        Assert.Equal(Vector2.Zero, next.DropOffset);
        Assert.Equal(
            (0, 0, 0, 0, 0, false, false),
            (
                next.FillScore.AddedScore,
                next.FillScore.CurScore,
                next.FillScore.BestScore,
                next.FillScore.CurStep,
                next.FillScore.RewardGift,
                next.FillScore.IsNewTrophy,
                next.FillScore.IsPlayBestRecordEffect
            )
        );
        Assert.Equal((DashType.None, 0), (next.FillScore.DashData.DashType, next.FillScore.DashData.DashScore));
    }
}
