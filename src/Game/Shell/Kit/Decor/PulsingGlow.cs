namespace Game.Shell.Kit.Decor;

/// <summary>The glow behind something that the player can take now.</summary>
public sealed class PulsingGlow : Image
{
    public PulsingGlow(float size)
        : base(Sprites.Glow)
    {
        Size = new(size);
        BlocksPointer = false;
    }

    protected override void OnEnable() => this.FadeTo(.8f, .6f, Ease.InOutSine, from: .4f).Loop(-1, yoyo: true);

    protected override void OnDisable() => App.Tweens.Kill(this);
}
