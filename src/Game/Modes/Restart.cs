using Game.Modes.Classic;

namespace Game.Modes;

public static class Restart
{
    /// <summary>Gives the game that runs in that mode up for a new one.</summary>
    public static void CurrentGame(EGameMode mode)
    {
        if (mode == EGameMode.Tradition)
            TraditionalManager.Instance.gameController?.Restart();
    }
}
