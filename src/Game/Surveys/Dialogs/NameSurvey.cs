/*
 * Builds a dialog with one text field and a submit button, and wires them together. Text that
 * isn't blank enables the button; submitting or closing plays the out animation, and the dialog is
 * closed when that ends.
 */
using Game.Analytics;

namespace Game.Surveys.Dialogs;

public sealed class NameSurveyUI : Dialog
{
    const int MaxLength = 100;

    public readonly InputField Input = new(TextString.qut_input_opt, MaxLength, lines: 4);
    public readonly UIButton Submit = new(TextString.qut_submit_btn, ButtonStyle.Primary);

    public NameSurveyUI()
        : base(TextString.ui_name_survey_title, Sprites.PictureSurvey) => AddRows(Input, new ButtonRow(Submit));
}

/// <summary>Asks for one free text and sends it to analytics.</summary>
public sealed class NameSurveyLogic : BaseUI<NameSurveyUI>
{
    protected override void OnCreate()
    {
        UI.Close.actionClick = PlayOutAnimation;
        UI.Input.Text.Changed = OnValueChanged;
        UI.Submit.actionClick = OnSubmit;
        // No text has been typed yet, so this starts the button off disabled.
        OnValueChanged("");
    }

    void OnValueChanged(string text) => UI.Submit.Interactable = !string.IsNullOrWhiteSpace(text);

    void OnSubmit()
    {
        GameAnalytics.SendEvent("question_info", new() { ["text"] = UI.Input.Text.Value });
        PlayOutAnimation();
    }

    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);
}
