/*
 * Runs the survey dialog, which shows one layer at a time. Arg holds the id of the current layer,
 * and both OnShow and the SURVEY_REFRESH event lead to ShowQuestion, which discards the old items
 * and builds new ones. The submit button, or a ChoiceQuestion on its own, submits the layer and
 * passes the next id to GoTo. GoTo then raises the refresh event for that id, or closes the dialog
 * at Layer.None.
 */
namespace Game.Surveys.Questionnaire.Dialogs;

public sealed class QuestionUI : Dialog
{
    const float MaxHeight = 1100;

    public readonly Column Content = new(Theme.GapLarge, new(0, Theme.GapSmall));
    public readonly UIButton Submit = new(TextString.qut_submit_btn, ButtonStyle.Primary);

    public QuestionUI()
        : base(TextString.question_survey)
    {
        Close.Active = false;
        // The hidden button keeps its room, or the options would jump from under the pointer when it appears.
        AddRows(new ScrollArea(Content, MaxHeight), new Node { Size = Submit.Size }.With(Submit));
    }
}

/// <summary>Walks through the questionnaire from the layer whose id it is given. It is not in the table of screens.</summary>
public sealed class QuestionLogic : BaseUI<QuestionUI>
{
    const int LastGridQuestion = 3;

    readonly List<QuestionItem> items = [];
    Layer? layer;

    protected override void OnCreate() => UI.Submit.actionClick = Submit;

    protected override void AddEvents() => EventBus.Register(this, EventDef.SURVEY_REFRESH, OnQuestionFresh);

    protected override void RemoveEvents() => EventBus.Unregister(this);

    protected override void OnShow(bool reshow)
    {
        ShowQuestion();
        PlayInAnimation();
    }

    void OnQuestionFresh(object? layerId)
    {
        // Kept in Arg, so that showing the dialog again opens the current layer and not the first
        // one.
        Arg = layerId;
        ShowQuestion();
    }

    void ShowQuestion()
    {
        Clear();
        // Arg must hold a boxed int; null or another type throws here.
        layer = Survey.Instance().NewLayer((int)Arg!);
        // The wrapper becomes the parent of the questions, so it has to replace the plain layer
        // here: saving, submitting and the choice of views all go through it. At most one test
        // fits, as one wants two options and the other wants one.
        if (layer.YesOrNo(out var yesOrNo))
            layer = yesOrNo;
        else if (layer.QuestionAndAnswer(out var freeText))
            layer = freeText;
        foreach (var question in layer.Questions)
        {
            var item = UI.Content.Add(CreateItem(question));
            item.Init(question, layer);
            // Subscribed after Init, so that only later answers reach the handler.
            item.AnswerEvent += OnQuestionValueChanged;
            items.Add(item);
        }
        // Hides the button's room as well, whereas SetSubmitState hides just the button within it.
        UI.Submit.Parent!.Active = layer is not YesOrNoLayer;
        UI.Content.FindInParents<ScrollView>()!.JumpTo(0);
        SetSubmitState();
    }

    QuestionItem CreateItem(Question question)
    {
        // Questions 1 to 3 put their options two in a row; from 4 on they stand one below the
        // other.
        var grid = question.Id is >= 1 and <= LastGridQuestion;
        // The layer is tested before the question type, because the questions of both wrapped
        // layers are single-choice too and would otherwise become radio buttons.
        return layer switch
        {
            YesOrNoLayer => new ChoiceQuestion(),
            QAALayer => new InputQuestion(),
            _ when question.Type == QuestionType.Single => new RadioQuestion(grid),
            _ => new CheckBoxQuestion(grid),
        };
    }

    void Clear()
    {
        // The items drop their listeners and questions before their views are destroyed.
        foreach (var item in items)
            item.Clear();
        items.Clear();
        UI.Content.DestroyChildren();
    }

    void OnQuestionValueChanged(Question question, Option? option)
    {
        // An answer without an option comes from a yes-or-no page, which submits itself and has no
        // button to update.
        if (option != null)
            SetSubmitState();
    }

    /// <summary>
    /// A layer without questions counts as complete, since the test holds for an empty list.
    /// </summary>
    void SetSubmitState() => UI.Submit.Active = items.TrueForAll(static item => item.IsCompleted());

    void Submit()
    {
        // If a required answer is missing, the page stays as it is.
        if (layer?.Submit() is { Success: true } result)
            GoTo(result.NextId);
    }

    internal static void GoTo(int layerId)
    {
        if (layerId == Layer.None)
            Close();
        else
            EventBus.Call(EventDef.SURVEY_REFRESH, layerId);
    }

    public static void Close() => UIManager.Instance.Close(UIType.QuestionUI);

    /// <summary>The chosen options as a text, such as "1/3/Other_chess".</summary>
    public static string GetAnswer(Question question) =>
        string.Join(
            '/',
            question
                .Options.Where(static option => option.Selected)
                .Select(static option => option.Type == OptionType.Input ? "Other_" + option.UserInput : $"{option.Id}")
        );
}
