/*
 * Runs what all event level pages share. ActivityLevelPageLogic calls Open, which stores the
 * player and hands over to ProcessShow; OnShow then fills the view from that player. Play, home
 * and collection clicks leave by closing the surrounding screen, whose logic passes the close back
 * through ProcessClose. ClimbLevelPage extends OnCreate, OnShow and OnClose, and calls the base
 * version first in each.
 */
using Game.Ads;
using Game.Analytics.Catalogue;
using Game.Analytics.Senders;
using Game.Events.Guides;
using Game.Events.Medals;

namespace Game.Events.LevelPages;

/// <summary>
/// What every event's level page does: the title, the time left, the play button and the mark for new medals. It lives
/// inside the level page screen, and is switched off while that is closed.
/// </summary>
public abstract class ActivityLevelPage : BaseUI
{
    const float CountdownPeriod = 5;

    protected ActivityPlayer Player { get; private set; } = null!;

    LevelPageUI View => (LevelPageUI)Node;

    /// <summary>
    /// The player is stored before ProcessShow because OnShow reads it. With reshow true,
    /// ClimbLevelPage skips building its path, so pass true only if this page has already been
    /// opened for the same event.
    /// </summary>
    public void Open(ActivityPlayer player, bool reshow, UISourceType source, UIActiveType activeType)
    {
        Player = player;
        Node.Active = true;
        ProcessShow(reshow, new ActivityLevelPageArgs(player), source, activeType, GameAudioType.None);
    }

    public string GetButtonName() => LevelTexts.PlayButton(Player);

    public long GetEndTime() => Player.GetActivitySwitch().EndTime;

    public static string UpdateLeftText(float seconds) =>
        TextString.ui_event_left_time + ActivityHelper.GetTimeText(seconds);

    public void ShowComplete() =>
        UIManager.Instance.Show(
            UIType.ActivityComplete,
            new ActivityDialogArgs(Player.GetActivitySwitch()),
            audioType: GameAudioType.AudioDlgShow
        );

    public void TryShowComplete()
    {
        if (Player.IsComplete())
            ShowComplete();
    }

    protected override void OnCreate() => View.playButton.actionClick = OnPlayClick;

    protected override void AddEvents() => EventBus.Register(this, EventDef.MedalUpdate, _ => ShowNewMedalTag());

    protected override void RemoveEvents() => EventBus.Unregister(this);

    protected override void OnShow(bool reshow)
    {
        UIManager.Instance.Close(UIType.HomePage);
        View.FadeContentIn();
        GameAdManager.Instance.SetActivityIsShowing(true);
        AnalyticsCommon.SendScrShow(ScrShow.ScrNameEnum.ScrNameEventListScr, Source);
        ShowNewMedalTag();
        View.title.Value = App.Terms[Player.Info.EventTitle];
        View.playButton.Caption = GetButtonName();
        // The play button and the completion mark exclude each other, both following IsComplete.
        View.playButton.Active = !Player.IsComplete();
        View.Complete.Active = Player.IsComplete();
        View.leftTime.SetActive(true).SetTextGetter(UpdateLeftText).SetCountInfo(GetEndTime(), CountdownPeriod);
    }

    /// <summary>
    /// Takes back what OnShow set: the countdown is hidden and the ad manager's flag is cleared.
    /// </summary>
    protected override void OnClose()
    {
        View.leftTime.SetActive(false);
        GameAdManager.Instance.SetActivityIsShowing(false);
    }

    /// <summary>
    /// ActivityLevelPageLogic tests Node.Active before it passes a close on, so a page switched off
    /// here isn't closed a second time.
    /// </summary>
    protected override void OnCloseSubCanvas() => Node.Active = false;

    protected void ShowNewMedalTag() => View.collectionNewTag.Active = MedalManager.Instance.HasNewMedal();

    /// <summary>
    /// StartFromLevelPage is called only while the event is unfinished, and the page stays open if
    /// it returns false.
    /// </summary>
    protected void OnPlayClick()
    {
        if (!Player.IsComplete() && Player.StartFromLevelPage())
            CloseScreen();
    }

    protected static void GoHome()
    {
        UIManager.Instance.Show(UIType.HomePage);
        CloseScreen();
    }

    protected static void GoToCollect()
    {
        CloseScreen();
        UIManager.Instance.Show(UIType.CollectionPage, true);
    }

    static void CloseScreen() => UIManager.Instance.Close(UIType.ActivityLevelPage);
}
