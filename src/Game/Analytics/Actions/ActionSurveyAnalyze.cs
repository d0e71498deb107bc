/*
 * Reports a survey's answers as one event, and its closing as a close-button click tagged with the
 * question, such as "q3".
 */
using Game.Analytics.Catalogue;
using Game.Analytics.Senders;

namespace Game.Analytics.Actions;

public sealed class ActionSurveyAnalyze : Analyze
{
    public void SendSubmit(Dictionary<string, object?> answers) => SendEvent("questionnaire_answer", answers);

    public void SendOnSurveyClose(int questionId) =>
        AnalyticsBtnClick.Click(BtnClick.BtnNameEnum.BtnNameCloseBtn, $"q{questionId}");
}
