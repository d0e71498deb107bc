namespace Engine.Drawing.Typography;

/// <summary>
/// A laid-out line in the node's local coordinates: its characters, its letters, and where its pen starts.
/// </summary>
readonly record struct LineBox(int Start, int End, int FirstLetter, int EndLetter, Vector2 Origin, float Height);
