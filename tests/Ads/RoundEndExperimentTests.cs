/*
 * Checks that the first installed version and the experiment group decide which moment brings an
 * interstitial. It relaunches the game with a chosen version, answers the phone's experiment
 * query, then plays twenty round ends and one trophy and reads the positions of the reported ads.
 */
using Game.Ads;
using Game.Ads.Interstitials;
using Game.Analytics.Experiments;
using Vorlet;

namespace Tests.Ads;

public sealed class RoundEndExperimentTests : StartedGame
{
    protected override HeadlessGame Begin() => Launched();

    [Theory]
    [InlineData("2.5.0", 1, "")]
    [InlineData("3.1.3", 1, "round_end_inter")]
    [InlineData("3.1.3", 2, "trophy_get_inter")]
    public void Twenty_rounds_and_a_gift_bring_the_ad_that_the_experiment_chooses(
        string version,
        int group,
        string position
    )
    {
        // The version has to be set before the launch, and the phone's answer before the frames in
        // which the game modules start.
        Env.FirstLaunchVersion = version;
        game.Launch();
        game.App.Phone.Class(ABTestAndroid.AndroidClassName)["getAbTestData"] = () =>
            $$"""{"treasure_inter_test":{{group}}}""";
        game.RunUntil(static () => UIManager.Exists && UIManager.Instance.GameModuleInit);
        GameAdManager.Instance.SetAdProtect(false);
        for (var round = 0; round < 20; round++)
            RoundEndAdHandler.OnGameRoundEnd(curScore: 0, hasRewardShow: false, fillCount: 100);
        RoundEndAdHandler.OnTrophyUpdate();
        // The joined text must match in full, so twenty rounds bring one ad and not several, and
        // the other trigger stays silent.
        Assert.Equal(position, string.Join(' ', SentEvents.Of("act_adtry_interstitial", "position")));
    }
}
