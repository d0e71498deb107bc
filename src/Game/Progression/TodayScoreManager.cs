namespace Game.Progression;

[Unbuilt]
public sealed class TodayScoreManager : Manager<TodayScoreManager>;
