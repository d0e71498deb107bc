/*
 * Stacks shelf pictures in one node whose height grows with their number.
 */
namespace Game.Events.Collections;

/// <summary>Shelves one below the other, each with room for medals above it.</summary>
public sealed class ShelfView : Node
{
    public const float Width = 1000;
    const float RepeatHeight = 400;

    public void Repeat(int count)
    {
        DestroyChildren();
        Size = new(Width, count * RepeatHeight);
        // Counts from 1 because a shelf lies at the bottom of its 400 high strip: the first is at
        // -400, with its medals' room above it.
        for (var row = 1; row <= count; row++)
            Add(
                new Image(Sprites.Shelf)
                {
                    Anchor = Anchor.Top,
                    Pivot = new(.5f, 0),
                    Position = new(0, -row * RepeatHeight),
                    Size = Sprites.Shelf.Size,
                }
            );
    }
}
