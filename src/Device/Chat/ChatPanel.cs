/*
 * Shows the earlier messages in a scrolling column and passes new text to the send function given
 * by the caller, which reports whether it was kept. Submit waits for that answer and then either
 * adds the text to the column or leaves it in the field with a failure message. Adding a message
 * clears a flag, and the next update that finds the column laid out scrolls to the end and sets it
 * again.
 */
using Device.Kit;
using Engine.Platform;

namespace Device.Chat;

/// <summary>The messages that have reached the server, and a field for the next. One that fails stays in the field.</summary>
public sealed class ChatPanel : SystemPanel
{
    const int MaxLength = 2000;
    const float Width = 920;
    const float HistoryHeight = 520;

    readonly Func<string, Task<bool>> send;
    readonly Column messages = new(gap: 16);
    readonly ScrollView history;
    /// <summary>
    /// Blocks a second submit while one is waiting for its answer, so that a double press does not
    /// send the text twice.
    /// </summary>
    bool sending;
    bool showsNewest;

    /// <param name="send">Tells whether the server has kept the message.</param>
    public ChatPanel(IEnumerable<string> earlier, Func<string, Task<bool>> send)
        : base(Theme.PageBottom)
    {
        this.send = send;
        var terms = App.Terms;
        // True only if neither a server nor a help domain is set; the hint under the title then
        // changes accordingly.
        var staysHere = App.Settings is { Server.Address: "", Keys.HelpDomain: "" };
        history = new(messages) { Anchor = Anchor.Fill };
        messages.Anchor = new(new(0, 1), new(1, 1));
        messages.Size = new(-2 * ScrollBar.Width, 0);
        var input = new InputField(terms["ui_feedback_text"], MaxLength, lines: 3);
        Input = input.Text;
        Status = new(" ");
        Send = new(terms["ui_feedback_button"], ButtonStyle.Primary, Submit) { Grows = true };
        Close = new(terms["ui_common_close"], ButtonStyle.Secondary, Destroy) { Grows = true };
        Add(
            new Panel(gap: Theme.GapLarge) { Size = new(Width, 0) }.With(
                new Label(terms["ui_setting_feedback"], Theme.TitleFont),
                new Label(terms[staysHere ? "ui_feedback_local" : "device_chat_hint"]) { Color = Theme.InkSoft },
                new Node { Size = new(Width - 2 * ScrollBar.Width, HistoryHeight) }.With(
                    history,
                    new ScrollBar(history, atLeft: terms.RightToLeft)
                    {
                        ThumbColor = Theme.Lake,
                        TrackColor = Theme.Bisque,
                    }
                ),
                input,
                Status,
                new Row(Theme.Gap) { Close, Send }
            )
        );
        foreach (var text in earlier)
            AddMessage(text);
    }

    public TextField Input { get; }
    public Label Status { get; }
    public GameButton Send { get; }
    public GameButton Close { get; }

    protected override void OnStart() => Input.BeginEdit();

    protected override void OnBack() => Destroy();

    // A new message has its height only after the frame's layout.
    protected override void OnUpdate()
    {
        // While the column has no height there is no end to jump to, so the flag stays clear and
        // the next frame tries again.
        if (showsNewest || messages.Rect.Size.Y == 0)
            return;
        // Arranged before the offset is read, so that MaxOffset takes the newest message into
        // account.
        messages.Arrange();
        history.JumpTo(history.MaxOffset);
        showsNewest = true;
    }

    async void Submit()
    {
        // Kept from before the wait, because the player can go on typing while the message is
        // under way.
        var written = Input.Value;
        if (sending || string.IsNullOrWhiteSpace(written))
            return;
        sending = true;
        Say("ui_feedback_success", Theme.InkSoft);
        var kept = await send(written.Trim());
        sending = false;
        // The panel can be closed during the wait. The message has had its answer by then, and
        // only the display is left alone.
        if (Destroyed)
            return;
        Input.BeginEdit();
        if (!kept)
        {
            Say("device_chat_failed", Theme.Coral);
            return;
        }
        Say("device_chat_sent", Theme.InkSoft);
        AddMessage(written.Trim());
        // Clears the field only if it is unchanged: if "hi" was sent and the field now holds "hi
        // there", the longer text stays.
        if (Input.Value == written)
            Input.Value = "";
    }

    void Say(string term, SKColor color)
    {
        Status.Value = App.Terms[term];
        Status.Color = color;
    }

    /// <summary>
    /// Serves both the earlier messages and the newly kept ones, so the panel also opens at its
    /// newest message.
    /// </summary>
    void AddMessage(string text)
    {
        messages.Add(
            new Bubble
            {
                new Label(text) { Align = TextAlign.Start, Rich = false },
            }
        );
        showsNewest = false;
    }

    sealed class Bubble() : Column(gap: 0, new(Theme.Gap))
    {
        protected override void Draw(Painter on, SKRect r) => on.Box(r, 36, Theme.Bisque);
    }
}
