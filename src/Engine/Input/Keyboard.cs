namespace Engine.Input;

/// <summary>
/// Queues typed text and keys, and delivers them to <see cref="Focus"/> at the start of the next frame. Without a focus
/// they are dropped.
/// </summary>
public sealed class Keyboard
{
    readonly record struct Event(string Text, Key Key, bool Selects);

    readonly Queue<Event> events = [];
    readonly Queue<(int Code, bool Down)> strokes = [];
    readonly HashSet<int> held = [];
    readonly HashSet<int> released = [];

    public ITextInput? Focus { get; set; }
    public bool AnyKeyHeld => held.Count > 0;
    public bool AnyKeyWentDown { get; private set; }

    /// <summary>The text typed in this frame.</summary>
    public string Typed { get; private set; } = "";

    /// <summary>Reads the system clipboard. The host sets this and <see cref="WriteClipboard"/>.</summary>
    public Func<string> ReadClipboard { get; set; } = static () => "";
    public Action<string> WriteClipboard { get; set; } = static _ => { };

    public void Type(string text) => events.Enqueue(new(text, default, false));

    public void Press(Key key, bool selects = false) => events.Enqueue(new("", key, selects));

    /// <summary>Reports any key, with or without a focus. The code of a printable key is its character.</summary>
    public void SetKey(int code, bool down) => strokes.Enqueue((code, down));

    /// <summary>Whether the key was released in this frame.</summary>
    public bool WentUp(int code) => released.Contains(code);

    internal void Discard()
    {
        events.Clear();
        strokes.Clear();
        held.Clear();
    }

    internal void Deliver()
    {
        TrackKeys();
        Typed = "";
        while (events.TryDequeue(out var e))
            try
            {
                Typed += e.Text;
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

    void TrackKeys()
    {
        released.Clear();
        AnyKeyWentDown = false;
        while (strokes.TryDequeue(out var stroke))
            if (stroke.Down)
                AnyKeyWentDown |= held.Add(stroke.Code);
            else if (held.Remove(stroke.Code))
                released.Add(stroke.Code);
    }
}
