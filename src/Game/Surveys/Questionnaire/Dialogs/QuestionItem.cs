/*
 * Defines the views that a survey page is made of, one for each question. QuestionLogic creates an
 * item, calls Init, subscribes to AnswerEvent, asks IsCompleted whether the submit button may
 * show, and calls Clear before it destroys the view. InputQuestion stores its text in the layer
 * and then raises the event. ChoiceQuestion raises the event without an option, submits the layer
 * itself and moves on.
 */
namespace Game.Surveys.Questionnaire.Dialogs;

public interface IQuestionItem
{
    /// <summary>
    /// The option is null when a yes-or-no button was pressed.
    /// </summary>
    event Action<Question, Option?>? AnswerEvent;

    void Init(Question question, Layer layer);

    void Clear();

    void OnAnswerChanged(Question question, Option? option);

    bool IsCompleted();
}

/// <summary>The view of one question: its title, above what a subclass adds. It serves one question only.</summary>
public abstract class QuestionItem : Column, IQuestionItem
{
    readonly Label title = new("", Theme.RowFont) { Align = TextAlign.Start };

    protected QuestionItem()
        : base(Theme.GapSmall) => Add(title);

    public event Action<Question, Option?>? AnswerEvent;

    protected Question? Question { get; private set; }

    public virtual void Init(Question question, Layer layer)
    {
        Question = question;
        title.Value = Translate(question.Title);
    }

    /// <summary>
    /// Handlers made by Init keep their own reference to the question, so an edit that ended after
    /// this would still be stored but would reach no listener. IsCompleted returns true from here
    /// on.
    /// </summary>
    public void Clear()
    {
        AnswerEvent = null;
        Question = null;
    }

    public void OnAnswerChanged(Question question, Option? option) => AnswerEvent?.Invoke(question, option);

    public virtual bool IsCompleted() => true;

    protected static string Translate(string term) => LocalizationUtil.TranslationOrEmpty(term);
}

/// <summary>Two buttons, each of which answers and goes on. The dialog's own button stays hidden.</summary>
public sealed class ChoiceQuestion : QuestionItem
{
    public readonly UIButton Sure = new("", ButtonStyle.Primary);
    public readonly UIButton Reject = new("", ButtonStyle.Secondary);

    public override void Init(Question question, Layer layer)
    {
        base.Init(question, layer);
        // The cast needs a layer that LayerExt.YesOrNo has wrapped, and throws for any other.
        var yesOrNo = (YesOrNoLayer)layer;
        Sure.Caption = Translate(yesOrNo.YesLabel);
        Reject.Caption = Translate(yesOrNo.NoLabel);
        Sure.actionClick = () => Answer(yesOrNo.Yes);
        Reject.actionClick = () => Answer(yesOrNo.No);
        Add(new ButtonRow(Reject, Sure));

        void Answer(Func<SubmitResult> submit)
        {
            OnAnswerChanged(question, null);
            // With the action "OnSubmit:To#4" on the chosen option this opens layer 4; without an
            // action the id is Layer.None and the dialog closes.
            QuestionLogic.GoTo(submit().NextId);
        }
    }

    /// <summary>
    /// False while a question is shown, which keeps the dialog's submit button inactive.
    /// </summary>
    public override bool IsCompleted() => Question == null;
}

/// <summary>A text box, whose text counts once the editing has ended.</summary>
public sealed class InputQuestion : QuestionItem
{
    const int MaxLength = 60;

    public readonly InputField Input = new("", MaxLength);

    public override void Init(Question question, Layer layer)
    {
        base.Init(question, layer);
        var freeText = (QAALayer)layer;
        Add(Input);
        Input.Text.Value = freeText.UserInput;
        Input.Text.Placeholder = Translate(freeText.InputHint);
        Input.Text.EditEnded = text =>
        {
            if (string.IsNullOrWhiteSpace(text))
                return;
            freeText.Input(text.Trim());
            // Options[0] exists because LayerExt.QuestionAndAnswer accepts just a question with
            // exactly one option.
            OnAnswerChanged(question, question.Options[0]);
        };
    }

    /// <summary>
    /// Reads the box and not the model. An answer from an earlier visit counts too, since Init puts
    /// it into the box.
    /// </summary>
    public override bool IsCompleted() => Question is not { Required: true } || Input.Text.Value != "";
}
