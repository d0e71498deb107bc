/*
 * Watches the feedback form and sends it once it is complete. SubmitState works out the first
 * thing missing from the present fields; each change runs CheckSubmitState to switch the button's
 * look, and a click asks again and either shows a message or sends. OnCreate builds the engine,
 * which the image selector shares for picking pictures. After sending, the dialog is dismissed
 * without waiting for a result.
 */
using Game.Analytics;
using Game.Analytics.Experiments;
using Game.Platform.DeviceTools;
using Game.Platform.Identifier;
using Game.Surveys.Feedback.Upload;

namespace Game.Surveys.Feedback;

/// <summary>The first thing that the form lacks.</summary>
public enum CheckResult
{
    NoType,
    NoEmail,
    InvalidEmail,
    NoSuggestion,
    Fine,
}

/// <summary>Checks the feedback form and hands it to the <see cref="FeedbackEngine"/>, which sends it unseen.</summary>
public sealed class FeedbackLogic : DialogLogic<FeedbackDialog>
{
    const string StoragePrefix = "vorlet";

    FeedbackEngine engine = null!;
    /// <summary>
    /// Set on the first complete click, so further clicks while the dialog goes away send nothing.
    /// </summary>
    bool submitted;

    string Contact => UI.ContactField.Text.Value;
    string Detail => UI.DetailField.Text.Value;

    /// <summary>Without a server nobody receives the form.</summary>
    bool MayBeAnswered => App.Settings.Server.Address != "";

    /// <summary>
    /// The order decides which complaint comes first. With a topic chosen and no contact, a
    /// configured server gives NoEmail, while without one the check moves on to the detail. A
    /// contact that is filled in must be valid in either case.
    /// </summary>
    CheckResult SubmitState =>
        !UI.Toggles.Any(static toggle => toggle.IsOn) ? CheckResult.NoType
        : Contact == "" && MayBeAnswered ? CheckResult.NoEmail
        : Contact != "" && !TextUtils.IsValidEmail(Contact) ? CheckResult.InvalidEmail
        : Detail == "" ? CheckResult.NoSuggestion
        : CheckResult.Fine;

    protected override void OnCreate()
    {
        var keys = App.Settings.Keys;
        engine = new(
            isDebug: false,
            new(LocalService.AppId, GameAnalytics.GetUUID(), keys.FeedbackApiKey, keys.FeedbackSecret, StoragePrefix)
        );
        UI.FeedBackImageSelector.SetFeedback(engine);
        UI.SubmitBtn.actionClick = OnSubmitBtnClick;
        foreach (var toggle in UI.Toggles)
            toggle.Changed = CheckSubmitState;
        UI.ContactField.Text.Changed = _ => CheckSubmitState();
        UI.ContactField.Text.Submitted = UI.DetailField.Text.BeginEdit;
        // The two fields point at each other, so moving to the next one goes round.
        UI.ContactField.Text.NextField = UI.DetailField.Text;
        UI.DetailField.Text.NextField = UI.ContactField.Text;
        UI.DetailField.Text.Changed = _ => CheckSubmitState();
        // No change has come yet, so the button's first look is set here.
        CheckSubmitState();
    }

    void CheckSubmitState() => UI.SetBtnEnable(SubmitState == CheckResult.Fine);

    void OnSubmitBtnClick()
    {
        var complaint = SubmitState switch
        {
            CheckResult.NoType => TextString.ui_feeback_no_issue,
            CheckResult.NoEmail => TextString.ui_feeback_email,
            CheckResult.InvalidEmail => TextString.ui_feeback_email_error,
            CheckResult.NoSuggestion => TextString.ui_feeback_no_suggestions,
            _ => null,
        };
        // Null stands for Fine, the one state without a complaint.
        if (complaint != null)
            UI.Toast.ShowMessage(complaint);
        else if (!submitted)
        {
            submitted = true;
            SendFeedBack();
            Dismiss();
        }
    }

    void SendFeedBack() =>
        engine.Feedback(
            new Dictionary<string, string?>
            {
                ["type"] = GetIssueType(),
                ["contact"] = Contact,
                ["feedback"] = Detail.Trim(),
                ["app"] = LocalService.AppId,
                ["uid"] = Env.UserId,
                ["uuid"] = GameAnalytics.GetUUID(),
                ["luid"] = LuidManager.GetLuid() ?? "",
                ["version"] = App.Setup.Version,
                ["today"] = App.Clock.Now.Toyyyymmdd(),
                ["device_brand"] = App.Device.Model,
                ["country"] = ABTestManager.GetCountry(),
                ["language"] = App.Terms.LanguageName,
            },
            UI.FeedBackImageSelector.GetSelectedImgPath()
        );

    /// <summary>
    /// Joins the untranslated topics, such as Game suggestions, Too many ads.
    /// </summary>
    string GetIssueType() =>
        string.Join(", ", UI.Toggles.Where(static toggle => toggle.IsOn).Select(static toggle => toggle.IssueType));
}
