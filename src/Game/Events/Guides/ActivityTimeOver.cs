/*
 * Shows the pack's poster for an event that has ended, with OK as its button. OnShow loads the
 * content first and closes the dialog again if there is none; otherwise OK plays the out
 * animation, whose end closes it.
 */
using Game.Analytics.Senders;

namespace Game.Events.Guides;

public sealed class ActivityTimeOverUI : Dialog
{
    public readonly Column content = new();
    public readonly UIButton okBtn = new(TextString.ui_common_ok, ButtonStyle.Primary);

    public ActivityTimeOverUI()
        : base("")
    {
        Close.Active = false;
        AddRows(content, new ButtonRow(okBtn));
    }
}

/// <summary>Tells the player that an event has ended.</summary>
public sealed class ActivityTimeOverLogic : BaseUI<ActivityTimeOverUI>
{
    const string DialogName = "event_over_dlg";

    protected override void OnCreate() => UI.okBtn.actionClick = OnOkButtonClick;

    protected override void OnShow(bool reshow)
    {
        var loaded = TryLoadContent();
        AnalyticsCommon.SendDlgShow(DialogName, UIActiveType.Auto, UISourceType.HomeScr);
        PlayInAnimation();
        // Nothing was loaded, so the dialog is closed at once and does not wait for OK.
        if (!loaded)
            UIManager.Instance.Close(Type);
    }

    bool TryLoadContent()
    {
        // The pattern also fails when ActivityPlayer is null, since title and description come
        // from its Info.
        if (Arg is not ActivityDialogArgs(var activity, { Info: var info }))
            return false;
        UI.Title.Value = App.Terms[info.EventTitle];
        return EventPoster.Load(activity, "Prefabs/TimeOver", UI.content, info.TimeoverDesc) != null;
    }

    void OnOkButtonClick()
    {
        AnalyticsBtnClick.Click("yes_btn", DialogName);
        PlayOutAnimation();
    }

    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);
}
