/*
 * Builds the controls for one survey question, either a list of options or a text field. The views
 * start from the player's QuestionRecord, so a page shown again has its earlier answers, and
 * report changes to the SurveyController by question and option id. They don't change the record
 * themselves: a choice page reads it again after each tap to mark what is selected.
 */
using Game.Surveys.Answers;
using Game.Surveys.Configuration;

namespace Game.Surveys.Dialogs;

/// <summary>A question's title, with an asterisk if it must be answered, above the means to answer it.</summary>
public abstract class SurveyQuestionView : Column
{
    protected const int MaxTextLength = 100;
    const string RequiredMark = "<color=#d50000> *</color>";

    protected SurveyQuestionView(QuestionConfig question)
        : base(Theme.GapSmall)
    {
        var title = SurveyText.Of(question.Title) + (question.IsForce ? RequiredMark : "");
        Title = Add(new Label(title, Theme.RowFont) { Align = TextAlign.Start });
    }

    public Label Title { get; }
}

/// <summary>A question with options, of which one or any number can be chosen.</summary>
public abstract class SurveyChoicePage : SurveyQuestionView
{
    readonly Dictionary<int, AnswerOption> options = [];
    readonly QuestionRecord record;

    protected SurveyChoicePage(
        QuestionConfig question,
        QuestionRecord record,
        SurveyController controller,
        string advice
    )
        : base(question)
    {
        this.record = record;
        var single = record.Type == EQuestionType.Single;
        Add(new Caption(advice) { Align = TextAlign.Start });
        // SurveyValidator rejects a choice question without options, so a checked survey has some
        // here.
        foreach (var option in question.Options!)
        {
            var view = options[option.Id] = Add(new AnswerOption(SurveyText.Of(option.Content), single));
            if (option.Kind() == EOptionType.Input)
            {
                var input = view.AddInput(TextString.qut_input_opt, MaxTextLength);
                // Set before Changed is attached, so restoring an earlier text isn't reported to
                // the controller as input.
                input.Value = record.Selects[option.Id].Input ?? "";
                input.Changed = text => controller.OnInput(question.Id, option.Id, text);
            }
            view.Toggled = () =>
            {
                controller.OnSelect(question.Id, option.Id);
                Refresh();
            };
        }
        Refresh();
    }

    /// <summary>
    /// Goes over all the options, not just the tapped one, as choosing one may change another, such
    /// as in a question with a single choice.
    /// </summary>
    void Refresh()
    {
        foreach (var (id, view) in options)
            view.Selected = record.Selects[id].IsSelected;
    }
}

public sealed class SurveySinglePage(QuestionConfig question, QuestionRecord record, SurveyController controller)
    : SurveyChoicePage(question, record, controller, TextString.ui_survey_choose_one);

public sealed class SurveyMultiplePage(QuestionConfig question, QuestionRecord record, SurveyController controller)
    : SurveyChoicePage(question, record, controller, TextString.ui_survey_choose_many);

/// <summary>A question that is answered in the player's own words.</summary>
public sealed class SurveyInputPage : SurveyQuestionView
{
    /// <summary>
    /// This view shows no options, so its text is reported under one fixed id.
    /// </summary>
    const int OnlyOptionId = 1;

    public readonly InputField Input = new(TextString.qut_input_opt, MaxTextLength, lines: 4);
    public readonly Caption TextCount = new("") { Align = TextAlign.End };

    public SurveyInputPage(QuestionConfig question, QuestionRecord record, SurveyController controller)
        : base(question)
    {
        this.With(Input, TextCount);
        Input.Text.Value = record.Input ?? "";
        Input.Text.Changed = text =>
        {
            ShowCount();
            controller.OnInput(question.Id, OnlyOptionId, text);
        };
        // The handler wasn't attached when the text was restored, so the count is first drawn
        // here: an empty answer shows 0/100.
        ShowCount();
    }

    void ShowCount() => TextCount.Value = $"{Input.Text.Value.Length}/{MaxTextLength}";
}
