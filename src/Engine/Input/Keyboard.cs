namespace Engine.Input;

public enum Key { Enter, Backspace, Delete, Left, Right, Home, End, Paste, Copy }

/// <summary>Something that is written into.</summary>
public interface IWriting
{
    void Write(string text);
    void Press(Key key);
    /// <summary>On the canvas, for the machine's own input aids.</summary>
    Rect Place { get; }
}

/// <summary>Keys go to the one element that is being written into; without one they go nowhere.</summary>
public sealed class Keyboard
{
    readonly Queue<(string text, Key key)> events = [];

    public IWriting? Focus { get; set; }
    /// <summary>The host's clipboard.</summary>
    public Func<string> ReadClipboard { get; set; } = static () => "";
    public Action<string> WriteClipboard { get; set; } = static _ => { };

    public void Type(string text) => events.Enqueue((text, default));
    public void Press(Key key) => events.Enqueue(("", key));

    internal void Deliver()
    {
        while (events.TryDequeue(out var e))
            if (e.text != "") Focus?.Write(e.text);
            else Focus?.Press(e.key);
    }
}
