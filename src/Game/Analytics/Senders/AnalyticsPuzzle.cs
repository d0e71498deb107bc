/*
 * Reports the unlock, start and end of puzzles, and clicks on their chests and hint buttons. The
 * three level methods take a PuzzleData, send nothing if it is null, and describe it through
 * TypeOf and DifficultyOf, so one puzzle has the same type and level in all three events. Chests
 * and hints need only the puzzle id, and each has a second form that adds rewarded-video details.
 */
using Game.Analytics.Catalogue;
using Game.Modes.Puzzle;
using static Game.Analytics.Senders.AnalyticsSharedProperties;

namespace Game.Analytics.Senders;

/// <summary>Reports puzzles, their chests and their hints.</summary>
public static class AnalyticsPuzzle
{
    /// <summary>
    /// The config file name serves as the puzzle id, as in the start and end events. No game id is
    /// sent here, unlike in those two.
    /// </summary>
    public static void UnlockPuzzle(PuzzleData? level, PuzzleUnlock.UnlockTypeEnum unlockType)
    {
        if (level == null)
            return;
        GameAnalytics.SendEvent(
            new PuzzleUnlock
            {
                UnlockType = unlockType,
                PuzzleId = level.cfg_file_name,
                PuzzleType = TypeOf(level),
                PuzzleLevel = DifficultyOf(level),
            }
        );
    }

    public static void StartPuzzle(
        PuzzleData? level,
        PuzzleStart.SourceEnum source,
        PuzzleStart.SuperiorSourceEnum superiorSource
    )
    {
        if (level == null)
            return;
        GameAnalytics.SendEvent(
            new PuzzleStart
            {
                Source = source,
                SuperiorSource = superiorSource,
                PuzzleId = level.cfg_file_name,
                PuzzleType = TypeOf(level),
                PuzzleLevel = DifficultyOf(level),
                GameId = GetGameId(),
            }
        );
    }

    /// <summary>
    /// The duration is taken from the level as it stands, without conversion, so time_cost must be
    /// up to date before the call.
    /// </summary>
    public static void EndPuzzle(PuzzleData? level, PuzzleEnd.ResultEnum result)
    {
        if (level == null)
            return;
        GameAnalytics.SendEvent(
            new PuzzleEnd
            {
                PuzzleId = level.cfg_file_name,
                PuzzleType = TypeOf(level),
                PuzzleLevel = DifficultyOf(level),
                GameId = GetGameId(),
                Result = result,
                CostTime = level.time_cost,
            }
        );
    }

    /// <summary>
    /// The source is fixed to the puzzle ending screen; the rewarded-video form lets the caller
    /// choose it.
    /// </summary>
    public static void ClickChest(string puzzleId, PuzzleChestBtnClick.BtnNameEnum btnName) =>
        GameAnalytics.SendEvent(
            new PuzzleChestBtnClick
            {
                Source = PuzzleChestBtnClick.SourceEnum.SourcePuzzleEndingScr,
                GameId = GetGameId(),
                PuzzleId = puzzleId,
                BtnName = btnName,
            }
        );

    /// <summary>
    /// Sets no game id, unlike ClickChest. The placement type is fixed to the reward placement.
    /// </summary>
    public static void ClickRvChest(
        PuzzleChestBtnClick.BtnNameEnum btnName,
        PuzzleChestBtnClick.SourceEnum source,
        string puzzleId,
        string placement,
        string position,
        string? adShowId
    ) =>
        GameAnalytics.SendEvent(
            new PuzzleChestBtnClick
            {
                Source = source,
                PuzzleId = puzzleId,
                BtnName = btnName,
                PlacementType = AnalyticsRvParam.PlacementReward,
                Placement = placement,
                AdShowId = adShowId,
                Position = position,
            }
        );

    public static void ClickTipBtn(string puzzleId, PuzzleTipsBtnClick.ResultEnum result) =>
        GameAnalytics.SendEvent(HintClick(puzzleId, result));

    /// <summary>
    /// Copies the common hint event with the ad fields added, so what HintClick sets, including the
    /// game id, is the same with and without a video.
    /// </summary>
    public static void ClickRvTipBtn(
        string puzzleId,
        PuzzleTipsBtnClick.ResultEnum result,
        string placement,
        string position,
        string? adShowId
    ) =>
        GameAnalytics.SendEvent(
            HintClick(puzzleId, result) with
            {
                PlacementType = AnalyticsRvParam.PlacementReward,
                Placement = placement,
                AdShowId = adShowId,
                Position = position,
            }
        );

    /// <summary>
    /// Holds the fields shared by both hint methods; a change here affects the two of them.
    /// </summary>
    static PuzzleTipsBtnClick HintClick(string puzzleId, PuzzleTipsBtnClick.ResultEnum result) =>
        new()
        {
            PuzzleId = puzzleId,
            GameId = GetGameId(),
            Result = result,
            BtnName = PuzzleTipsBtnClick.BtnNameEnum.BtnNamePuzzleTipsBtn,
            Source = PuzzleTipsBtnClick.SourceEnum.SourcePuzzleScr,
        };

    /// <summary>
    /// Any type other than 1 is reported as "2".
    /// </summary>
    static string TypeOf(PuzzleData level) => level.puzzle_type == 1 ? "1" : "2";

    /// <summary>
    /// Difficulties 2 to 5 are sent as they are and anything else becomes "1": 4 gives "4", while 0
    /// and 7 both give "1".
    /// </summary>
    static string DifficultyOf(PuzzleData level) => level.difficulty is >= 2 and <= 5 ? $"{level.difficulty}" : "1";
}
