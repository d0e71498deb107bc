using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Modes.ScoreGame;

namespace Game.Modes;

public static class Restart
{
    /// <summary>Abandons the running hard or classic game and starts a new one.</summary>
    public static void CurrentGame(EGameMode mode)
    {
        ScoreGameController? game =
            mode == EGameMode.Hell ? HellManager.Instance.gameController : TraditionalManager.Instance.gameController;
        game?.Restart();
    }
}
