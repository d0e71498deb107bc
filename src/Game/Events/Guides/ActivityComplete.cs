/*
 * Shows the pack's closing poster when an event is completed and bursts petals over it. OK only
 * starts the out animation; the step to the collection page happens in OnOutAnimationFinished.
 */
using Game.Analytics.Senders;

namespace Game.Events.Guides;

public sealed class ActivityCompleteUI : Dialog
{
    public readonly Column content = new();
    public readonly UIButton okBtn = new(TextString.ui_common_ok, ButtonStyle.Primary);

    readonly Particles petals = new(ParticlePresets.Petals, ParticlePresets.MaxPetals);

    public ActivityCompleteUI()
        : base(TextString.ui_event_end_completed)
    {
        // With the close button hidden, the way on leads through OK.
        Close.Active = false;
        AddRows(content, new ButtonRow(okBtn));
        Add(petals);
    }

    public void Celebrate() => petals.Burst(36, new Rect(new(-440, 300), new(880, 240)));
}

/// <summary>Congratulates on an event's last level, and leads on to the collection.</summary>
public sealed class ActivityCompleteLogic : DialogLogic<ActivityCompleteUI>
{
    const string DialogName = "event_end_dlg";

    protected override void OnCreate() => UI.okBtn.actionClick = OnOkButtonClick;

    protected override void OnShow(bool reshow)
    {
        var description = ActivityManager.Instance.GetCurrentPlayer()?.Info.CompleteDesc;
        if (Arg is ActivityDialogArgs args)
            EventPoster.Load(args.ActivityCfg, "Prefabs/Complete", UI.content, description);
        AnalyticsCommon.SendDlgShow(DialogName, UIActiveType.Auto, UISourceType.OrrivaneListScr);
        PlayInAnimation();
    }

    /// <summary>
    /// Waits for the dialog to be in place, so the burst does not play over a moving dialog.
    /// </summary>
    protected override void OnInAnimationFinished() => UI.Celebrate();

    void OnOkButtonClick()
    {
        AnalyticsBtnClick.Click("yes_btn", DialogName);
        PlayOutAnimation();
    }

    protected override void OnOutAnimationFinished()
    {
        UIManager.Instance.Close(Type);
        UIManager.Instance.Close(UIType.ActivityLevelPage);
        // The argument true tells CollectionPageLogic that it was opened from an event's screen,
        // so going back leads to the level page as long as there is a current player.
        UIManager.Instance.Show(UIType.CollectionPage, true, audioType: GameAudioType.AudioDlgShow);
    }
}
