/*
 * Takes notices about identities, statuses and user info; its methods have empty bodies.
 */
namespace Game.Online;

[Unbuilt]
public sealed class Auth2Manager : Manager<Auth2Manager>
{
    public void OnLUIDCreated(string luid) { }

    public void OnFireBaseInit() { }

    public void Notify400() { }

    public void Notify401() { }

    public void UpdateUserInfo(string? userName, string? avatar) { }
}
