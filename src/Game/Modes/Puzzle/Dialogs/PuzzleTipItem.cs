namespace Game.Modes.Puzzle.Dialogs;

/// <summary>A hint's bulb with its lit and its dark picture.</summary>
public sealed class PuzzleTipItem : Node
{
    public readonly Sprite activeSprite = Sprites.BulbOn;
    public readonly Sprite disableSprite = Sprites.BulbOff;
    public readonly Image content = new(Sprites.BulbOff) { Anchor = Anchor.Fill, Size = default };

    public PuzzleTipItem()
    {
        Size = activeSprite.Size;
        Add(content);
    }
}
