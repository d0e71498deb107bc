/*
 * Checks that a survey's start and end are compared with Unix time and not with local time, using
 * a clock set to a summer noon in Berlin.
 */
using Game.Surveys;

namespace Tests.Surveys;

public sealed class SurveyWindowTests : RunningGame
{
    /// <summary>
    /// Berlin is 7200 seconds ahead of UTC in July. Local time taken for Unix time would miss the
    /// first window, which ends exactly now and still counts, and would fall into the second, which
    /// opens a second from now.
    /// </summary>
    [Theory]
    [InlineData(-1, 0, true)]
    [InlineData(1, 7200, false)]
    public void The_window_is_in_true_Unix_time_in_summer_too(int start, int end, bool running)
    {
        var july = new DateTimeOffset(2030, 7, 1, 12, 0, 0, TimeSpan.Zero);
        WallClock.SetLocalTimeZone(TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin"));
        WallClock.SetUtcNow(july);
        var survey = SurveyConfigTests.Sound();
        survey.StartTime = july.ToUnixTimeSeconds() + start;
        survey.EndTime = july.ToUnixTimeSeconds() + end;
        SurveyManager.Instance.OnRemoteConfigDownloadSuccess(Json.Text(survey));
        Assert.Equal(running, SurveyManager.Instance.Controller != null);
    }
}
