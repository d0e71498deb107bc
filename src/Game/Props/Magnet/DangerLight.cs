namespace Game.Props.Magnet;

/// <summary>The glow that pulses behind the magnet button while a magnet might save the game.</summary>
sealed class DangerLight : Image
{
    Tween? pulse;

    public DangerLight()
        : base(Sprites.Glow)
    {
        Size = new(320);
        Tint = Theme.Honey;
        BlocksPointer = false;
        Active = false;
    }

    protected override void OnEnable() => pulse = this.FadeTo(1, .6f, Ease.InOutSine, from: .5f).Loop(-1, yoyo: true);

    protected override void OnDisable() => pulse?.Kill();
}
