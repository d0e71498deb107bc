namespace Game.Events.LevelPages.Garden;

/// <summary>
/// The plant in the pot, rooted at its origin. Phase 0 is the seed; each later phase is a crop that grows through its
/// stages and then stays in bloom. Its animator's clips are made from the pictures that its template names.
/// </summary>
public sealed class Flower : Node
{
    public const string SeedClip = "FlowerSeed";
    public const string ClickClip = "FlowerClick";
    public const string WateringClip = "FlowerWatering";

    const float PlantScale = 1.22f;
    const float GrowSeconds = 2.5f;
    const float ClearSeconds = .3f;

    public Sprite? Seed;

    /// <summary>The stages of each crop, in the order of the crop table.</summary>
    public Sprite?[][] Crops = [];

    readonly Node plant = new();
    readonly Particles sparkles = new(ParticlePresets.Sparkles, ParticlePresets.MaxSparkles);

    public Animator Animator { get; private set; } = null!;

    public static string IdleClip(int phase) => $"FlowerPhase{phase}_normal";

    public static string GrowClip(int phase) => $"FlowerPhase{phase}_grow";

    /// <summary>A seed that stands on its origin.</summary>
    public static Scenery SeedOf(Func<Sprite?> picture) => new(picture, scale: 1.5f) { Pivot = new(.5f, .1f) };

    /// <summary>The seed drops into the pot.</summary>
    public static Clip Sowing(Node seed) =>
        new(SeedClip, seconds: 1.2f)
        {
            { seed, Property.Alpha, new(0, 0), new(.25f, 1) },
            { seed, Property.Position, new(0, 0, 340), new(.5f, 0, 360, Ease.InQuad), new(1, 0, 0) },
            { seed, Property.Scale, new(.95f, 1), new(1.05f, 1.2f, .8f), new(1.2f, 1) },
        };

    protected override void OnWake()
    {
        Touchable = false;
        this.With(plant.With(Ambient.Sway(degrees: 2, seconds: 3)), sparkles);
        Node before = plant.Add(SeedOf(() => Seed));
        before.Alpha = 0;
        List<Clip> clips = [Sowing(before), Bounce(ClickClip, .4f), Bounce(WateringClip, 1)];
        foreach (var (i, crop) in Crops.Where(static crop => crop.Length > 0).Index())
        {
            var stages = Array.ConvertAll(crop, AddStage);
            clips.Add(Growing(phase: i + 1, before, stages));
            before = stages[^1];
            clips.Add(new(IdleClip(i + 1)) { { before, Property.Alpha, new(0, 1) } });
        }
        Animator = Add(new Animator([.. clips]));
    }

    Node AddStage(Sprite? picture) =>
        plant.Add(new Scenery(() => picture, scale: PlantScale) { Pivot = new(.5f, .02f), Alpha = 0 });

    /// <summary>What stood in the pot makes room, and each stage rises out of the one before.</summary>
    Clip Growing(int phase, Node before, Node[] stages)
    {
        var clip = new Clip(GrowClip(phase), seconds: GrowSeconds)
        {
            { before, Property.Alpha, new(0, 1), new(ClearSeconds, 0) },
        };
        var interval = (GrowSeconds - ClearSeconds) / stages.Length;
        foreach (var (i, stage) in stages.Index())
        {
            var start = ClearSeconds + i * interval;
            var end = start + interval;
            var isLast = stage == stages[^1];
            clip.Add(stage, Property.Scale, new(start, .6f, Ease.OutBack), new(start + Math.Min(.6f, interval), 1));
            Keyframe[] fadeOut = isLast ? [] : [new(end, 1), new(end + .15f, 0)];
            clip.Add(stage, Property.Alpha, [new(start, 0), new(start + .15f, 1), .. fadeOut]);
            clip.Add(start, () => sparkles.Burst(6 * (i + 1), new Rect(new(-180, 40), new(360, 160 * (i + 1)))));
        }
        return clip;
    }

    Clip Bounce(string name, float seconds) =>
        new(name)
        {
            {
                plant,
                Property.Scale,
                new(0, 1),
                new(seconds * .3f, 1.05f, .94f),
                new(seconds * .6f, .98f, 1.03f),
                new(seconds, 1)
            },
        };
}

/// <summary>Holds the pack's flower. Without one, its calls do nothing.</summary>
public sealed class FlowerWidgetNew : Node
{
    /// <summary>Where on the page the soil is.</summary>
    public static readonly Vector2 Root = Page.At(540, 982);

    const string ReactionTrack = "reaction";

    Flower? flower;

    public void Load(ActivitySwitch activity) => flower ??= activity.Create("Prefabs/Crop/Flower", this) as Flower;

    public void Apply() => flower?.Active = true;

    public void DisApply() => flower?.Active = false;

    public void StartIdleAnim(int phase) => Play(phase == 0 ? Flower.SeedClip : Flower.IdleClip(phase))?.Finish();

    public void StartGrowAnim(int phase) => Play(Flower.GrowClip(phase));

    public void StartSeedAnim() => Play(Flower.SeedClip);

    public void StartClickAnim() => Play(Flower.ClickClip, ReactionTrack);

    public void StartWaterAnim() => Play(Flower.WateringClip, ReactionTrack);

    Tween? Play(string clip, string track = "") =>
        flower?.Animator is { } animator && animator.Has(clip) ? animator.Play(clip, track: track) : null;
}
