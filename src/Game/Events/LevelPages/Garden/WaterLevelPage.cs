/*
 * Runs the garden page from opening to closing. Each showing sets up the row, draws levels and
 * flower, presents a reward that is waiting, and then starts the lesson if the player still needs
 * it. The flower's growth, the reward and the lesson run as separate routines, and the lesson
 * waits for the play button and the rotate widget to be free. Closing stops the lesson and the
 * animations and gives the buttons back.
 */
using Game.Analytics.Senders;
using Game.Events.Guides;
using Game.Events.Progress;
using Game.Modes;
using Game.Props.Rotate;
using static Game.Analytics.Catalogue.BtnClick;

namespace Game.Events.LevelPages.Garden;

/// <summary>The level page of a garden: presents the last win's reward, and then teaches a new player the watering.</summary>
public sealed class WaterLevelPage : ActivityLevelPage
{
    const float MedalSeconds = 5;

    WaterLevelPageUI UI => (WaterLevelPageUI)Node;
    LevelPageContent Content => UI.levelPageContent;
    CropHandler? Crops => Player.CropHandler;
    /// <summary>
    /// Without a crop handler the comparison is null == false, so nothing is taught.
    /// </summary>
    bool NeedsTeaching => Crops?.HasSunFlowerTaught() == false;

    protected override void OnCreate()
    {
        base.OnCreate();
        UI.backButton.actionClick = Leave;
        UI.howToButton.actionClick = OnHowToClicked;
        UI.collectButton.actionClick = OnCollectClicked;
    }

    protected override void AddEvents()
    {
        base.AddEvents();
        EventBus.Register(this, TimeManager.HOUR_CHANGED, _ => ShowWindow());
    }

    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        // Has to precede ShowPageContent, because Init empties the levels when their count has
        // changed.
        Content.Init(Player.GetLevelCount());
        ShowPageContent();
        ShowWindow();
    }

    protected override void OnClose()
    {
        base.OnClose();
        UI.tutorialWidget.DisApply();
        // From here on Apply does nothing until StartTeach allows the lesson again.
        UI.tutorialWidget.SetActive(false);
        UI.rotateRewardWidget.Active = false;
        Content.DisApply();
        SetButtonsEnable(true); // the page may be closed while the flower grows
    }

    protected override bool OnBackClicked()
    {
        // The back key is used up in any case, but leaves only when the buttons are free and no
        // lesson is running.
        if (UI.backButton.Interactable && !UI.tutorialWidget.IsTeaching)
            Leave();
        return true;
    }

    public void ShowWindow()
    {
        // Day runs from 5:00 to 19:59, as both hours are included.
        var isDay = App.Clock.Now.Hour is >= 5 and <= 19;
        UI.daytimeWindowObj.Active = UI.restingCan.Active = isDay;
        UI.nightWindowObj.Active = UI.nightLight.Active = !isDay;
    }

    public void ShowPageContent()
    {
        var hasReward = Player.TryObtainReward(out var reward);
        var isMedal = hasReward && reward.RewardType != ActivityDefine.Reward_Rotate;
        // The wish to grow is not saved, so after a restart a medal comes without it.
        var grows = isMedal && Player.NeedPlayCropAnimation;
        // Cleared even if nothing grows, so that the wish cannot carry over to a later showing.
        Player.NeedPlayCropAnimation = false;

        var current = Player.GetCurrentLevelIndex();
        if (grows)
            Content.ShowLevelsBeginWater(GetCropLevels(), current - 1, Player.IsComplete());
        else
            Content.ShowLevels(GetCropLevels(), current, Player.IsComplete());
        // Follows the levels, as the can's flight starts at the level they stored. It also comes
        // before the lesson is queued, which waits for the buttons that the growth switches off.
        Content.ShowFlower(Crops?.GetCropInfos() ?? [], Player.GetActivitySwitch(), grows, SetButtonsEnable);

        if (isMedal)
            Run(OnGetMedalReward());
        else if (hasReward)
            PlayRotateAni(reward.RewardCount);
        if (NeedsTeaching && !Player.IsComplete())
            Run(TeachWhenIdle());
    }

    /// <summary>
    /// New objects for each showing, so no flag from an earlier watering survives.
    /// </summary>
    public List<CropLevel> GetCropLevels() => [.. Player.GetAllLevelConfigs().Select(static row => new CropLevel(row))];

    public void SetButtonsEnable(bool enable)
    {
        foreach (var button in (ReadOnlySpan<UIButton>)[UI.backButton, UI.collectButton, UI.playButton, UI.howToButton])
            button.Interactable = enable;
    }

    void PlayRotateAni(int count) => UI.rotateRewardWidget.Init(count, RotateManager.Instance.ItemCount, OnGetReward);

    IEnumerator<Wait> OnGetMedalReward()
    {
        // The growth waits 4.5 seconds before its can leaves, or 5.5 if a seed is sown first, so
        // the tag comes near the end of the pouring.
        yield return Wait.Seconds(MedalSeconds);
        OnGetReward();
    }

    void OnGetReward()
    {
        ShowNewMedalTag();
        TryShowComplete();
    }

    static void Leave()
    {
        GameMode.Instance.BackToLastMode();
        GoHome();
    }

    void OnHowToClicked()
    {
        UIManager.Instance.Show(
            UIType.ActivityTutorial,
            new ActivityDialogArgs(Player.GetActivitySwitch()),
            audioType: GameAudioType.AudioDlgShow
        );
        AnalyticsBtnClick.Click(BtnNameEnum.BtnNameTeachBtn, SourceEnum.SourceEventListScr);
    }

    static void OnCollectClicked()
    {
        UIManager.Instance.StartTransformUI(new(GoToCollect, Duration: .1f, Delay: .2f));
        AnalyticsBtnClick.Click(BtnNameEnum.BtnNameCollectBtn, SourceEnum.SourceEventListScr);
    }

    // Teaching

    IEnumerator<Wait> TeachWhenIdle()
    {
        // Both conditions have to hold at once: the buttons are off during a growth, and the
        // widget plays for a rotate reward.
        yield return Wait.Until(() => UI.playButton.Interactable && !UI.rotateRewardWidget.IsPlaying);
        TryShowTeach();
    }

    public void TryShowTeach()
    {
        // Asked again, because the teaching may have been finished during the wait.
        if (!NeedsTeaching)
            return;
        // A saved step means the dialog has been seen, so the lesson resumes directly; at step 0
        // the dialog comes first and its closing starts the lesson.
        if (Crops!.GetSunFlowerTeachStep() > 0)
            StartTeach();
        else
            UIManager.Instance.ShowDialogAsync(
                UIType.ActivityTutorial,
                new ActivityTutorialDialogArgs(OnTeachDialogClosed)
            );
    }

    public void OnTeachDialogClosed()
    {
        // The page may have been closed while the dialog was open.
        if (IsActive)
            StartTeach();
    }

    public void StartTeach()
    {
        // Must come before Apply, which returns at once while the lesson is not allowed.
        UI.tutorialWidget.SetActive(true);
        UI.tutorialWidget.Apply(Player, NeedsTeaching, Crops?.GetSunFlowerTeachStep() ?? 0);
    }

    /// <summary>Skips the teaching and starts the level.</summary>
    public void TryFirstStartGame()
    {
        if (!NeedsTeaching)
            return;
        // Finished before the level starts, so NeedsTeaching is already false when the page is
        // next shown.
        Crops!.FinishSunFlowerTeach();
        OnPlayClick();
    }
}
