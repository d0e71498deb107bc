/*
 * Checks bar heights in the statistics histogram, first for a plain chart and then for one that
 * grows after a game. Charts are filled through Init or InitForResult, and Heights reads the
 * resulting bars.
 */
using Game.Progression.Statistics;

namespace Tests.Progression.Statistics;

public sealed class ChartTests : RunningGame
{
    Histogram Chart => field ??= App.Root.Add(new Histogram { Size = new(800, 700) });

    static ColumnData[] Days(params int[] points) => [.. points.Select(static n => new ColumnData(n, "5/14"))];

    float[] Heights()
    {
        // A run of zero seconds lets the chart lay out its bars without moving any animation on.
        Game.Run(0);
        return
        [
            .. Game.All<Histogram.Column>()
                .Select(static bar => MathF.Round(bar.GetColumnHeight().Y - bar.Position.Y + 4, 1)),
        ];
    }

    /// <summary>
    /// In the last row only five of six values fit, and the oldest is dropped. Its 100 still sets
    /// the scale, so 10 becomes 10 / 100 * 400 = 40. Zeros stay at 0, even when all values are
    /// zero.
    /// </summary>
    [Theory]
    [InlineData(680, new[] { 1, 1000 }, new[] { 20f, 680 })] // a small value keeps a minimum height
    [InlineData(680, new[] { 0, 250, 500 }, new[] { 0f, 340, 680 })]
    [InlineData(400, new[] { 0, 0 }, new[] { 0f, 0 })]
    [InlineData(400, new[] { 100, 10, 20, 30, 40, 50 }, new[] { 40f, 80, 120, 160, 200 })]
    public void Bars_are_as_high_as_their_share_of_the_highest(int height, int[] points, float[] expected)
    {
        Chart.Init(detailed: true, Days(points), maxColumn: 5, colNameLocalize: false, height);
        Assert.Equal(expected, Heights());
    }

    [Fact]
    public void A_day_grows_by_what_a_game_brought()
    {
        Chart.InitForResult(detailed: false, Days(100, 0, 100), Days(100, 0, 400), maxColumn: 4, maxHeight: 400);
        Assert.Equal([100, 0, 100], Heights());
        Chart.Increase(Days(100, 0, 400));
        Game.Run(seconds: 2.5f);
        Assert.Equal([100, 0, 400], Heights());
        // One value for three bars is a mismatch, which is logged as a single error.
        Chart.Increase(Days(1));
        Assert.Contains("不匹配", Assert.Single(TakeErrors()));
    }
}
