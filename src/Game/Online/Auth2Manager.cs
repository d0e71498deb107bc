namespace Game.Online;

[Unbuilt]
public sealed class Auth2Manager : Manager<Auth2Manager>;
