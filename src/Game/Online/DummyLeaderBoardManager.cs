namespace Game.Online;

[Unbuilt]
public sealed class DummyLeaderBoardManager : Manager<DummyLeaderBoardManager>;
