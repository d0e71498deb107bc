namespace Game.Online;

[Unbuilt]
public sealed class Auth2Manager : Manager<Auth2Manager>
{
    public void OnLUIDCreated(string luid) { }

    public void OnFireBaseInit() { }
}
