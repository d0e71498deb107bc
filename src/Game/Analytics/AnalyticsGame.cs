/*
 * Takes reports of a started game, a finished round and a finished game; the bodies are empty, so
 * a call sends nothing.
 */
using Game.Board;
using Game.Board.Records;

namespace Game.Analytics;

[Unbuilt]
public static class AnalyticsGame
{
    public static void SendGameEnd(EndGameSource source, GameInfo info, int lastGenType) { }
    public static void SendRoundEnd(RoundInfo info, string roundType) { }
    public static void SendNewGameStart(StartGameSource source, EGameMode mode) { }
}
