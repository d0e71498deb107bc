using Game.Debugging.Commands;
using Game.Modes;
using Game.Modes.Classic;
using Game.Modes.ScoreGame;

namespace Game.Debugging.Cheats;

/// <summary>Commands for the running classic or hard game.</summary>
[Unbuilt]
static class PlayCheats
{
    static IGameController? Controller => GameMode.Instance.GetCurrentGameController();

    [DebugConsoleCheatCommand("AddScore", "添加一定的分数")]
    static void AddScore(int num) => (Controller as ScoreGameController)?.CheatAddScore(num);

    [DebugConsoleCheatCommand("TriggerCombo", "触发Combo(count) times次")]
    static void TriggerCombo(int count, int times) =>
        (Controller as ScoreGameController)?.CheatTriggerCombo(count, times);

    [DebugConsoleCheatCommand("GameFailed", "使当前游戏立即失败")]
    static void GameFailed() => Running<TraditionalGameController>("a classic game").ProcessFailure();

    [DebugConsoleCheatCommand("ClearEffect")]
    static void ClearEffect() => Running<IGameController>("a game").GetBoardPanel().ProcessClearBoardEffect(true);

    static T Running<T>(string what)
        where T : class => Controller as T ?? throw new InvalidOperationException($"Start {what} first.");
}
