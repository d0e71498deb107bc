/*
 * Chooses by screen type the argument object that a gallery screen is opened with. Each call
 * builds a new object, types that share a shape share a case, as Mask and Prompt do, and a type
 * without a case gets null.
 */
using Game;
using Game.Progression;
using Game.Shell.Screens;
using Game.Shell.Ui;

namespace Vorlet.Gallery;

/// <summary>What a screen of the gallery is opened with. Most need nothing.</summary>
static class Samples
{
    public static object? For(UIType type) => type switch
    {
        UIType.BubblePopUp => new BubblePopUpArgs(BubblePopUpArgs.Corner.Bottom, string.Format(TextString.ui_hardmode_unlock_hint, 3072), default),
        UIType.DashBoard => new DashBoardArgs(0, 1284, 12480, 12480, 1203968),
        UIType.Mask or UIType.Prompt => new MaskUIArgs(TextString.dialog_highscoretips_4),
        UIType.Pop_Up_Dialog => new PopDialogArg(TextString.ui_setting_title, TextString.ui_setting_restart_clear, null),
        UIType.RestartConfirm or UIType.RestartConfirmHell => new RestartConfirmArgs(),
        UIType.Toast => new ToastUiArg { Param = TextString.ui_guide_completed },
        _ => null,
    };
}
