/*
 * Answers the shell's questions about the mode, experiments, effects and tutorials from the
 * managers that own them, and passes on its requests to vibrate, quit or report a rating prompt.
 * It keeps no state, so each answer is current, but the managers must exist when the shell asks.
 */
using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Modes;
using Game.Modes.Hard;
using Game.Platform.DeviceTools;
using Game.Platform.Haptics;
using Game.Props.Effects;
using Game.Shell;
using Game.Tutorials;

namespace Game;

/// <summary>Joins the shell to the areas above it.</summary>
sealed class GameShellHost : IShellHost
{
    public EGameMode CurrentMode => GameMode.Instance.CurGameMode;

    public string ExperimentId => GameABTest.GetId();

    public bool IsMusicOnByDefault => GameABTest.GetBackGroundMusic();

    public bool IsCelebratingRecord => BoardEffectManager.Instance.IsPlayingBreakRecord;

    /// <summary>
    /// Wider than a tutorial being on screen: it also holds until the guide's first state is
    /// complete and, in Hell mode, until that mode's own guidance is done.
    /// </summary>
    public bool IsTutorialRunning =>
        GameTutorial.IsPlayingTutorial
        || GuideManager.Instance.IsTutorialRunning
        || !GuideManager.Instance.IsFirstStateComplete
        || (CurrentMode == EGameMode.Hell && !HellManager.Instance.IsGuided);

    public void SetVibrationEnabled(bool enabled) => Vibration.Instance.SetVibrateState(enabled);

    public void QuitGame() => PlatformTools.Instance.QuitGame();

    public void ReportRatePrompt(UISourceType source)
    {
        // A prompt from any other source is not reported, so a new place that shows one needs a
        // case here.
        switch (source)
        {
            case UISourceType.EndingScr:
                AnalyticsHelper.ShowRateFromEnding();
                break;
            case UISourceType.PuzzleEndingScr:
                AnalyticsHelper.ShowRateFromPuzzle();
                break;
            case UISourceType.MenuDlg:
                AnalyticsHelper.ShowRateFromSettings();
                break;
        }
    }
}
