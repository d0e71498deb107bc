using Device.Kit;
using Engine.Platform;

namespace Device.Chat;

/// <summary>The messages that have reached the server, and a field for the next. One that fails stays in the field.</summary>
public sealed class ChatPanel : SystemPanel
{
    const int MaxLength = 2000;
    const float Width = 920;
    const float HistoryHeight = 520;
    const float Padding = 28;

    readonly Func<string, Task<bool>> send;
    readonly Column messages = new(gap: 16);
    readonly ScrollView history;
    bool sending;
    bool showsNewest;

    /// <param name="send">Tells whether the server has kept the message.</param>
    public ChatPanel(IEnumerable<string> earlier, Func<string, Task<bool>> send)
        : base(PlainLook.Ground)
    {
        this.send = send;
        var terms = App.Terms;
        history = new(messages) { Anchor = Anchor.Fill };
        messages.Anchor = new(new(0, 1), new(1, 1));
        messages.Size = new(-2 * ScrollBar.Width, 0);
        Input = new(PlainLook.BodySize, multiline: true)
        {
            Placeholder = terms["ui_feedback_text"],
            MaxLength = MaxLength,
            Color = PlainLook.Ink,
            PlaceholderColor = PlainLook.FaintInk,
            Anchor = Anchor.Fill,
            Size = default,
            Inset = Padding,
        };
        Status = new(" ", 34);
        Send = new(terms["ui_feedback_button"], Submit) { Grows = true };
        Close = new(terms["ui_common_close"], Destroy, primary: false) { Grows = true };
        Add(
            new PlainCard(Width)
            {
                new PlainText(terms["device_chat_title"], PlainLook.TitleSize),
                new PlainText(terms["device_chat_hint"], 34) { Color = PlainLook.FaintInk },
                new Node { Size = new(Width - 64, HistoryHeight) }.With(
                    history,
                    new ScrollBar(history, atLeft: terms.RightToLeft)
                ),
                new Box(PlainLook.Ground, PlainLook.Radius) { Size = new(Width - 112, 216) }.With(Input),
                Status,
                new Row(Padding) { Close, Send },
            }
        );
        foreach (var text in earlier)
            AddMessage(text);
    }

    public TextField Input { get; }
    public PlainText Status { get; }
    public PlainButton Send { get; }
    public PlainButton Close { get; }

    protected override void OnStart() => Input.BeginEdit();

    protected override void OnBack() => Destroy();

    // A new message has its height only after the frame's layout.
    protected override void OnUpdate()
    {
        if (showsNewest || messages.Rect.Size.Y == 0)
            return;
        messages.Arrange();
        history.JumpTo(history.MaxOffset);
        showsNewest = true;
    }

    async void Submit()
    {
        var written = Input.Value;
        if (sending || string.IsNullOrWhiteSpace(written))
            return;
        sending = true;
        Say("ui_feedback_success", PlainLook.FaintInk);
        var kept = await send(written.Trim());
        sending = false;
        if (Destroyed)
            return;
        Input.BeginEdit();
        if (!kept)
        {
            Say("device_chat_failed", PlainLook.Warning);
            return;
        }
        Say("device_chat_sent", PlainLook.FaintInk);
        AddMessage(written.Trim());
        if (Input.Value == written)
            Input.Value = "";
    }

    void Say(string term, SKColor color)
    {
        Status.Value = App.Terms[term];
        Status.Color = color;
    }

    void AddMessage(string text)
    {
        messages.Add(new Bubble { new PlainText(text) { Align = TextAlign.Start } });
        showsNewest = false;
    }

    sealed class Bubble() : Column(gap: 0, new(ChatPanel.Padding))
    {
        protected override void Draw(Painter on, SKRect r) => on.Box(r, PlainLook.Radius, PlainLook.Quiet);
    }
}
