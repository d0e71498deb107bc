/*
 * Checks the statistics dialog opened from the home page, and the score bubble shown over that
 * page. Scores are added straight to TotalScoreManager, and the tabs are then read as text from
 * the bars on screen.
 */
using Game.Home;
using Game.Progression.Statistics;

namespace Tests.Progression.Statistics;

public sealed class StatisticsDialogTests : StartedGame
{
    string ReadTab(int tab)
    {
        // Tabs are picked by their order in the tree: 0 is days, 1 months and 2 years. Each bar
        // comes back as its caption, an equals sign and its value.
        var buttons = new List<UIButton>();
        game.One<StatisticsDataUI>().Tab.FindAll(buttons);
        game.Tap(buttons[tab]);
        var columns = game.All<Histogram.Column>();
        return string.Join(' ', columns.Select(static c => $"{c.Find<Caption>()!.Value}={c.Find<Label>()!.Value}"));
    }

    [Fact]
    public void The_tabs_show_at_most_the_last_seven_days_months_and_years()
    {
        var scores = TotalScoreManager.Instance;
        ((FrameTimeProvider)game.App.Clock.WallClock).Advance(new DateTime(2027, 1, 2) - game.App.Clock.Now.Date);
        // These points are older than seven months, so they are missing from the month tab but
        // still count in the 45 of 2026 and in the lifetime total of 345.
        scores.AddScore(5, new(2026, 5, 14));
        scores.AddScore(40, new(2026, 12, 31));
        scores.AddScore(300, new(2027, 1, 2));

        game.Tap(game.One<HomePageUI>().TotalScore);
        game.Run(seconds: .3f);

        Assert.Equal("345", game.One<StatisticsDataUI>().LifeTimeScoreText.Value);
        Assert.Equal("2026=45 2027=300", ReadTab(2));
        Assert.Equal("Jul=0 Aug=0 Sep=0 Oct=0 Nov=0 Dec=40 Jan=300", ReadTab(1));
        Assert.Equal("12/27=0 12/28=0 12/29=0 12/30=0 12/31=40 1/1=0 1/2=300", ReadTab(0));
    }

    [Fact]
    public void The_bubble_lets_the_player_start_a_game_and_stays_behind()
    {
        UIManager.Instance.Show(UIType.TotalScoreBubble);
        game.Run(seconds: .5f);

        // The bubble is still showing, so this tap proves that it does not block the start button.
        game.Tap(game.One<HomePageUI>().Start);
        game.Run(seconds: 1);

        Assert.False(UIManager.Instance.IsUIOpened(UIType.HomePage));
        Assert.False(UIManager.Instance.IsUIOpened(UIType.TotalScoreBubble));
    }
}
