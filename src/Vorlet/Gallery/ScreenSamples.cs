/*
 * Holds what GalleryRenderer must know about single screens to picture them, looked up by UIType.
 * For each screen it asks ModeOf first and starts a game if a mode comes back, then opens the
 * screen with ArgumentsFor and waits SecondsFor before the picture. A type without a case needs no
 * game, gets null and waits one second.
 */
using Game;
using Game.Board;
using Game.Modes.Results;
using Game.Progression.Bests;
using Game.Shell.Dialogs;

namespace Vorlet.Gallery;

/// <summary>What a screen of the gallery is opened with. Most need nothing.</summary>
static class ScreenSamples
{
    /// <summary>For pages that a game fills.</summary>
    public static EGameMode? ModeOf(UIType type) =>
        type switch
        {
            UIType.NormalPlayPage => EGameMode.Tradition,
            UIType.HellPlayPage => EGameMode.Hell,
            _ => null,
        };

    /// <summary>
    /// The values of a result have to agree with each other: the score equals the best score and
    /// lies 660 above the previous best, 15720 against 15060, which fits CreateBestRecord being
    /// true. Change them together.
    /// </summary>
    public static object? ArgumentsFor(UIType type) =>
        type switch
        {
            UIType.BubblePopUp => new BubblePopUpArgs(
                BubblePopUpArgs.Corner.Bottom,
                string.Format(TextString.ui_hardmode_unlock_hint, 3072),
                default
            ),
            UIType.DashBoard => new DashBoardArgs(0, 1284, 12480, 12480, 1203968),
            UIType.Mask or UIType.Prompt => new MaskUIArgs(TextString.dialog_highscoretips_4),
            UIType.Pop_Up_Dialog => new PopDialogArg(
                TextString.ui_setting_title,
                TextString.ui_setting_restart_clear,
                null
            ),
            UIType.Result or UIType.ResultHell or UIType.NewResult => new ResultInfo
            {
                CurScore = 15720,
                BestScore = 15720,
                PrevBestScore = 15060,
                CreateBestRecord = true,
                AlreadyPlayBestEffect = true,
                GameMode = EGameMode.Tradition,
                DashType = DashType.AllTime,
                WorldPosition = Game.Shell.Kit.Page.At(540, 876),
            },
            UIType.RestartConfirm or UIType.RestartConfirmHell => new RestartConfirmArgs(),
            UIType.Toast => new ToastUiArg { Param = TextString.ui_guide_completed },
            _ => null,
        };

    /// <summary>How long a screen takes to show all it has.</summary>
    public static float SecondsFor(UIType type) =>
        type is UIType.Result or UIType.ResultHell or UIType.NewResult ? 7 : 1;
}
