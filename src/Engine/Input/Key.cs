namespace Engine.Input;

/// <summary>The keys and shortcuts of text editing. Escape is <see cref="Pointer.BackKey"/>.</summary>
public enum Key
{
    Enter,
    Tab,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    SelectAll,
    Copy,
    Cut,
    Paste,
}
