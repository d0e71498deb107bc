namespace Engine.Input;

/// <summary>An element that accepts typed text.</summary>
public interface ITextInput
{
    void Insert(string text);

    /// <summary>
    /// Handles a key. With <paramref name="selects"/> (Shift), moving the caret extends the selection.
    /// </summary>
    void Press(Key key, bool selects);

    /// <summary>The element's rectangle on the canvas, which the system places its IME window next to.</summary>
    Rect WorldBounds { get; }
}
