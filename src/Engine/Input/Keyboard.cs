namespace Engine.Input;

/// <summary>
/// Queues typed text and keys, and delivers them to <see cref="Focus"/> at the start of the next frame. Without a focus
/// they are dropped.
/// </summary>
public sealed class Keyboard
{
    readonly record struct Event(string Text, Key Key, bool Selects);

    readonly Queue<Event> events = [];

    public ITextInput? Focus { get; set; }

    /// <summary>Reads the system clipboard. The host sets this and <see cref="WriteClipboard"/>.</summary>
    public Func<string> ReadClipboard { get; set; } = static () => "";
    public Action<string> WriteClipboard { get; set; } = static _ => { };

    public void Type(string text) => events.Enqueue(new(text, default, false));

    public void Press(Key key, bool selects = false) => events.Enqueue(new("", key, selects));

    internal void Discard() => events.Clear();

    internal void Deliver()
    {
        while (events.TryDequeue(out var e))
            try
            {
                if (e.Text != "")
                    Focus?.Insert(e.Text);
                else
                    Focus?.Press(e.Key, e.Selects);
            }
            catch (Exception fault)
            {
                App.Current.Log.Error(fault);
            }
    }
}
