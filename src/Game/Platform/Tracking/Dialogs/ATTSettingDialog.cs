/*
 * Holds the text, the button and the picture of the settings guide, while ATTSettingLogic decides
 * which picture is shown and for how long. The finger is a child of the picture, so its tap
 * positions are relative to that picture.
 */
namespace Game.Platform.Tracking.Dialogs;

/// <summary>Shows in pictures where the phone's settings have the tracking switch.</summary>
public sealed class ATTSettingDialog : Dialog
{
    /// <summary>The way to the switch: each picture, and the place to tap on it.</summary>
    static readonly (Sprite picture, Vector2? tap)[] steps =
    [
        (Sprites.TrackingSettings, new(60, -112)),
        (Sprites.TrackingPrivacy, new(60, 0)),
        (Sprites.TrackingOff, new(262, 0)),
        (Sprites.TrackingOn, null),
    ];

    public readonly Label Content = new(TextString.ui_att_dlg_vorlet_tracking);
    public readonly UIButton Sure = new(TextString.ui_att_dlg_goto_settings, ButtonStyle.Primary) { Grows = true };
    /// <summary>
    /// This first picture stays for the guide to the game's own page, which never calls ShowStep.
    /// </summary>
    public readonly Image Illustration = new(Sprites.TrackingApp) { Size = Sprites.TrackingApp.Size };

    readonly Image finger = new(Sprites.Finger)
    {
        Size = Sprites.Finger.Size * .7f,
        Pivot = new(.36f, .85f),
        Active = false,
    };

    public ATTSettingDialog()
        : base(TextString.ui_att_dlg_allow_tracking) =>
        AddRows(Illustration.With(finger), Content, new ButtonRow(Sure));

    public static int StepCount => steps.Length;

    /// <summary>
    /// The index must lie between 0 and StepCount - 1, or the array access throws. The last step
    /// has no tap position, so it hides the finger.
    /// </summary>
    public void ShowStep(int index)
    {
        var (picture, tap) = steps[index];
        Illustration.Sprite = picture;
        finger.Active = tap != null;
        finger.Position = tap ?? default;
    }
}
