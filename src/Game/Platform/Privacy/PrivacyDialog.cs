/*
 * Builds the consent dialog and handles its buttons. CreateDialog pairs the view with its logic;
 * on waking, the logic wires the two links and the confirm button, then plays the entry motion.
 * Confirming stores the agreement that PrivacyPolicyManager.CheckCustomPolicy waits for.
 */
using Game.Analytics.Senders;
using Game.Platform.DeviceTools;

namespace Game.Platform.Privacy;

public sealed class PrivacyDialogUI : Dialog
{
    public readonly LinkButton TermsOfService = new(TextString.tos_link);
    public readonly LinkButton PrivacyPolicy = new(TextString.pp_link);
    public readonly UIButton Confirm = new(TextString.understand, ButtonStyle.Primary) { Grows = true };

    public PrivacyDialogUI()
        : base(TextString.ui_privacy_title, Sprites.PictureShield)
    {
        Close.Active = false;
        AddRows(new Label(TextString.ccpa_des), TermsOfService, PrivacyPolicy, new ButtonRow(Confirm));
    }
}

/// <summary>Asks for consent on the loading screen, before the UI manager runs. Only agreeing closes it.</summary>
public sealed class PrivacyDialogLogic : Component
{
    public const string Template = "Prefab/Dialog/PrivacyAgreement/Privacy";

    bool isPlayingOutAnimation;

    public static Node CreateDialog() => new PrivacyDialogUI().With(new PrivacyDialogLogic());

    protected override void OnWake()
    {
        // The cast needs this component to sit on a PrivacyDialogUI node, as CreateDialog
        // arranges.
        var ui = (PrivacyDialogUI)Node;
        ui.TermsOfService.Followed = () => OpenPage("/tos.html");
        ui.PrivacyPolicy.Followed = () => OpenPage("/pp20221117.html");
        ui.Confirm.actionClick = Agree;
        ui.PlayMotions("in");
    }

    public void PlayOutAnimation()
    {
        // A second call while the motion runs must not start it again or queue another Destroy.
        if (isPlayingOutAnimation)
            return;
        isPlayingOutAnimation = true;
        Node.PlayMotions("out")!.Then(Node.Destroy);
    }

    void OpenPage(string path) =>
        AndroidNativeBridge.OpenUrl($"{App.Network.ServerAddress}{path}?lang={App.Terms.Language}");

    /// <summary>
    /// Stores the agreement before the node goes, so the waiting start-up can continue. The node is
    /// destroyed at once, without the exit motion.
    /// </summary>
    void Agree()
    {
        PrivacyPolicyManager.Agree();
        AnalyticsBtnClick.Click("yes_btn", "terms_policy_dlg");
        Node.Destroy();
    }
}
