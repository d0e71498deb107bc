/*
 * Runs a result dialog from its entrance to the page that follows. OnShow starts the entrance and
 * lets the subclass fill the view through ShowResult, where it should also set Player. A button
 * calls Leave, which notes the destination and starts the exit; only when that ends does the
 * dialog close and the player object move on.
 */
using Game.Ads;
using Game.Analytics.Catalogue;
using Game.Analytics.Senders;

namespace Game.Events.Play.Results;

/// <summary>A result dialog stays until a button is pressed, and then leads into a level or to the level page.</summary>
public abstract class LevelResultLogic<TView> : BaseUI<TView>
    where TView : LevelResultUI
{
    const string ScreenName = "event_ending_scr";

    /// <summary>
    /// Carries the choice made in Leave over to OnOutAnimationFinished, which runs later and has no
    /// arguments.
    /// </summary>
    bool toLevelPage;

    protected ActivityPlayer? Player { get; set; }

    protected override void OnCreate() => UI.Close.actionClick = () => Leave("back_btn", toLevelPage: true);

    protected override void OnShow(bool reshow)
    {
        PlayInAnimation();
        ShowResult();
        AnalyticsCommon.SendScrShow(ScrShow.ScrNameEnum.ScrNameEventEndingScr, UISourceType.ActivityMain);
    }

    protected abstract void ShowResult();

    protected static void ReportClick(string button) => AnalyticsBtnClick.Click(button, ScreenName);

    protected void Leave(string button, bool toLevelPage)
    {
        this.toLevelPage = toLevelPage;
        PlayOutAnimation();
        ReportClick(button);
    }

    protected override void OnInAnimationFinished() =>
        GameAdManager.Instance.ShowOrrivaneInter(GameAdsDefine.Position.OrrivaneEndInter);

    protected override void OnOutAnimationFinished()
    {
        UIManager.Instance.Close(Type);
        if (toLevelPage)
            Player?.BackToLevelPageFromEnd();
        else
            Player?.StartFromEnd();
    }
}
