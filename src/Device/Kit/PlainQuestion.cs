/*
 * Puts a title, a text and two buttons on a card over a scrim. Both buttons and OnBack end in
 * Answer, which passes the choice on and removes the panel. Destroying the panel from outside
 * reports no answer.
 */
using Engine.Platform;

namespace Device.Kit;

/// <summary>A question of the system with two answers. It pauses the game; Escape declines.</summary>
public sealed class PlainQuestion : SystemPanel
{
    readonly Action<bool> answered;

    /// <param name="answered">Called before the game resumes.</param>
    public PlainQuestion(string title, string text, string decline, string accept, Action<bool> answered)
        : base(PlainLook.Scrim)
    {
        this.answered = answered;
        Accept = new(accept, () => Answer(true));
        Decline = new(decline, () => Answer(false), primary: false);
        Add(
            new PlainCard
            {
                new PlainText(title, PlainLook.TitleSize),
                new PlainText(text) { Color = PlainLook.FaintInk, Active = text != "" },
                Accept,
                Decline,
            }
        );
    }

    public PlainButton Accept { get; }
    public PlainButton Decline { get; }

    protected override void OnBack() => Answer(false);

    void Answer(bool accepted)
    {
        // Runs before Destroy, so a choice is stored by the time the game resumes; if it throws,
        // the panel stays.
        answered(accepted);
        Destroy();
    }
}
