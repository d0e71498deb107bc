namespace Engine.Input;

public enum Key
{
    Enter,
    Backspace,
    Delete,
    Left,
    Right,
    Home,
    End,
    SelectAll,
    Copy,
    Cut,
    Paste,
}

/// <summary>Something that is written into.</summary>
public interface ITextInput
{
    void Insert(string text);

    /// <summary>A move may take the selection along.</summary>
    void Press(Key key, bool selects);

    /// <summary>On the canvas, for the machine's own input aids.</summary>
    Rect WorldBounds { get; }
}

/// <summary>Keys go to the one element that is being written into; without one they go nowhere.</summary>
public sealed class Keyboard
{
    readonly record struct Event(string Text, Key Key, bool Selects);

    readonly Queue<Event> events = [];

    public ITextInput? Focus { get; set; }

    /// <summary>The host's clipboard.</summary>
    public Func<string> ReadClipboard { get; set; } = static () => "";
    public Action<string> WriteClipboard { get; set; } = static _ => { };

    public void Type(string text) => events.Enqueue(new(text, default, false));

    public void Press(Key key, bool selects = false) => events.Enqueue(new("", key, selects));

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
