namespace Game.Surveys;

[Unbuilt]
public sealed class SurveyManager : Manager<SurveyManager>;
