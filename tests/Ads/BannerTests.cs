/*
 * Checks when a banner is offered and where it stays after the window changes size. Both tests go
 * through one probe that turns on banner fill, runs the game for a second and looks for a banner,
 * so asking also moves game time forward.
 */
using Device.Ads;
using Game.Ads;
using Game.Ads.Banners;
using Game.Modes;
using Tests.Modes;

namespace Tests.Ads;

public sealed class BannerTests : PlayedGame
{
    static GameAdManager Ads => GameAdManager.Instance;

    bool BannerShows()
    {
        AdService.Instance.Fill = AdService.Instance.Fill with { Banner = true };
        game.Run(seconds: 1);
        return game.All<BannerAd>().Count > 0;
    }

    [Fact]
    public void A_new_player_has_no_banner_before_the_third_game_and_none_on_an_event_page()
    {
        Restart.CurrentGame(EGameMode.Tradition);
        Assert.False(BannerShows());
        Restart.CurrentGame(EGameMode.Tradition);
        Assert.True(BannerShows());
        // The same game goes on here, so the banner leaves and returns with the flag alone and
        // needs no restart.
        Ads.SetActivityIsShowing(true);
        Assert.False(BannerShows());
        Ads.SetActivityIsShowing(false);
        Assert.True(BannerShows());
    }

    [Theory]
    [InlineData(540, 960, 0)]
    [InlineData(1600, 800, 0)]
    [InlineData(540, 1400, 440)]
    public void The_banner_keeps_its_place_under_the_tray_when_the_window_is_resized(
        int width,
        int height,
        float offset
    )
    {
        Ads.SetAdProtect(false);
        Assert.True(BannerShows());
        var panel = game.App.Root.Add(new Node { Anchor = Anchor.Fill });
        panel.Add(new AdaptiveAdContent());
        game.App.Resize(width, height);
        game.Run(seconds: .1f);
        Assert.Equal(Page.At(540, 1860).Y, game.One<BannerAd>().WorldCenter.Y, tolerance: 3f);
        // A window of 540 by 1400 is 440 taller than one of 540 by 960, and the panel's lower edge
        // rises by that much: 440 + 135 = 575.
        Assert.Equal(offset + 135, panel.OffsetMin.Y, tolerance: 5f);
    }
}
