/*
 * Connects the survey dialog to its controller. OnShow takes the controller from the arguments and
 * hands itself over through InitUI; the public Refresh methods draw a page, its buttons and the
 * progress. Taps on the three page buttons go through Turn, which drops those that come too early,
 * while closing goes through Leave.
 */
using Game.Analytics.Actions;
using Game.Surveys.Answers;
using Game.Surveys.Configuration;

namespace Game.Surveys.Dialogs;

/// <summary>Shows the page that the survey's controller hands it, and reports the player's taps back.</summary>
public sealed class SurveyLogic : BaseUI<SurveyUI>
{
    /// <summary>For this long a new page ignores its buttons, or a double tap on Next would skip or submit it.</summary>
    const float TurnSeconds = .3f;

    SurveyController controller = null!;
    /// <summary>
    /// Names the page on show when Leave reports to analytics.
    /// </summary>
    int firstQuestionId;
    double shownAt;

    protected override void OnCreate()
    {
        // The lambdas read the controller at the click, because it is not set until OnShow.
        UI.PreviousBtn.actionClick = () => Turn(controller.OnClickPrevious);
        UI.NextBtn.actionClick = () => Turn(controller.OnClickNext);
        UI.SubmitBtn.actionClick = () => Turn(Submit);
        UI.Close.actionClick = Leave;
    }

    protected override void OnShow(bool reshow)
    {
        if (Arg is not SurveyMainArgs args)
        {
            // Without arguments there is no controller, so closing must bypass Leave, and the row
            // of page buttons is hidden.
            UI.Close.actionClick = PlayOutAnimation;
            UI.PreviousBtn.Parent!.Active = false;
            return;
        }
        controller = args.Controller;
        UI.Title.Value = SurveyText.Of(args.TitleStr);
        controller.InitUI(this);
    }

    public void RefreshPage(IReadOnlyList<QuestionConfig> questions, PageRecord page)
    {
        // A page needs at least one question, or this throws.
        firstQuestionId = questions[0].Id;
        shownAt = App.Clock.RealTime;
        UI.Questions.DestroyChildren();
        foreach (var question in questions)
            if (CreateView(question, page.QuestionRecords[question.Id]) is { } view)
                UI.Questions.Add(view);
        UI.Scroll.View.JumpTo(0);
        UI.Questions.FadeTo(1, TurnSeconds, from: 0);
    }

    /// <summary>
    /// A kind unknown to this version gives null, and RefreshPage leaves that question out.
    /// </summary>
    SurveyQuestionView? CreateView(QuestionConfig question, QuestionRecord record) =>
        question.Kind() switch
        {
            EQuestionType.Single => new SurveySinglePage(question, record, controller),
            EQuestionType.Multiple => new SurveyMultiplePage(question, record, controller),
            EQuestionType.Input => new SurveyInputPage(question, record, controller),
            _ => null,
        };

    public void RefreshPageState(bool isFirst, bool isLast)
    {
        UI.PreviousBtn.Active = !isFirst;
        UI.NextBtn.Active = !isLast;
        UI.SubmitBtn.Active = isLast;
    }

    public void RefreshNextBtnState(bool canGoOn) => UI.NextBtn.Interactable = UI.SubmitBtn.Interactable = canGoOn;

    public void RefreshProgress(int current, int total)
    {
        UI.ProgressText.Value = $"{current}/{total}";
        // The cast avoids integer division: 1 of 4 fills .25 of the bar instead of 0.
        UI.TweenFloat(UI.Progress.Value, (float)current / total, TurnSeconds, value => UI.Progress.Value = value);
    }

    void Turn(Action turn)
    {
        // A tap .2 seconds after the page appeared is dropped, and one at .3 counts.
        if (App.Clock.RealTime - shownAt >= TurnSeconds)
            turn();
    }

    void Submit()
    {
        controller.OnClickSubmit();
        PlayOutAnimation();
    }

    void Leave()
    {
        controller.ShowSurveyIcon(true);
        Analyze.Get<ActionSurveyAnalyze>().SendOnSurveyClose(firstQuestionId);
        PlayOutAnimation();
    }

    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);
}
