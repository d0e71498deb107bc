namespace Game.Surveys;

[Unbuilt]
public sealed class SurveyIcon : UIButton
{
    public SurveyController? controller { get; set; }

    public void PlayShowAni() => this.FadeTo(1, .5f, from: 0);
}
