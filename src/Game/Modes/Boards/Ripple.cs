namespace Game.Modes.Boards;

/// <summary>Rings on the water where something has come down or gone. They run out and are no more.</summary>
sealed class Ripple(Vector2 middle, float width) : Image(Sprites.Ripple)
{
    const float Seconds = .42f;

    protected override void OnWake()
    {
        Position = middle;
        Size = new(width);
        BlocksPointer = false;
        this.ScaleTo(1.4f, Seconds, from: .5f);
        this.FadeTo(0, Seconds, from: 1).Then(Destroy);
    }
}
