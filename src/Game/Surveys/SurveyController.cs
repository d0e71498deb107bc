namespace Game.Surveys;

[Unbuilt]
public sealed class SurveyController;
