/*
 * Acts on the game being played, through the controller of the current mode. Running turns that
 * controller into the type a command needs or throws with a hint, while AddScore and TriggerCombo
 * do nothing without a score game. Records gives the score commands the data of the running
 * classic or hard game. Scores, slots and pieces are checked before they are written.
 */
using Game.Board.Pieces;
using Game.Debugging.Commands;
using Game.Modes;
using Game.Modes.Classic;
using Game.Modes.Puzzle;
using Game.Modes.ScoreGame;
using Game.Records;
using Game.Tutorials.Guides;
using static Game.Debugging.Cheats.CheatArguments;

namespace Game.Debugging.Cheats;

/// <summary>Commands for the running classic game, hard game or puzzle.</summary>
static class PlayCheats
{
    static IGameController? Controller =>
        GameMode.Instance.CurGameMode == EGameMode.None ? null : GameMode.Instance.GetCurrentGameController();

    /// <summary>
    /// Throws unless a score game is on, so the best scores can be set only during one.
    /// </summary>
    static GameDataHandler Records => Running<ScoreGameController>("a classic or hard game").GetGameDataHandler();

    [DebugConsoleCheatCommand("AddScore", "添加一定的分数")]
    static void AddScore(int num)
    {
        if (Controller is not ScoreGameController game)
            return;
        // Widened to long so that the sum cannot wrap: 2147483647 plus 1 is refused as 2147483648.
        // A negative num passes while the total stays at 0 or above, so a score of 50 takes -50
        // but not -60.
        CheckCount((long)Records.CurScore + num);
        game.CheatAddScore(num);
    }

    [DebugConsoleCheatCommand("TriggerCombo", "触发Combo(count) times次")]
    static void TriggerCombo(int count, int times) =>
        (Controller as ScoreGameController)?.CheatTriggerCombo(count, times);

    [DebugConsoleCheatCommand("GameFailed", "使当前游戏立即失败")]
    static void GameFailed() => Running<TraditionalGameController>("a classic game").ProcessFailure();

    [DebugConsoleCheatCommand("ClearEffect")]
    static void ClearEffect() => Running<IGameController>("a game").GetBoardPanel().ProcessClearBoardEffect(true);

    [DebugConsoleCheatCommand("SetSlots", "set slot id")]
    static void SetSlots(int index, int id)
    {
        var game = Running<IGameController>("a game");
        var tray = game.GetBlockSlotDataManager();
        CheckSlot(index, tray.Slots.Length);
        // The empty id is no piece, so it skips this check and can be used to clear a slot.
        if (id != BlockSlot.ID_EMPTY)
            CheckPiece(id);
        tray.UpdateSlot(index, id);
        // The block state depends on the slots, so it is refreshed after the write and before the
        // controller is told. A cast to the wrong type gives null, which skips that call.
        game.GetBlockStateHandler().UpdateBlockState(true);
        (game as ScoreGameController)?.DebugOnSlotDataUpdate(true);
        (game as PuzzleGameController)?.DebugOnSlotDataUpdate(true);
    }

    [DebugConsoleCheatCommand("SetBestScoreOfDay", "设置日最高分")]
    static void SetBestScoreOfDay(int value) => Records.BestScoreInfoOfDay = ScoredToday(value);

    [DebugConsoleCheatCommand("SetBestScoreOfWeek", "设置周最高分")]
    static void SetBestScoreOfWeek(int value) => Records.BestScoreInfoOfWeek = ScoredToday(value);

    [DebugConsoleCheatCommand("SetBestScoreOfMonth", "设置月最高分")]
    static void SetBestScoreOfMonth(int value) => Records.BestScoreInfoOfMonth = ScoredToday(value);

    [DebugConsoleCheatCommand("SetBestScoreOfYear", "设置年最高分")]
    static void SetBestScoreOfYear(int value) => Records.BestScoreInfoOfYear = ScoredToday(value);

    [DebugConsoleCheatCommand("SetBestScore", "设置总最高分")]
    static void SetBestScore(int value)
    {
        // The all-time best carries no date and does not pass through ScoredToday, so it needs its
        // own check.
        CheckCount(value);
        Records.BestScore = value;
    }

    [DebugConsoleCheatCommand("BieGuide", "测试残局引导")]
    static void BieGuide(int t)
    {
        // Called only for its exception: without a classic game, neither the progress is saved nor
        // the guide started.
        Running<TraditionalGameController>("a classic game");
        if (GuideConfig.GetData(t) == null)
            throw new ArgumentException($"The guide table has no row {t}.");
        var guide = new NewbieTutorialStage(t);
        guide.SaveProcess(t); // a guide that was played to its end would skip its rows
        guide.Start();
    }

    [DebugConsoleCheatCommand("ChessBoardTool", "棋盘工具")]
    static void ChessBoardTool(string girdData, string slotA, string slotB, string slotC, string holder) { }

    /// <summary>
    /// Pairs the score with today's date, without the time of day, from the app's clock. A negative
    /// score throws before the caller writes its record.
    /// </summary>
    static (int, DateTime) ScoredToday(int score)
    {
        CheckCount(score);
        return (score, App.Current.Clock.Now.Date);
    }

    /// <summary>
    /// A missing controller and one of another type both end as null here, so both give the same
    /// hint, such as "Start a game first."
    /// </summary>
    static T Running<T>(string what)
        where T : class => Controller as T ?? throw new InvalidOperationException($"Start {what} first.");
}
