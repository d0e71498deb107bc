namespace Game.Surveys;

[Unbuilt]
public sealed class QuestionManager : Manager<QuestionManager>;
