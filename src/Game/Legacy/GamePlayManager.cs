namespace Game.Legacy;

[Unbuilt]
public sealed class GamePlayManager : Manager<GamePlayManager>
{
    public void Init() { }
}
