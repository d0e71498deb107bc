/*
 * Presents a new event with the pack's guide poster and a countdown, and leads into the event if
 * the player accepts. Both buttons only start the out animation; OnOutAnimationFinished closes the
 * dialog and then acts on the accepted flag.
 */
using Game.Analytics.Senders;

namespace Game.Events.Guides;

public sealed class ActivityGuideUI : Dialog
{
    public readonly Column guideRoot = new();
    public readonly UIButton okBtn = new(TextString.ui_home_play, ButtonStyle.Primary, Sprites.IconPlay);

    public ActivityGuideUI()
        : base("") => AddRows(guideRoot, new ButtonRow(okBtn));
}

/// <summary>Invites the player to an event that has just begun.</summary>
public sealed class ActivityGuideLogic : BaseUI<ActivityGuideUI>
{
    const string DialogName = "event_guide_dlg";

    /// <summary>
    /// Tells OK from the close button once the out animation has ended.
    /// </summary>
    bool accepted;

    protected override void OnCreate()
    {
        UI.okBtn.actionClick = OnOkButtonClick;
        UI.Close.actionClick = OnCloseButtonClick;
    }

    protected override void OnShow(bool reshow)
    {
        AnalyticsCommon.SendDlgShow(DialogName, UIActiveType.Auto, UISourceType.HomeScr);
        PlayInAnimation();
        // Without guide arguments the dialog still appears, but with no title, poster or
        // countdown.
        if (Arg is not ActivityGuideArgs(var player, var activity))
            return;
        UI.Title.Value = App.Terms[player.Info.EventTitle];
        var description = ActivityManager.Instance.GetCurrentPlayer()?.Info.GuideDesc;
        // Load returns null when the pack has no guide poster, and the countdown is then left out.
        EventPoster.Load(activity, "Prefabs/Guide", UI.guideRoot, description)?.AddCountdown(activity.EndTime);
    }

    void OnOkButtonClick()
    {
        accepted = true;
        PlayOutAnimation();
        AnalyticsBtnClick.Click("yes_btn", DialogName);
    }

    void OnCloseButtonClick()
    {
        PlayOutAnimation();
        AnalyticsBtnClick.Click("close_btn", DialogName);
    }

    protected override void OnOutAnimationFinished()
    {
        UIManager.Instance.Close(Type);
        if (!accepted || Arg is not ActivityGuideArgs(var player, var activity))
            return;
        // A Plating event starts straight from the guide; the other types open their level page
        // first.
        if (activity.Type == EActivityType.Plating)
            ActivityManager.Instance.GetCurrentPlayer()?.StartFromGuide();
        else
            UIManager.Instance.ShowDialogAsync(
                UIType.ActivityLevelPage,
                new ActivityLevelPageArgs(player),
                audioType: GameAudioType.None
            );
    }
}
