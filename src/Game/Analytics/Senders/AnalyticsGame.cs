/*
 * Builds the start, round-end and game-end events from the live game state and the records passed
 * in. SendRoundEnd and SendGameEnd read the current game controller and send nothing if there is
 * none, so they must run while the finished game is still current. The event-level methods take
 * their ids, scores and times from the caller instead and need no controller. Both families share
 * the NewGameStart and GameEnd event types and tell themselves apart by type, activity id and
 * level id.
 */
using System.Globalization;
using Game.Analytics.Catalogue;
using Game.Analytics.Counters;
using Game.Modes;
using Game.Records;
using static Game.Analytics.Catalogue.NewGameStart.SourceEnum;
using static Game.Analytics.Senders.AnalyticsSharedProperties;

namespace Game.Analytics.Senders;

/// <summary>Reports the start, the rounds and the end of classic and hard games, and those of event levels.</summary>
public static class AnalyticsGame
{
    /// <summary>
    /// Start sources without an arm of their own are reported as the puzzle list dialog, so a new
    /// StartGameSource member needs an arm to be told apart. Only Hell is typed as hard; any other
    /// mode counts as classic. A missing level id is sent as None, whereas a missing slogan id
    /// stays null.
    /// </summary>
    public static void SendNewGameStart(
        StartGameSource source,
        EGameMode mode,
        string? levelId = null,
        string? sloganId = null
    ) =>
        GameAnalytics.SendEvent(
            new NewGameStart
            {
                GameId = GetGameId(),
                Source = source switch
                {
                    StartGameSource.MainRecover => SourceMainRecover,
                    StartGameSource.Menu => SourceRefreshBtn,
                    StartGameSource.Result => SourceEndingScr,
                    StartGameSource.TutorialComplete => SourceGuideScr,
                    StartGameSource.DcEnd => SourceDcEndingScr,
                    StartGameSource.DcGuide => SourceDcGuideScr,
                    StartGameSource.DcCalender => SourceDcCalendarScr,
                    _ => SourcePuzzleListDlg,
                },
                StartType = GameInfo.Instance.IsFastMode
                    ? NewGameStart.StartTypeEnum.StartTypeFast
                    : NewGameStart.StartTypeEnum.StartTypeCommon,
                Type = mode == EGameMode.Hell ? NewGameStart.TypeEnum.TypeHard : NewGameStart.TypeEnum.TypeClassic,
                LevelId = levelId ?? None,
                ActivityId = None,
                SloganId = sloganId,
            }
        );

    /// <summary>
    /// Combines the round's own record (time, score, failure) with the controller's state at the
    /// time of the call (total score, held piece, fill rate). Score is the running total and
    /// RoundScore the part earned in this round.
    /// </summary>
    public static void SendRoundEnd(RoundInfo info, string roundType)
    {
        // Holder and grid are read from the controller below, so without one the event is dropped.
        if (GameMode.Instance.GetCurrentGameController() is not { } game)
            return;
        // Step data is fetched in Tradition mode only. In other modes steps is null, and the
        // null-conditional lookups below leave PlaceNum through Complexity null while the rest of
        // the event is still sent.
        var steps = GameMode.Instance.CurGameMode == EGameMode.Tradition ? RoundStepInfo.GetAnalyzeData() : null;
        GameAnalytics.SendEvent(
            new RoundEnd
            {
                CostTime = Milliseconds(info.RountTime),
                Score = game.GetGameDataHandler()?.CurScore ?? 0,
                RoundType = roundType == RoundInfo.AHA_ROUND ? RoundEnd.RoundTypeEnum.RoundTypeAhaBasic : roundType,
                BlockIdHolder = HolderPieceId(game),
                GameId = GetGameId(),
                FillRate = game.GetGameGridHandler().FillRate().ToString(CultureInfo.InvariantCulture),
                RoundScore = info.Score,
                RoundResult = info.IsFail
                    ? RoundEnd.RoundResultEnum.RoundResultFail
                    : RoundEnd.RoundResultEnum.RoundResultNext,
                PlaceNum = steps?[RoundStepInfoType.PlaceNum],
                CrushRow = steps?[RoundStepInfoType.CrushRow],
                FillRate2 = steps?[RoundStepInfoType.FillRate],
                PreBlockId = steps?[RoundStepInfoType.PreBlockId],
                PostBlockId = steps?[RoundStepInfoType.PostBlockId],
                GrayBlock = steps?[RoundStepInfoType.GrayBlock],
                LineNum = steps?[RoundStepInfoType.LineCount],
                Complexity = steps?[RoundStepInfoType.Complex],
            }
        );
    }

