namespace Game.Events.LevelPages.Climb;

/// <summary>The scrolling mountain: groups of levels from the bottom up, the summit, and the bee at the next level.</summary>
public sealed class ClimbPath : ScrollView
{
    const float ViewHeight = 1550;
    const float RestingSoftness = 72;
    const float SoftnessBySpeed = 10_000 / 60f;

    /// <summary>The height of the first level above the lower edge.</summary>
    const float Ground = 560;
    const int LevelsPerStarEffect = 12;

    static readonly ParticleSettings stars = ParticlePresets.Sparkles with
    {
        Life = (1.2f, 2),
        Width = (14, 30),
        Speed = (6, 24),
        Drag = 0,
    };

    public readonly List<LevelItemGroup> Groups = [];

    readonly Node mountain = new() { Anchor = Anchor.Bottom, Position = new(0, Ground) };
    readonly Node beeCarrier = new() { Active = false, Touchable = false };
    readonly SkeletonView bee = new(Skeletons.Bee) { Scale = new(.6f) };
    readonly Mask mask;

    public ClimbPath()
        : base(new Node())
    {
        Anchor = Anchor.FillWidth;
        Size = new(0, ViewHeight);
        mask = Get<Mask>()!;
        mask.Softness = new(0, RestingSoftness);
        Content.With(mountain, beeCarrier.With(bee));
    }

    public LevelItemGroup GroupOf(int levelIndex) =>
        Groups[Math.Min(levelIndex / LevelItemGroup.LevelCount, Groups.Count - 1)];

    public LevelItem ItemOf(int levelIndex) => GroupOf(levelIndex).LevelItems[levelIndex % LevelItemGroup.LevelCount];

    /// <summary>Higher things are added first, so that lower ones stand in front of them.</summary>
    public void Build(ClimbArt art, OrrivaneLevelSprites sprites, int activityId, int levelCount)
    {
        var rows = (levelCount + LevelItemGroup.LevelCount - 1) / LevelItemGroup.LevelCount;
        var top = rows * LevelItemGroup.Height;
        Content.Size = new(Stage.CanvasSize.X, ViewHeight + top - LevelItemGroup.Height);
        mountain.Add(new Scenery(() => art.Summit, new(-60, top + 6)));
        foreach (var step in (Vector2[])[new(-78, -205), new(-56, -150), new(-58, -97)])
            mountain.Add(new Scenery(static () => Sprites.Step, step + new Vector2(0, top)));
        for (var row = rows - 1; row >= 0; row--)
        {
            var group = new LevelItemGroup(art, sprites, activityId, row, rows);
            group.Position = new(0, row * LevelItemGroup.Height);
            Groups.Insert(0, mountain.Add(group));
        }
        GenerateStartEffect(levelCount, mountain);
    }

    /// <summary>Stars twinkle on both sides of the path; a pair of effects spans four groups.</summary>
    static void GenerateStartEffect(int levelCount, Node parent)
    {
        const float Span = 4 * LevelItemGroup.Height;
        for (var i = 0; i < levelCount / LevelsPerStarEffect; i++)
            parent.Add(
                new Particles(stars, capacity: 8)
                {
                    Position = new(i % 2 == 0 ? -440 : 440, (i / 2 + .5f) * Span),
                    Size = new(160, Span),
                    Rate = 3,
                }
            );
    }

    public void ScrollTo(int group) => JumpTo(MaxOffset - group * LevelItemGroup.Height);

    public void HideBee() => beeCarrier.Active = false;

    /// <summary>The bee hovers over a level and looks along the path.</summary>
    public void PlaceBee(int levelIndex)
    {
        App.Tweens.Kill(beeCarrier);
        beeCarrier.Active = true;
        beeCarrier.WorldPosition = ItemOf(levelIndex).Perch;
        beeCarrier.Scale = new(levelIndex % LevelItemGroup.LevelCount < 3 ? 1 : -1, 1);
        bee.Animator.Play("bee_move");
        bee.Animator.Play("flap", track: "wings");
        bee.Animator.Play("blink", track: "eyes");
    }

    /// <summary>The bee comes over from the level before.</summary>
    public void FlyBeeTo(int levelIndex)
    {
        PlaceBee(levelIndex);
        var perch = beeCarrier.Position;
        beeCarrier.WorldPosition = ItemOf(levelIndex - 1).Perch;
        beeCarrier.JumpTo(perch, height: 70, seconds: .8f, Ease.InOutSine);
        bee.FadeTo(1, .2f, from: 0);
    }

    // The faster the path scrolls, the softer its edges.
    protected override void OnUpdate()
    {
        var lengthsPerSecond = MaxOffset > 0 ? Speed / MaxOffset : 0;
        mask.Softness = new(0, RestingSoftness + MathF.Truncate(lengthsPerSecond * SoftnessBySpeed));
    }
}
