using Game.Events.Play.Panels;

namespace Game.Events.Play.Results;

/// <summary>One collect target in a result dialog.</summary>
public sealed class TargetCard : Surface
{
    readonly TargetIcon icon = new(136, tickCorner: new(1, .94f));

    public TargetCard()
        : base(new(36, new SurfaceLayer(0, 0, Theme.Bisque)))
    {
        Size = new(232, 256);
        this.With(icon, Count);
    }

    public Label Count { get; } = new("", Theme.ButtonFont) { Position = new(0, -82), LeftToRight = true };

    /// <summary>A target of a clear level needs 0, and has no count.</summary>
    public void Show(Sprite sprite, int collected, int needed, bool levelWon)
    {
        icon.Show(sprite);
        icon.IsDone = levelWon || needed != 0 && collected >= needed;
        icon.Position = new(0, needed == 0 ? 0 : 28);
        Count.Active = needed != 0;
        Count.Value = $"{Math.Min(collected, needed)}/{needed}";
        Count.Color = icon.IsDone ? Theme.Leaf : Theme.Ink;
    }
}