    /// <summary>
    /// lastGenType is translated by RoundInfo.RoundTypeOf, and the end counts as die mode only if
    /// the result is DIE_ROUND. Every source but Menu is reported as the main screen. The grey slot
    /// count is sent in Tradition mode and is null otherwise, so a real count of 0 can be told from
    /// a mode that doesn't report it.
    /// </summary>
    public static void SendGameEnd(EndGameSource source, GameInfo info, int lastGenType)
    {
        if (GameMode.Instance.GetCurrentGameController() is not { } game)
            return;
        // The slot contents are joined with commas: 3, 7 and 12 become "3,7,12". An empty array is
        // sent as None, not as an empty string.
        var left = game.GetBlockSlotDataManager().GetSlotBlocks();
        GameAnalytics.SendEvent(
            new GameEnd
            {
                BlockIdLeft = left.Length > 0 ? string.Join(',', left) : None,
                BlockIdHolder = HolderPieceId(game),
                Source =
                    source == EndGameSource.Menu
                        ? GameEnd.SourceEnum.SourceRefreshBtn
                        : GameEnd.SourceEnum.SourceMainScr,
                Score = info.score,
                CostTime = Milliseconds(info.GameTime),
                GameId = GetGameId(),
                BestRecord = info.bestScore,
                EndType =
                    RoundInfo.RoundTypeOf(lastGenType) == RoundInfo.DIE_ROUND
                        ? GameEnd.EndTypeEnum.EndTypeDieMode
                        : GameEnd.EndTypeEnum.EndTypeCommon,
                LevelId = None,
                GrayBlockNum =
                    GameMode.Instance.CurGameMode == EGameMode.Tradition
                        ? info.GraySlotCountOnFail.ToString(CultureInfo.InvariantCulture)
                        : null,
            }
        );
    }

    /// <summary>
    /// The set number goes into the type, so set 2 is reported as "event_2". The game id comes from
    /// the caller, not from GetGameId, and the start type is always common.
    /// </summary>
    public static void SendActivitiesGameStart(
        string? levelId,
        string gameId,
        string activityId,
        int set,
        NewGameStart.SourceEnum source
    ) =>
        GameAnalytics.SendEvent(
            new NewGameStart
            {
                GameId = gameId,
                Source = source,
                StartType = NewGameStart.StartTypeEnum.StartTypeCommon,
                Type = $"event_{set}",
                LevelId = levelId ?? None,
                ActivityId = activityId,
            }
        );

    /// <param name="cost">The play time in seconds.</param>
    public static void SendActivitiesGameEnd(
        GameEnd.SourceEnum source,
        int score,
        int best,
        float cost,
        string gameId,
        string levelId
    ) =>
        GameAnalytics.SendEvent(
            new GameEnd
            {
                BlockIdLeft = None,
                BlockIdHolder = None,
                Source = source,
                Score = score,
                CostTime = Milliseconds(cost),
                GameId = gameId,
                BestRecord = best,
                EndType = GameEnd.EndTypeEnum.EndTypeCommon,
                LevelId = levelId,
            }
        );

    /// <summary>
    /// Round-end and game-end events share this, so the held piece has the same format in both.
    /// </summary>
    static string HolderPieceId(IGameController game) => FormatPieceId(game.GetBlockSlotDataManager().GetHolderBlock());
}
