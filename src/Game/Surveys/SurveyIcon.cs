using Game.Shell.Widgets;

namespace Game.Surveys;

[Unbuilt]
public sealed class SurveyIcon : UIButton;
