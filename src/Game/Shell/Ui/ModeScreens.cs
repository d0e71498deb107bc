/*
 * Maps a game mode to the dialogs that belong to it alone.
 */
using static Game.Shell.Ui.UIType;

namespace Game.Shell.Ui;

/// <summary>The dialogs that only one game mode needs.</summary>
static class ModeScreens
{
    /// <summary>
    /// A mode without dialogs of its own gives an empty array, never null, so callers can loop over
    /// the result without a check.
    /// </summary>
    public static UIType[] Of(EGameMode mode) =>
        mode switch
        {
            EGameMode.Tradition => [HellGuide, Puzzle_Guide, Result],
            EGameMode.Puzzle =>
            [
                Puzzle_HintGuide,
                Puzzle_ExitConfirm,
                Puzzle_ResultFailed,
                Puzzle_ResultSucceed,
                Puzzle_ExitConfirmBox,
            ],
            EGameMode.Hell => [ResultHell, SettingHell, SettingHellMusic, RestartConfirmHell],
            _ => [],
        };
}
