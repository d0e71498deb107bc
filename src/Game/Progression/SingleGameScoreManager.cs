namespace Game.Progression;

[Unbuilt]
public sealed class SingleGameScoreManager : Manager<SingleGameScoreManager>;
