namespace Game.Platform;

[Unbuilt]
public sealed class DeepLinkManager : Manager<DeepLinkManager>
{
    public void OnApplicationEnter() { }
}
