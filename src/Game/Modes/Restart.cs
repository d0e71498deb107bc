using Game.Modes.Classic;

namespace Game.Modes;

public static class Restart
{
    /// <summary>Abandons the running game of that mode and starts a new one.</summary>
    public static void CurrentGame(EGameMode mode)
    {
        if (mode == EGameMode.Tradition)
            TraditionalManager.Instance.gameController?.Restart();
    }
}
