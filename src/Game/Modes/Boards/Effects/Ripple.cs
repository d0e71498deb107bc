namespace Game.Modes.Boards.Effects;

/// <summary>One ripple, which widens, fades and then destroys itself.</summary>
sealed class Ripple(Vector2 center, float width) : Image(Sprites.Ripple)
{
    const float Seconds = .42f;

    protected override void OnWake()
    {
        Position = center;
        Size = new(width);
        BlocksPointer = false;
        this.ScaleTo(1.4f, Seconds, from: .5f);
        this.FadeTo(0, Seconds, from: 1).Then(Destroy);
    }
}
