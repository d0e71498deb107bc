/*
 * Shows a one-button dialog when a reward video cannot be played. Open hands the caller's
 * follow-up action over as the dialog's argument, the button dismisses the dialog, and OnClose
 * then runs the action.
 */
namespace Game.Ads.Offers;

/// <param name="Action">Runs after the dialog has closed.</param>
public sealed record RewardADFailUIArgs(Action? Action = null);

public sealed class RewardAdFailUI : Dialog
{
    public readonly UIButton button = new(TextString.ad_load_button_close, ButtonStyle.Primary) { Grows = true };

    public RewardAdFailUI()
        : base(TextString.ad_load_fail, Sprites.PictureNoVideo)
    {
        Close.Active = false;
        AddRows(new Label(TextString.ad_load_fail_desc), new ButtonRow(button));
    }
}

/// <summary>Tells the player that the video they asked for is not available.</summary>
public sealed class RewardADFailLogic : DialogLogic<RewardAdFailUI>
{
    public static void Open(Action? afterClose = null) =>
        UIManager.Instance.Show(
            UIType.RewardADFail,
            new RewardADFailUIArgs(afterClose),
            audioType: GameAudioType.AudioDlgShow
        );

    protected override void OnCreate() => UI.button.actionClick = Dismiss;

    /// <summary>
    /// An argument that is missing or of another type makes the cast yield null, and closing then
    /// does nothing more.
    /// </summary>
    protected override void OnClose() => (Arg as RewardADFailUIArgs)?.Action?.Invoke();
}
