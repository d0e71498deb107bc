namespace Game.Props.Markers;

/// <summary>A star marker as a node of its own, which breathes at rest, lights up when hit and fades when taken.</summary>
public sealed class StarItemUI : Image
{
    public StarItemUI()
        : base(Sprites.MarkStar)
    {
        Size = NaturalSize;
        BlocksPointer = false;
    }

    public void DoBreathAni()
    {
        Rest();
        this.ScaleTo(1.08f, .9f, Ease.InOutSine).Loop(-1, yoyo: true);
    }

    public void DoHitAnim()
    {
        Rest();
        this.ScaleTo(1.3f, .12f).Loop(2, yoyo: true);
    }

    public void DoDeathAnim()
    {
        Rest();
        this.ScaleTo(1.6f, .3f);
        this.FadeTo(0, .3f, Ease.InQuad);
    }

    void Rest()
    {
        App.Tweens.Kill(this);
        Scale = Vector2.One;
        Alpha = 1;
    }
}
