/*
 * Builds the toggles for a question with options and writes each tap or finished text back to the
 * Question. Init makes one AnswerOption per option, and their handlers change the model first and
 * then raise AnswerEvent, because the listener asks IsCompleted, which reads the model.
 * RadioQuestion reuses all of this and differs in AllowsOnlyOne.
 */
namespace Game.Surveys.Questionnaire.Dialogs;

/// <summary>A question with options, one below the other or two in a row.</summary>
public class CheckBoxQuestion(bool grid) : QuestionItem
{
    const int MaxInputLength = 55;

    readonly List<AnswerOption> toggles = [];

    public IReadOnlyList<AnswerOption> Toggles => toggles;

    protected virtual bool AllowsOnlyOne => false;

    public override void Init(Question question, Layer layer)
    {
        base.Init(question, layer);
        if (question.Required)
            Add(new Caption(TextString.ui_survey_required) { Align = TextAlign.Start });
        GridLayout? pair = null;
        foreach (var option in question.Options)
        {
            var toggle = CreateToggle(question, option);
            if (!grid || option.Type == OptionType.Input)
            {
                pair = null; // a text box needs the whole width
                Add(toggle);
                continue;
            }
            // Starts a new row when there is none or the last one is full. In a grid, the options
            // A, B, C, a text box and D give A and B in one row, C alone, the text box at full
            // width, and D in a new row.
            if (pair is not { Children.Count: 1 })
                pair = Add(new GridLayout(columns: 2, Theme.GapSmall));
            pair.Add(toggle);
        }
    }

    AnswerOption CreateToggle(Question question, Option option)
    {
        var toggle = new AnswerOption(Translate(option.Label), AllowsOnlyOne) { Selected = option.Selected };
        toggles.Add(toggle);
        toggle.Toggled = () =>
        {
            // Runs before SetSelected, so that a second tap on the chosen option leaves it chosen
            // in the view and in the model.
            if (AllowsOnlyOne)
                toggles.ForEach(other => other.Selected = other == toggle);
            question.SetSelected(option.Id, toggle.Selected);
            OnAnswerChanged(question, option);
        };
        if (option.Type != OptionType.Input)
            return toggle;
        var input = toggle.AddInput(Translate(option.Label), MaxInputLength);
        input.Value = option.UserInput;
        input.EditEnded = text =>
        {
            question.Input(option.Id, text.Trim());
            OnAnswerChanged(question, option);
        };
        return toggle;
    }

    /// <summary>A choice is expected even where the question is not required.</summary>
    public override bool IsCompleted() => Question?.Options.Any(static option => option.Selected) ?? true;
}

public sealed class RadioQuestion(bool grid) : CheckBoxQuestion(grid)
{
    protected override bool AllowsOnlyOne => true;
}
