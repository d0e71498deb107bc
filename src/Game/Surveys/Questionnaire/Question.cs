namespace Game.Surveys.Questionnaire;

public enum QuestionType
{
    Single,
    Multiple,
}

/// <summary>A question of a layer. Every change of its answer saves the layer.</summary>
/// <param name="title">The name of a term.</param>
public sealed class Question(int id, string title, bool required, Option[] options, QuestionType type)
{
    public const int ERR_REQ = 1;

    Layer? parent;

    public int Id => id;
    public string Title => title;
    public bool Required => required;
    public Option[] Options => options;
    public QuestionType Type => type;

    public void SetParent(Layer layer) => parent = layer;

    /// <summary>The choice of a single-choice question can be replaced, but not taken back.</summary>
    public void SetSelected(int optionId, bool selected)
    {
        if (type == QuestionType.Multiple && Find(optionId) is { } toggled)
            toggled.SetSelectedState(selected);
        else if (type == QuestionType.Single && selected)
            Array.ForEach(options, option => option.SetSelectedState(option.Id == optionId));
        else
            return;
        parent?.SaveState();
    }

    public void Input(int optionId, string text)
    {
        if (Find(optionId) is not { } option)
            return;
        option.SetUserInput(text);
        parent?.SaveState();
    }

    /// <summary>Adds the actions of the chosen options. Returns false if a required answer is missing.</summary>
    public bool OnSubmit(List<string> actions, out int errorCode)
    {
        var chosen = Array.FindAll(options, static option => option.Selected);
        actions.AddRange(chosen.Select(static option => option.Action).Where(static action => action != ""));
        errorCode = required && chosen.Length == 0 ? ERR_REQ : 0;
        return errorCode == 0;
    }

    Option? Find(int optionId) => Array.Find(options, option => option.Id == optionId);
}
