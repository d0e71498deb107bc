namespace Game.Modes.Boards.Clearing;

/// <summary>
/// The clear of one cell as a pooled node, for boards without a <see cref="ClearEffectImage"/>: a tile that glows,
/// shrinks and sparkles.
/// </summary>
public sealed class ClearEffectEntity : Node
{
    public static readonly Template Template = new(nameof(ClearEffectEntity), static () => new ClearEffectEntity());
    public static readonly SKColor Comb1Color = ClearEffectImage.SingClearColor;
    public static readonly SKColor Comb2Color = ClearEffectImage.Combo2ClearColor;
    public static readonly SKColor DefaultColor = SKColors.White;

    public readonly Image Effect3Bg = new(Sprites.TilePorcelain) { Anchor = Anchor.Fill, BlocksPointer = false };
    readonly Particles sparkles = new(ParticlePresets.Sparkles, ParticlePresets.MaxSparkles);

    ClearEffectEntity() => this.With(Effect3Bg, sparkles);

    /// <summary>The seconds until the node returns to its pool.</summary>
    public float playTime { get; set; } = .75f;

    public void Play(EffectType type, float cellSize)
    {
        Size = new(cellSize);
        Effect3Bg.Color = type switch
        {
            EffectType.Line1 => Comb1Color,
            EffectType.Line2 => Comb2Color,
            _ => DefaultColor,
        };
        sparkles.Burst(3);
        Effect3Bg.FadeTo(1, playTime * .4f, from: 0);
        Effect3Bg.ScaleTo(0, playTime, Ease.InSine, from: 1).Then(() => GameObjectPool.Instance.Despawn(this));
    }
}
