namespace Game.Props;

[Unbuilt]
public sealed class PropManager : Manager<PropManager>
{
    public void SaveData() { }
}
