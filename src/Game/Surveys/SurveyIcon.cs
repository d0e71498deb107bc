using Game.Analytics.Senders;

namespace Game.Surveys;

/// <summary>The home page's way back into a survey that is not finished.</summary>
public sealed class SurveyIcon : UIButton
{
    public SurveyIcon()
        : base(Sprites.IconSurvey) => actionClick = OnClickBtn;

    public SurveyController? Controller { get; set; }

    public void PlayShowAni() => this.FadeTo(1, .5f, from: 0);

    void OnClickBtn()
    {
        Controller?.OnClickSurveyIcon();
        AnalyticsBtnClick.Click("questionnaire_btn", "home_scr");
    }
}
