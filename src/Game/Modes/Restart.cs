using Game.Board;

namespace Game.Modes;

[Unbuilt]
public static class Restart
{
    public static void CurrentGame(EGameMode mode) { }
}
