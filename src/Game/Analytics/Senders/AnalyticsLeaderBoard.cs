/*
 * Reports the leaderboard being shown and its two login buttons being clicked. The click methods
 * send different event types but share the screen name and the result wording, so both can be
 * compared on the same values.
 */
using Game.Analytics.Catalogue;

namespace Game.Analytics.Senders;

public static class AnalyticsLeaderBoard
{
    /// <summary>
    /// Serves as the source of the clicks and as the name of the shown screen.
    /// </summary>
    const string Screen = "leaderboard_scr";

    public static void ClickLoginBtn(bool success) =>
        GameAnalytics.SendEvent(
            new LeaderboardloginBtnClick
            {
                Result = ResultOf(success),
                BtnName = "leaderboard_login_btn",
                Source = Screen,
            }
        );

    public static void ClickFbLoginBtn(bool success) =>
        GameAnalytics.SendEvent(
            new LeaderboardfbBtnClick
            {
                Source = Screen,
                BtnName = "leaderboard_fb_login_btn",
                Result = ResultOf(success),
            }
        );

    /// <summary>
    /// Here source is where the player came from, while the leaderboard itself goes into ScrName.
    /// </summary>
    public static void LeaderBoardShow(
        LeaderboardScrShow.SourceEnum source,
        LeaderboardScrShow.TypeEnum type,
        LeaderboardScrShow.CategoryEnum category
    ) =>
        GameAnalytics.SendEvent(
            new LeaderboardScrShow
            {
                ScrName = Screen,
                Source = source,
                Type = type,
                Category = category,
            }
        );

    static string ResultOf(bool success) => success ? "success" : "fail";
}
