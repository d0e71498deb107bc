/*
 * Tests how links reach DeepLinkManager, both while the game runs and as the reason for its start.
 * The first class checks which addresses count as the event's link; the second follows a start
 * link until the home page stands.
 */
using Device.Links;
using Engine.Platform;
using Game.Home;
using Game.Platform.DeviceTools;
using Game.Platform.Links;
using Vorlet;

namespace Tests.Platform.Links;

public sealed class DeepLinkTests : RunningGame
{
    [Theory]
    [InlineData("vorlet://activity", true)]
    [InlineData("vorlet://activity/spring?level=3", true)]
    [InlineData("vorlet://question/activity", false)]
    [InlineData("vorlet://activity.example.org", false)]
    [InlineData("https://activity", false)]
    [InlineData("activity", false)]
    public void Only_links_to_the_event_are_accepted(string link, bool accepted)
    {
        // Begins in the opposite state, so the assertion fails if the opened link changes nothing
        // or is wrongly taken.
        DeepLinkManager.Create().OnDeepLinkActivated(accepted ? "" : "vorlet://activity");
        LinkService.Instance.Open(link);
        AndroidNativeBridge.ReportFullyDrawn();
        Game.Run(0);
        Assert.Equal(accepted, DeepLinkManager.Instance.IsLaunchedByDeeplink);
    }
}

public sealed class StartByLinkTests : StartedGame
{
    protected override HeadlessGame Begin() => new(new() { DataFolder = folder, Link = "vorlet://activity/spring" });

    [Fact]
    public void The_start_link_comes_once_more_when_the_home_page_stands()
    {
        game.Launch();
        game.RunUntil(() => DeepLinkManager.Exists);
        Assert.True(DeepLinkManager.Instance.IsLaunchedByDeeplink);

        var deliveries = new List<(string link, bool isHomeOpen, int loadingPages)>();
        // Registered under the manager's name after the first delivery, this receiver records only
        // what is sent from here on.
        game.App.Root.Add(
            new PhoneReceiver(nameof(DeepLinkManager))
            {
                ["OnDeepLinkActivated"] = link =>
                    deliveries.Add((link, UIManager.Instance.IsUIOpened(UIType.HomePage), game.All<LoadingUI>().Count)),
            }
        );
        game.Run(8);
        // One delivery, with the home page open and no loading page left over it.
        Assert.Equal([("vorlet://activity/spring", true, 0)], deliveries);
    }
}
