/*
 * Offers a survey with a yes and a no button and passes the choice to the survey's controller.
 * Answer records the choice and starts the out animation; the controller hears of it when that has
 * ended, just before the dialog closes.
 */
using Game.Analytics.Senders;

namespace Game.Surveys.Dialogs;

public sealed class SurveyGuideUI : SurveyRewardDialog
{
    public readonly UIButton YesBtn = new(TextString.ui_common_yes, ButtonStyle.Primary);
    public readonly UIButton NoBtn = new(TextString.scr_notnow_button, ButtonStyle.Secondary);

    public SurveyGuideUI() => AddRows(new ButtonRow(NoBtn, YesBtn));
}

/// <summary>The invitation to a survey. It must be answered.</summary>
public sealed class SurveyGuideLogic : BaseUI<SurveyGuideUI>
{
    /// <summary>
    /// Holds the answer while the out animation runs, since OnOutAnimationFinished takes no
    /// argument.
    /// </summary>
    bool accepted;

    protected override void OnCreate()
    {
        UI.YesBtn.actionClick = () => Answer(yes: true);
        UI.NoBtn.actionClick = () => Answer(yes: false);
    }

    protected override void OnShow(bool reshow)
    {
        if (Arg is not SurveyGuideArgs args)
            return;
        UI.Fill(args.TitleStr, args.ContentStr, args.RewardCount);
        AnalyticsCommon.SendDlgShow("questionnaire_guide_dlg", UIActiveType.Auto, args.Source);
    }

    void Answer(bool yes)
    {
        accepted = yes;
        AnalyticsBtnClick.Click(yes ? "yes_btn" : "no_btn", "questionnaire_guide_dlg");
        PlayOutAnimation();
    }

    protected override void OnOutAnimationFinished()
    {
        (Arg as SurveyGuideArgs)?.Controller.OnCloseGuide(accepted);
        UIManager.Instance.Close(Type);
    }
}
