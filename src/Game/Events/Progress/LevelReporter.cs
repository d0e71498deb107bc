/*
 * Turns the saved state of an attempt into analytics events for its start, cleared lines, end of
 * round and end of game. It keeps no state, so callers pass the game data at the moment to be
 * reported.
 */
using Game.Analytics.Actions;
using Game.Analytics.Catalogue;
using Game.Analytics.Senders;
using Game.BrickBoard.Saves;
using Game.Modes.Classic;

namespace Game.Events.Progress;

/// <summary>Tells analytics how an attempt at a level goes.</summary>
static class LevelReporter
{
    public static void Started(ActivityStorage progress, ActivityLevelConfig level, NewGameStart.SourceEnum source) =>
        AnalyticsGame.SendActivitiesGameStart(
            $"{level.id}",
            progress.GameData.Id,
            $"{progress.ActivityId}",
            progress.SetId,
            source
        );

    public static void Cleared(ActivityGameData game, int lines) =>
        AnalyticsRowCrush.SendActivityEvent(lines, game.Id, game.RoundData.GetTypeStr());

    public static void RoundEnded(ActivityGameData game)
    {
        // At least 1, so a round without any cells gives 0 instead of dividing by zero; 30 filled
        // and 10 blank give 0.75.
        var cells = Math.Max(1, game.FillCount + game.BlankCount);
        Analyze.Get<AnalyticsForActivities>().SendRoundEnd(game.Score, game, (float)game.FillCount / cells);
    }

    public static void Ended(ActivityGameData game, ActivityLevelConfig level, GameEnd.SourceEnum source)
    {
        // Ending a game reports its last round too, so a caller needs no separate RoundEnded.
        RoundEnded(game);
        var best = TraditionalManager.Exists ? TraditionalManager.Instance.GetBestScore() : 0;
        AnalyticsGame.SendActivitiesGameEnd(source, game.Score, best, game.UsingTime, game.Id, $"{level.id}");
    }
}
