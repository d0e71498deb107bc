/*
 * Shows the invitation, the questions and the thanks of the server's survey as screens, and the
 * older questionnaire with its gift as pages. The screens read the survey.json embedded in the
 * server's assembly, so no server has to run. The older pages install SampleQuestionnaire in the
 * running app and then show its screen with one layer.
 */
using Game.Surveys;
using Game.Surveys.Dialogs;
using Game.Surveys.Questionnaire.Dialogs;

namespace Dev.Gallery.Online;

/// <summary>The survey that the server hands out, page by page, and the older questionnaire.</summary>
sealed class SurveySection : IGallerySection
{
    /// <summary>
    /// Three samples open the same screen, so two have names of their own. Pictures are saved by
    /// name, and equal names would overwrite each other.
    /// </summary>
    public IEnumerable<ScreenSample> Screens =>
        [
            new(UIType.SurveyGuide, Invitation),
            new(UIType.SurveyMain, static () => Page()),
            new(UIType.SurveyMain, static () => Page(1, 1)) { Name = "SurveyMain-long" },
            new(UIType.SurveyMain, static () => Page(1, 2)) { Name = "SurveyMain-branch" },
            new(UIType.SurveyFinish, Thanks),
        ];

    public IEnumerable<GalleryPage> Pages =>
        [
            new("survey-older-options", static () => Questionnaire(SampleQuestionnaire.AboutYou), "en", "de", "ar"),
            new("survey-older-yes-or-no", static () => Questionnaire(SampleQuestionnaire.MayWeWrite), "en"),
            new("survey-older-text", static () => Questionnaire(SampleQuestionnaire.Address), "en"),
            new("survey-older-gift", Gift, "en"),
        ];

    /// <summary>
    /// Parses the survey anew on each call, so no two samples share a config object. If the
    /// resource is missing, the StreamReader constructor throws.
    /// </summary>
    static SurveyConfig Authored() =>
        Json.Read<SurveyConfig>(
            new StreamReader(
                typeof(Server.ServerOptions).Assembly.GetManifestResourceStream("survey.json")!
            ).ReadToEnd()
        )!;

    static object Invitation()
    {
        var survey = Authored();
        return new SurveyGuideArgs(new(survey, new()), survey.StartTitle, survey.StartContent, survey.RewardCount, 0);
    }

    static object Thanks()
    {
        var survey = Authored();
        return new SurveyFinishArgs(survey.FinishTitle, survey.FinishContent, survey.RewardCount);
    }

    /// <summary>The first page, or the one to which an answer on it leads.</summary>
    static SurveyMainArgs Page(int question = 0, int option = 0)
    {
        // Question 0 means that nothing is answered and the first page stays. Page(1, 2) picks
        // option 2 of question 1 and goes on, so the screen opens on the page behind that answer.
        var survey = Authored();
        var run = new SurveyController(survey, new());
        if (question != 0)
        {
            // The answer has to be given before the step to the next page, because it decides
            // which page that is.
            run.OnSelect(question, option);
            run.OnClickNext();
        }
        return new(run, survey.MainTitle);
    }

    static Node Questionnaire(int layer) =>
        GalleryPage
            .Layout()
            .With(
                new RunOnStart(() =>
                {
                    // Install comes first, since it registers the screen that Show opens.
                    SampleQuestionnaire.Install();
                    UIManager.Instance.Show(UIType.QuestionUI, layer);
                })
            );

    static Node Gift()
    {
        var gift = new QuestionGiftUI();
        gift.SetRewardNum(3);
        return GalleryPage.Layout().With(gift);
    }
}
