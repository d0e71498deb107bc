/*
 * Declares a manager whose methods have empty bodies, so calls change nothing.
 */
namespace Game.Platform;

[Unbuilt]
public sealed class GameNotification : Manager<GameNotification>
{
    public void Init() { }

    public void OnApplicationPause(bool pauseStatus, int bestScore) { }
}
