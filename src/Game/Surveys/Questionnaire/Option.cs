namespace Game.Surveys.Questionnaire;

public enum OptionType
{
    Normal,
    Input,
}

/// <param name="label">The name of a term.</param>
/// <param name="action">"OnSubmit:To#4" leads to layer 4 when this option is chosen.</param>
public sealed class Option(int id, string label, string action = "", OptionType type = OptionType.Normal)
{
    bool selected;

    public int Id => id;
    public string Label => label;
    public string Action => action;
    public OptionType Type => type;
    public string UserInput { get; private set; } = "";

    /// <summary>An option with a text box counts as chosen only once something is written in it.</summary>
    public bool Selected => selected && (type != OptionType.Input || UserInput != "");

    public void SetSelectedState(bool isSelected) => selected = isSelected;

    public void SetUserInput(string text) => UserInput = text;
}
