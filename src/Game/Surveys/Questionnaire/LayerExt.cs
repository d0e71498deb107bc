/*
 * Recognises two shapes of layer and wraps them in classes with direct access to their parts. Both
 * shapes need exactly one question, required and single-choice: two normal options make a
 * YesOrNoLayer, and one input option makes a QAALayer. A wrapper shares the Question objects and
 * becomes their parent, so callers should go on with the wrapper in place of the layer they passed
 * in.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game.Surveys.Questionnaire;

/// <summary>Recognises the layers that have a look of their own.</summary>
public static class LayerExt
{
    public static bool YesOrNo(this Layer layer, [NotNullWhen(true)] out YesOrNoLayer? yesOrNo)
    {
        var fits = OnlyChoiceOf(layer) is [{ Type: OptionType.Normal }, { Type: OptionType.Normal }];
        yesOrNo = fits ? new(layer) : null;
        return fits;
    }

    public static bool QuestionAndAnswer(this Layer layer, [NotNullWhen(true)] out QAALayer? freeText)
    {
        var fits = OnlyChoiceOf(layer) is [{ Type: OptionType.Input }];
        freeText = fits ? new(layer) : null;
        return fits;
    }

    /// <summary>
    /// Any other layer gives an empty array, which matches neither pattern.
    /// </summary>
    static Option[] OnlyChoiceOf(Layer layer) =>
        layer.Questions is [{ Type: QuestionType.Single, Required: true } question] ? question.Options : [];
}

/// <summary>One question with two answers, either of which submits the layer.</summary>
public sealed class YesOrNoLayer(Layer layer) : Layer(layer)
{
    Question Main => Questions[0];

    public string Title => Main.Title;
    public string YesLabel => Main.Options[0].Label;
    public string NoLabel => Main.Options[1].Label;

    public SubmitResult Yes() => Choose(Main.Options[0]);

    public SubmitResult No() => Choose(Main.Options[1]);

    SubmitResult Choose(Option option)
    {
        // Choosing one option clears the other and saves; Submit then finds the required answer
        // and saves again as finished.
        Main.SetSelected(option.Id, true);
        return Submit();
    }
}

/// <summary>One question that is answered in the player's own words.</summary>
public sealed class QAALayer : Layer
{
    /// <summary>
    /// Marks the single option in advance, so that the text alone decides whether it counts: ""
    /// leaves the question unanswered, "chess" answers it.
    /// </summary>
    public QAALayer(Layer layer)
        : base(layer) => Answer.SetSelectedState(true);

    Option Answer => Questions[0].Options[0];

    public string Title => Questions[0].Title;
    public string InputHint => Answer.Label;
    public string UserInput => Answer.UserInput;

    public void Input(string text) => Questions[0].Input(Answer.Id, text);
}
