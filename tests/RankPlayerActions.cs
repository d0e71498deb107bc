using Game.Home;
using Game.Modes.Results;
using Game.Online.Ranks.Dialogs;
using Game.Online.Ranks.Rows;
using Game.Online.Ranks.Strip;
using Vorlet;

namespace Tests;

/// <summary>What a player does with the leaderboard's screens.</summary>
static class RankPlayerActions
{
    /// <summary>Waits for a lost game's summary, and leaves the strip of rivals if that comes first.</summary>
    public static void PassRankStrip(this HeadlessGame game)
    {
        game.RunUntil(() => game.All<LeaderboardWidget>().Count + game.All<NewResultPerformanceUI>().Count > 0);
        if (game.All<LeaderboardWidget>() is not [var strip])
            return;
        game.Run(seconds: .3f);
        game.Tap(strip.Continue);
        game.RunUntil(() => strip.Destroyed);
    }

    public static void OpenLeaderboard(this HeadlessGame game)
    {
        game.Tap(game.One<HomePageUI>().Leaderboard);
        game.Run(seconds: 1);
    }

    public static void SubmitNickname(this HeadlessGame game, string name)
    {
        var dialog = game.One<LoginBoardUI>();
        game.Tap(dialog.Nickname);
        game.Type(name);
        game.Tap(dialog.Ok);
        game.Run(seconds: 1);
    }

    /// <summary>The rows that show, from top to bottom, as "place name score".</summary>
    public static string[] RankRows(this HeadlessGame game) =>
        [
            .. game.All<RankRow>()
                .OrderByDescending(row => row.WorldCenter.Y)
                .Select(row => $"{row.Place.Value} {row.PlayerName.Value} {row.Score.Value}".Trim()),
        ];
}
