/*
 * Pins down which tracking guide a player sees next and what is stored when a new player passes
 * the guide. The choice is tested directly through GetCurGuideType with hand-built data, while the
 * new-player case goes through StartAgreeGuide and reads back the saved JSON. Both depend on the
 * game clock, since the time of the last guide is kept in seconds.
 */
using Game.Platform.Tracking;
using Game.Platform.Tracking.Sdk;
using static Game.Platform.Tracking.EGuideType;
using static Game.Platform.Tracking.Sdk.EATTStatus;
using EGuideType = Game.Platform.Tracking.EGuideType;

namespace Tests.Platform.Tracking;

public sealed class AdTrackerTests : RunningGame
{
    /// <summary>
    /// The rows straddle two waits. After AgreeWith a denied player gets nothing at 86399 seconds
    /// and a settings guide at 86400, one day; deniedAtFirst picks the phone's settings over the
    /// app's. After OpenPhoneSetting the limit is 259200 seconds, three days.
    /// </summary>
    [Theory]
    [InlineData(None, 0, false, Authorized, AgreeWith)]
    [InlineData(AgreeWith, 86399, true, Denied, None)]
    [InlineData(AgreeWith, 86400, true, Denied, OpenPhoneSetting)]
    [InlineData(AgreeWith, 86400, false, Denied, OpenAppSetting)]
    [InlineData(AgreeWith, 86400, false, Authorized, None)]
    [InlineData(OpenPhoneSetting, 259200, true, Denied, None)]
    [InlineData(OpenPhoneSetting, 259200, false, Authorized, AgreeWith)]
    [InlineData(OpenPhoneSetting, 259199, false, Denied, AgreeWith)]
    [InlineData(OpenPhoneSetting, 259200, false, Denied, OpenAppSetting)]
    [InlineData(OpenAppSetting, 0, false, Denied, AgreeWith)]
    [InlineData(OpenAppSetting, 0, false, Authorized, None)]
    public void The_next_guide_follows_from_the_last(
        EGuideType last,
        int secondsAgo,
        bool deniedAtFirst,
        EATTStatus status,
        EGuideType next
    )
    {
        var data = new AdTrackerData
        {
            Type = last,
            LastShowTime = App.Clock.Now.TimestampSecond() - secondsAgo,
            FirstPhoneSetting = deniedAtFirst,
        };
        Assert.Equal(next, AdTrackerManager.GetCurGuideType(status, data));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{broken")]
    public void A_new_player_passes_the_guide_unasked_and_it_is_recorded(string saved)
    {
        App.Prefs.SetText("ad_tracker_data", saved);
        var completions = 0;
        AdTrackerManager.Create().StartAgreeGuide(() => completions++);
        // No frame has run since the call, so the callback must fire within StartAgreeGuide
        // itself, for unreadable saved text as well as empty text.
        Assert.Equal(1, completions);
        Assert.Equal(
            $$"""{"Type":1,"LastShowTime":{{App.Clock.Now.TimestampSecond()}},"FirstPhoneSetting":false,"FirstCode":3,"FakeGuideFinished":false}""",
            App.Prefs.GetText("ad_tracker_data")
        );
    }
}
