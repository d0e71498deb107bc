/*
 * Shows the game's own reminder question and reports which button was pressed. The caller passes
 * the follow-up actions as Android13PushArgs; each button runs its action through Answer, which
 * also logs the click and closes the dialog.
 */
using Game.Analytics.Senders;

namespace Game.Platform.Reminders;

public sealed record Android13PushArgs(Action? OnYesBtn, Action? OnLaterBtn);

public sealed class Android13PushUI : Dialog
{
    public readonly UIButton YesBtn = new(TextString.ui_pushrequire_button_allow, ButtonStyle.Primary) { Grows = true };
    public readonly UIButton LaterBtn = new(TextString.ui_pushrequire_button_refuse, ButtonStyle.Secondary)
    {
        Grows = true,
    };

    public Android13PushUI()
        : base(TextString.ui_pushrequire_title, Sprites.PictureBell)
    {
        // Without the close button, the player has to choose one of the two answers, and so one of
        // the actions runs.
        Close.Active = false;
        AddRows(
            new Label(TextString.ui_pushrequire_txt),
            new Label(TextString.ui_pushrequire_txt2, Theme.CaptionFont),
            new ButtonRow(LaterBtn, YesBtn)
        );
    }
}

/// <summary>The game's own question about reminders. It must be answered.</summary>
public sealed class Android13PushLogic : BaseUI<Android13PushUI>
{
    const string DialogName = "push_guide_dlg";

    /// <summary>
    /// Null when the dialog was opened with another argument or none; the buttons then still log
    /// and close.
    /// </summary>
    Android13PushArgs? Args => Arg as Android13PushArgs;

    protected override void AddEvents()
    {
        UI.YesBtn.actionClick = OnYesBtn;
        UI.LaterBtn.actionClick = OnLaterBtn;
    }

    /// <summary>
    /// Clears both handlers, so the view holds no reference to this logic after its events are
    /// removed.
    /// </summary>
    protected override void RemoveEvents() => UI.YesBtn.actionClick = UI.LaterBtn.actionClick = null;

    protected override void OnShow(bool reshow) =>
        AnalyticsCommon.SendDlgShow(DialogName, UIActiveType.Auto, UISourceType.HomeScr);

    void OnYesBtn() => Answer("yes_btn", Args?.OnYesBtn);

    void OnLaterBtn() => Answer("no_btn", Args?.OnLaterBtn);

    /// <summary>
    /// The action runs before the dialog closes. In the permission flow both buttons carry the same
    /// action, so the later button leads to the system's question too.
    /// </summary>
    void Answer(string button, Action? then)
    {
        AnalyticsBtnClick.Click(button, DialogName);
        then?.Invoke();
        UIManager.Instance.Close(Type);
    }
}
