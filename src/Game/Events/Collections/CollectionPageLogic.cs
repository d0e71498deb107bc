/*
 * Runs the collection page from opening to leaving. OnShow sets up both shelf areas and opens the
 * tab of the running event, or the garden when none runs. Each tab change goes through SwitchTo,
 * which may also raise the notice about empty shelves. The back button and the back key share one
 * path, which plays a transition and then opens the level page or the home page.
 */
using Game.Ads;
using Game.Analytics.Senders;
using Game.Events.Medals;

namespace Game.Events.Collections;

/// <summary>Shows the earned medals. Its argument is true when it was opened from an event's screen.</summary>
public sealed class CollectionPageLogic : BaseUI<CollectionPage>
{
    /// <summary>
    /// Limits the notice to one per showing of the page, however often the tabs change.
    /// </summary>
    bool noticeShown;

    static ActivityPlayer? Player => ActivityManager.Instance.GetCurrentPlayer();

    /// <summary>The tab that the running event fills; null while none runs.</summary>
    static ECollectFragmentType? RunningTab => Player is { } player ? TabOf(player.GetActivitySwitch().Type) : null;

    static ECollectFragmentType TabOf(EActivityType type) =>
        type == EActivityType.Plating ? ECollectFragmentType.Garden : ECollectFragmentType.Medal;

    protected override void OnCreate()
    {
        UI.BackButton.actionClick = OnBackClick;
        UI.Tab.TabClicked = tab => SwitchTo((ECollectFragmentType)tab, withAnimation: true);
    }

    protected override void OnShow(bool reshow)
    {
        UI.FadeContentIn();
        UI.Garden.Init();
        UI.Medal.Init();
        // Has to be reset before SwitchTo, which may raise the notice.
        noticeShown = false;
        SwitchTo(RunningTab ?? ECollectFragmentType.Garden, withAnimation: false);
        // CollectionWidget asks IsNew when it receives its medal, so the tags are cleared only
        // after the shelves have been set up.
        MedalManager.Instance.ClearNewMedalTag();
        AnalyticsCommon.SendScrShow("event_collection_scr", UISourceType.OrrivaneListScr);
        ApplySafeArea();
    }

    public void SwitchTo(ECollectFragmentType fragmentType, bool withAnimation)
    {
        var shown = fragmentType == ECollectFragmentType.Garden ? UI.Garden : UI.Medal;
        UI.Garden.Node.Active = shown == UI.Garden;
        UI.Medal.Node.Active = shown == UI.Medal;
        shown.OnActive();
        UI.Tab.Switch((int)fragmentType, withAnimation);
        TryShowNotice(shown.ActivityType);
    }

    public void TryShowNotice(EActivityType type)
    {
        // Without a running event RunningTab is null and equals no tab, so this returns; past this
        // point Player is not null.
        if (noticeShown || RunningTab != TabOf(type) || MedalManager.Instance.GetCollectedMedals(type).Count > 0)
            return;
        noticeShown = true;
        var caption = LevelTexts.PlayButton(Player!);
        UIManager.Instance.Show(
            UIType.NoCollectionNotice,
            new NoCollectionNoticeLogic.NoCollectionNoticeInfo(OnPlayClick, caption, TabOf(type)),
            audioType: GameAudioType.AudioDlgShow
        );
    }

    public void ApplySafeArea() =>
        UI.KeepBottomFree(ScreenHelper.ConvertScreenToGame(GameAdManager.Instance.GetBannerInteractiveHeight()));

    // The page stays when no level starts, because there may be no other screen behind it.
    void OnPlayClick()
    {
        // A missing player gives null, which is not true, so the page stays then as well.
        if (Player?.StartFromCollection() == true)
            UIManager.Instance.Close(Type);
    }

    protected override bool OnBackClicked()
    {
        OnBackClick();
        return true;
    }

    void OnBackClick() => UIManager.Instance.StartTransformUI(new(BackToLevelPage, Duration: .2f));

    void BackToLevelPage()
    {
        if (!IsActive)
            return; // the back key was pressed again during the transition
        var ui = UIManager.Instance;
        // Even when opened from an event's screen, the page leads home if the event has ended
        // meanwhile.
        if (Arg is true && Player is { } player)
            ui.Show(UIType.ActivityLevelPage, new ActivityLevelPageArgs(player), UISourceType.CollectScr);
        else
            ui.Show(UIType.HomePage, audioType: GameAudioType.AudioDlgShow);
        ui.Close(Type);
    }
}
