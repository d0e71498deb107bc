/*
 * Checks how a mode's session, the game record and the round record behave when games and rounds
 * start, end and are saved. A session loads from its own stored text or, for the first mode that
 * asks, from the older game file, while ended games and rounds reach listeners and statistics. The
 * base class starts an empty game for each test, and an expected error has to be taken with
 * TakeErrors or the test fails when it is disposed.
 */
using Game.Analytics.Counters;
using Game.Modes;
using Game.Records;

namespace Tests.Records;

public sealed class SessionTests : RunningGame
{
    /// <summary>
    /// The flag is read after EndSession, so it tells what the next game will be. Reaching the
    /// limit exactly turns it on (0 gives true) and one second less does not (-1 gives false). The
    /// second game is longer still but turns it off, as the flag was already on.
    /// </summary>
    [Fact]
    public void After_a_long_game_comes_a_fast_one()
    {
        var session = new NormalGameSessionInfo();
        List<bool> fast = [];
        foreach (var seconds in new[] { 1, 100, -1, 0 })
        {
            session.StartSession();
            session.gameTime = ConstantsConfig.Instance.fast_mode + seconds;
            session.EndSession();
            fast.Add(session.isFastMode);
        }
        Assert.Equal([true, false, false, true], fast);
    }

    /// <summary>
    /// The older file holds a single session and spells some keys differently, such as GameTime.
    /// The first LoadData takes it, so the second mode must get a fresh session, with an id of 36
    /// characters, the length of a GUID's text.
    /// </summary>
    [Fact]
    public void The_session_of_old_goes_to_the_mode_that_is_entered_first()
    {
        File.WriteAllText(GameInfo.gamePath, """{"gameId":"old","GameTime":7.5,"IsFastMode":true,"lastGenType":2}""");
        var classic = new NormalGameSessionInfo();
        var hard = new HellGameSessionInfo();
        classic.LoadData();
        hard.LoadData();
        Assert.Equal(
            ("old", 7.5f, true, 2, "aha", true),
            (
                classic.gameId,
                classic.gameTime,
                classic.isFastMode,
                classic.lastGenType,
                classic.RoundType,
                classic.alive
            )
        );
        Assert.Equal(
            (36, 0f, false, 0, true),
            (hard.gameId.Length, hard.gameTime, hard.isFastMode, hard.lastGenType, hard.alive)
        );
    }

    [Fact]
    public void A_session_goes_on_after_a_restart_and_is_never_lost_to_one_that_was_not_loaded()
    {
        var session = new HellGameSessionInfo();
        session.LoadData();
        session.StartSession("game", 12.25f, 8, 3);
        session.SaveData();
        Assert.Equal(
            """{"gameId":"game","gameTime":12.25,"isFastMode":false,"lastGenType":8,"roundTime":3,"alive":true}""",
            App.Prefs.GetText("HellGameSessionInfoKey")
        );
        Assert.True(GameInfo.Instance.IsDirty); // it knows now that it has no session to give any more
        GameInfo.Instance.SaveGame();
        Restart();
        // This session never called LoadData, so its SaveData must leave the stored text alone.
        // Otherwise its empty values would replace the game that is loaded next.
        new HellGameSessionInfo().SaveData();
        session = new();
        session.LoadData();
        Assert.Equal(
            ("game", 12.25f, "aha_plus1_1", 3f),
            (session.gameId, session.gameTime, session.RoundType, session.roundTime)
        );
    }

    /// <summary>
    /// Of three EndGame calls only the middle one counts: the one before any start and the repeat
    /// reach neither the listener nor the statistics. The repeat does still set the score to 40.
    /// </summary>
    [Fact]
    public void A_game_ends_once()
    {
        var ended = new List<(int score, int best)>();
        PlayerLifeCycle.AddGameEndListener(game => ended.Add((game.score, game.bestScore)));
        var info = GameInfo.Instance;
        info.EndGame(5, 9, EndGameSource.Main);
        // The second start follows a game that was not ended, and it is counted all the same.
        for (var n = 1; n <= 2; n++)
        {
            info.StartGame(false, null);
            Assert.Equal((n, 0, 36), (info.NewGameCount, info.RoundCount, info.gameId.Length));
        }
        info.EndGame(30, 90, EndGameSource.Result);
        info.EndGame(40, 91, EndGameSource.Result);
        Assert.Equal([(30, 90)], ended);
        Assert.Single(TakeErrors()); // no mode is running here
        Assert.Equal(
            (40, -1, 1),
            (
                info.score,
                info.RoundCount,
                GameStatistics.Instance.Query(GameStatistics.Group.ALL_TIME, DataKind.GAME_TIMES_END)
            )
        );
    }

    /// <summary>
    /// Both limits are inclusive and a round can pass both: 19.9 seconds counts nowhere, 20 in the
    /// first counter, 40 in each.
    /// </summary>
    [Theory]
    [InlineData(19.9f, 8, 0, 0, 1)]
    [InlineData(20f, 1, 1, 0, 0)]
    [InlineData(40f, 2, 1, 1, 1)]
    public void Long_thought_is_counted_when_the_round_ends(float seconds, int genType, int over20, int over40, int aha)
    {
        var session = new NormalGameSessionInfo { roundTime = seconds, lastGenType = genType };
        var heard = 0f;
        // The value stays 0 unless the round is reported as failed, so the last assertion also
        // proves that listeners get the time before it is reset.
        PlayerLifeCycle.AddRoundEndListener(round => heard = round.IsFail ? round.RountTime : 0);
        RoundInfo.Instance.EndRound(nextRound: false, breakRecord: true, EGameMode.Tradition, session);
        Assert.Single(TakeErrors()); // no mode is running here
        int Count(DataKind kind) => GameStatistics.Instance.Query(GameStatistics.Group.DAY, kind);
        Assert.Equal(
            (over20, over40, aha),
            (Count(DataKind.DEEP_THINK_ROUND_20), Count(DataKind.DEEP_THINK_ROUND_40), Count(DataKind.AHAMODE_TIMES))
        );
        Assert.Equal((seconds, 0f, 0f), (heard, session.roundTime, RoundInfo.Instance.RountTime));
    }
}
