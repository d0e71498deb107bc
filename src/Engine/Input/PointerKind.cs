namespace Engine.Input;

/// <summary>A finger hides what it touches; a mouse does not, and it hovers.</summary>
public enum PointerKind
{
    Touch,
    Mouse,
}
