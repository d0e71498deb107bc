/*
 * Lays out the feedback form: four topics, a contact, a detail text, pictures and a submit button
 * with a toast over it. FeedbackLogic reads the fields and handles the clicks. The submit button
 * is built from two looks, one ready and one grey, of which SetBtnEnable shows one, while the
 * button beneath takes the clicks in both cases.
 */
namespace Game.Surveys.Feedback;

public sealed class FeedbackDialog : Dialog
{
    const int MaxContactLength = 254;
    const int MaxDetailLength = 4000;

    /// <summary>
    /// The first text goes to the service as it stands, so it is not translated; the second is the
    /// caption.
    /// </summary>
    public readonly IssueToggle SuggestionToggle = new("Game suggestions", TextString.ui_feedback_type_suggestion);
    public readonly IssueToggle BugsToggle = new("Crash/Freeze/Bugs", TextString.ui_feedback_type_bug);
    public readonly IssueToggle AdsToggle = new("Too many ads", TextString.ui_feedback_type_ads);
    public readonly IssueToggle OtherToggle = new("Others", TextString.ui_feedback_type_other);
    public readonly InputField ContactField = new(TextString.ui_feedback_contact, MaxContactLength);
    public readonly InputField DetailField = new(TextString.ui_feedback_text, MaxDetailLength, lines: 5);
    public readonly ImageSelector FeedBackImageSelector = new();
    public readonly UIButton SubmitBtn = new UIButtonScale { Size = new(744, 128) };
    public readonly Node SubmitBtnEnablePart = SubmitLook(ready: true);
    public readonly Node SubmitBtnDisablePart = SubmitLook(ready: false);
    public readonly Toast Toast = new() { Anchor = Anchor.Top, Position = new(0, 120) };

    public FeedbackDialog()
        : base(TextString.ui_setting_feedback, Sprites.PictureLetter)
    {
        // This order sets the places in the grid and the order in which chosen topics are joined
        // for sending.
        Toggles = [SuggestionToggle, BugsToggle, AdsToggle, OtherToggle];
        AddRows(
            new Column(Theme.Gap)
            {
                new GridLayout(columns: 2, Theme.GapSmall) { CellHeight = 120 }.With([.. Toggles]),
                ContactField,
                DetailField,
                FeedBackImageSelector,
                new Label(TextString.ui_feedback_local, Theme.CaptionFont)
                {
                    Color = Theme.InkSoft,
                    Active = App.Settings.Server.Address == "",
                },
            },
            new Node { Size = SubmitBtn.Size }.With(SubmitBtn.With(SubmitBtnEnablePart, SubmitBtnDisablePart), Toast)
        );
    }

    public IReadOnlyList<IssueToggle> Toggles { get; }

    /// <summary>Changes only the look: a click on the grey button tells the player what is missing.</summary>
    public void SetBtnEnable(bool value)
    {
        SubmitBtnEnablePart.Active = value;
        SubmitBtnDisablePart.Active = !value;
    }

    /// <summary>
    /// A look fills the button and lets the pointer through, so the click reaches SubmitBtn even
    /// when the look is not interactable.
    /// </summary>
    static UIButton SubmitLook(bool ready) =>
        new(TextString.ui_feedback_button, ButtonStyle.Primary)
        {
            Anchor = Anchor.Fill,
            Size = default,
            BlocksPointer = false,
            Interactable = ready,
        };
}
