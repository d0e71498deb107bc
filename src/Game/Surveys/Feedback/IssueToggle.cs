/*
 * Makes a button that keeps an on or off state and shows it through its plate colour and check
 * box. A click flips the state, and FeedbackLogic listens through Changed and reads IsOn and
 * IssueType.
 */
namespace Game.Surveys.Feedback;

/// <summary>A topic of the feedback form, with a check box.</summary>
public sealed class IssueToggle : UIButtonScale
{
    const float Radius = 36;

    readonly Box plate = new(Theme.Bisque, Radius) { Anchor = Anchor.Fill };
    readonly Image checkBox = new(Sprites.CheckboxOff) { Size = new(64) };

    /// <param name="issueType">The topic as the feedback service knows it.</param>
    public IssueToggle(string issueType, string caption)
    {
        IssueType = issueType;
        var label = new Label(caption, Theme.CaptionFont)
        {
            Grows = true,
            Align = TextAlign.Start,
            MinFontSize = Theme.MinFont,
        };
        // Added first, so it lies behind the row.
        Add(plate);
        Add(new Row(Theme.GapSmall) { Anchor = Anchor.FillWidth, Size = new(-40, 0) }).With(checkBox, label);
        actionClick = Toggle;
    }

    public string IssueType { get; }
    public bool IsOn { get; private set; }
    public Action? Changed { get; set; }

    void Toggle()
    {
        IsOn = !IsOn;
        plate.Color = IsOn ? Theme.HoneyPale : Theme.Bisque;
        checkBox.Sprite = IsOn ? Sprites.CheckboxOn : Sprites.CheckboxOff;
        // Called last, so listeners read the new state.
        Changed?.Invoke();
    }
}
