/*
 * Runs one survey from invitation to submission. ShowGuide opens the invitation, and OnCloseGuide
 * leads on to the main dialog or to the home page icon. The dialog registers itself through
 * InitUI; after that its clicks change the answers or pageId, and the controller tells it what to
 * redraw. Answers are kept per page, so a page has to be entered through OnNextPage before its
 * record is read.
 */
using Game.Analytics;
using Game.Home;
using Game.Surveys.Answers;
using Game.Surveys.Configuration;
using Game.Surveys.Dialogs;
using static Game.Surveys.Configuration.SurveyConfigParser;

namespace Game.Surveys;

/// <summary>One run of a survey. It outlives the dialog, so the player can leave and go on later on the same page.</summary>
public sealed class SurveyController
{
    readonly SurveyConfig config;
    readonly SurveyConfigParser survey;
    readonly SurveyDataHandler answers;
    SurveyLogic? ui;
    int pageId = FirstPage;
    bool submitted;

    /// <param name="config">Must have passed the <see cref="SurveyValidator"/>. Its options are shuffled in place.</param>
    public SurveyController(SurveyConfig config, SurveyRecord record)
    {
        this.config = config;
        // Done once per run, so the options keep their order when the player turns back a page or
        // reopens the dialog.
        config.Question!.ForEach(ShuffleOptions);
        survey = new(config);
        answers = new(record);
        // The first page has NoPage as its predecessor, which is where OnClickPrevious stops.
        answers.OnNextPage(NoPage, FirstPage, Questions);
    }

    IReadOnlyList<QuestionConfig> Questions => survey.GetPage(pageId);
    PageRecord Page => answers.GetPageRecord(pageId);

    static void ShuffleOptions(QuestionConfig question)
    {
        if (question is not { Random: true, Options: { } options })
            return;
        // Fixed options keep their place and the rest fill the gaps. With A, B, C, D and C fixed,
        // a shuffle to D, A, B gives D, A, C, B. The queue holds one option for each gap, so it
        // cannot run empty.
        var shuffled = new Queue<OptionConfig>(options.FindAll(static option => !option.StayInRandom).Shuffle());
        question.Options = options.ConvertAll(option => option.StayInRandom ? option : shuffled.Dequeue());
    }

    public void ShowGuide(UISourceType source) =>
        Show(
            UIType.SurveyGuide,
            new SurveyGuideArgs(this, config.StartTitle, config.StartContent, config.RewardCount, source)
        );

    public void OnCloseGuide(bool accepted)
    {
        if (accepted)
            ShowSurveyMain();
        else
            ShowSurveyIcon(true);
    }

    public void OnClickSurveyIcon() => ShowSurveyMain();

    public void ShowSurveyIcon(bool isShow) =>
        (UIManager.Instance.GetBaseUI(UIType.HomePage) as HomePageLogic)?.ShowSurveyIcon(isShow, this);

    public void OnFinish() => ShowSurveyIcon(false);

    void ShowSurveyMain() => Show(UIType.SurveyMain, new SurveyMainArgs(this, config.MainTitle));

    void ShowComplete() =>
        Show(UIType.SurveyFinish, new SurveyFinishArgs(config.FinishTitle, config.FinishContent, config.RewardCount));

    static void Show(UIType dialog, object args) =>
        UIManager.Instance.Show(dialog, args, audioType: GameAudioType.AudioDlgShow);

    public void InitUI(SurveyLogic dialog)
    {
        ui = dialog;
        RefreshQuestionPage();
    }

    public void OnSelect(int questionId, int optionId)
    {
        answers.OnSelect(pageId, questionId, optionId);
        // Read back after storing, because the record knows whether this click left the option
        // selected or not.
        if (Page.QuestionRecords[questionId].Selects.TryGetValue(optionId, out var option))
            SetUserProperty(survey.GetQuestion(questionId), optionId, option.IsSelected);
        RefreshButtons();
    }

    public void OnInput(int questionId, int optionId, string text)
    {
        answers.OnInput(pageId, questionId, optionId, text);
        RefreshButtons();
    }

    static void SetUserProperty(QuestionConfig question, int optionId, bool selected)
    {
        var option = question.Options!.First(option => option.Id == optionId);
        // The option's own property name wins over the question's. Without a name or a value
        // nothing is sent, and deselecting sends an empty value.
        var name = string.IsNullOrEmpty(option.PropertyId) ? question.PropertyId : option.PropertyId;
        if (!string.IsNullOrEmpty(name) && !string.IsNullOrEmpty(option.PropertyValue))
            GameAnalytics.SetUserProperty(name, selected ? option.PropertyValue : "");
    }

    public bool CanClickNextBtn() =>
        Questions.All(question => !question.IsForce || Page.QuestionRecords[question.Id].IsAnswered);

    /// <summary>Only the page's last question decides where the survey goes on.</summary>
    public int GetNextPageId() => survey.PageOf(GetNextQuestionId(Questions[^1]));

    int GetNextQuestionId(QuestionConfig question)
    {
        // 0 stands for no choice, and as a NextId for no branch. If the chosen option has NextId 7
        // and the question 5, the result is 7; with no choice, or an option whose NextId is 0, it
        // is 5.
        var chosen = answers.GetSingleSelectId(pageId, question.Id);
        var branch = chosen == 0 ? 0 : question.Options!.First(option => option.Id == chosen).NextId;
        return branch != 0 ? branch : question.NextId;
    }

    public void OnClickNext()
    {
        var next = GetNextPageId();
        if (next == NoPage || !CanClickNextBtn())
            return;
        // The next page's record has to exist before pageId moves, since the refresh reads it
        // through Page.
        answers.OnNextPage(pageId, next, survey.GetPage(next));
        pageId = next;
        RefreshQuestionPage();
    }

    public void OnClickPrevious()
    {
        if (Page.PrevId == NoPage)
            return;
        pageId = Page.PrevId;
        RefreshQuestionPage();
    }

    public void OnClickSubmit()
    {
        if (submitted || !CanClickNextBtn())
            return;
        // Never reset, so a second click cannot send the report again during this run.
        submitted = true;
        new SurveyReporter(config, answers).SendAnalyze();
        ShowComplete();
    }

    void RefreshQuestionPage()
    {
        ui?.RefreshPage(Questions, Page);
        RefreshButtons();
        // The current page counts as one more than the completed ones. With 2 completed and a
        // target count of 3, the dialog gets 3 and 6; a missing target count adds nothing.
        var current = answers.GetCompletePageCount(pageId) + 1;
        ui?.RefreshProgress(current, current + (survey.GetTargetCount(pageId) ?? 0));
    }

    void RefreshButtons()
    {
        // Worked out again after each answer, because a choice on the last question can change the
        // branch and so whether this page is the last.
        ui?.RefreshPageState(isFirst: pageId == FirstPage, isLast: GetNextPageId() == NoPage);
        ui?.RefreshNextBtnState(CanClickNextBtn());
    }
}
