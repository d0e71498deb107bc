/*
 * Reports the bomb block: clicks on its button, bombs gained and bombs used. Clicks are sent as
 * their own event, while gains and uses go through AnalyticsItem as events for the bomb prop.
 */
using Game.Analytics.Catalogue;

namespace Game.Analytics.Senders;

public static class AnalyticsBombBlock
{
    public static void SendBombBlockBtnClick(EGameMode mode, BombBlockBtnClick.ResultEnum result) =>
        GameAnalytics.SendEvent(
            new BombBlockBtnClick
            {
                BtnName = "bomb_block_btn",
                Source = ScreenOf(mode),
                Result = result,
            }
        );

    /// <summary>
    /// The source field carries the tutorial flag, "1" or "0", and not a screen name.
    /// </summary>
    public static void SendBombBlockGet(int left, bool hasTutorial) =>
        AnalyticsItem.SendPropGet(PropGet.PropNameEnum.PropNameBomb, hasTutorial ? "1" : "0", num: 1, left);

    /// <summary>
    /// Both piece ids are 0, as no placed piece is passed in.
    /// </summary>
    public static void SendBombBlockUse(EGameMode mode, int left, int crushNum) =>
        AnalyticsItem.Send(
            PropUse.PropNameEnum.PropNameBomb,
            ScreenOf(mode),
            num: 1,
            left,
            preBlockId: 0,
            postBlockId: 0,
            crushNum
        );

    /// <summary>
    /// Any mode other than Tradition is reported as the hard screen.
    /// </summary>
    static string ScreenOf(EGameMode mode) => mode == EGameMode.Tradition ? "main_scr" : "hard_main_scr";
}
