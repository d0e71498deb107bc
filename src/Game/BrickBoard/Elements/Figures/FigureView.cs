namespace Game.BrickBoard.Elements.Figures;

/// <summary>The skeleton of a <see cref="Figure"/>. It plays clips by name, and makes each when it is first needed.</summary>
public sealed class FigureView : Node
{
    const float BreathSeconds = 3;
    const float BreathDepth = .03f;
    const float FadeSeconds = .1f;
    const float TurnSeconds = .3f;

    readonly Figure figure;
    readonly int fullHp;
    readonly Dictionary<Part, Node> bones = [];
    readonly Dictionary<Part, Vector2> restPose = [];
    readonly Dictionary<string, Clip> clips = [];
    readonly Animator animator = new();
    readonly Node chest = new();
    readonly Node heading = new();
    Text? hpNumber;
    Tween? playing;
    Tween? breathing;

    public FigureView(string elementName, Figure figure, int fullHp)
    {
        ElementName = elementName;
        this.figure = figure;
        this.fullHp = fullHp;
        var ground = new Image(figure.Plate) { Size = figure.Frame, Antialias = false };
        if (figure.Plate?.Border.X > 0)
            ground.Kind = ImageKind.Sliced;
        Register(Figure.Ground, Add(ground));
        AddBone(this, Figure.Ripple);
        Register(Figure.Body, Add(new Node { Position = new(0, -figure.Foot) }.With(chest.With(heading))));
        heading.Position = new(0, figure.Foot);
        foreach (var part in figure.Parts)
            AddBone(heading, part);
        AddBone(this, Figure.Beads, new Vector2(figure.Frame.X - Figure.Cell, Figure.Cell - figure.Frame.Y) / 2);
        AddBone(this, Figure.Padlock);
        Add(animator);
    }

    /// <summary>The prefix of its clips' names.</summary>
    public string ElementName { get; }

    /// <summary>The clip that is playing or has played last; null after <see cref="Stop"/>.</summary>
    public string? CurrentClip { get; private set; }

    public Node this[Part part] => bones[part];

    public string Skin
    {
        get;
        set
        {
            var page = Array.IndexOf(figure.Skins, value);
            if (page < 0)
                throw new KeyNotFoundException($"There is no skin '{value}' among {string.Join(", ", figure.Skins)}.");
            field = value;
            ((Flipbook)bones[figure.Parts[0]]).Page = page;
        }
    } = "";

    /// <summary>Makes a pooled view fresh, and starts its breath out of step with the others.</summary>
    public void Reset()
    {
        Stop();
        heading.Rotation = figure.Heading ?? 0;
        if (!figure.Breathes)
            return;
        breathing = chest.ScaleTo(1 + BreathDepth, BreathSeconds / 2, Ease.InOutSine, from: 1).Loop(-1, yoyo: true);
        StartAt(breathing, BreathSeconds * (1 + App.CosmeticRandom.NextSingle()));
    }

    public void Stop()
    {
        playing?.Kill();
        breathing?.Kill();
        App.Tweens.Kill(heading);
        CurrentClip = null;
    }

    /// <summary>Plays a clip once, and returns the seconds that it takes.</summary>
    public float Play(string clip, float speed = 1, string? thenLoop = null)
    {
        var playback = Begin(clip, fade: 0);
        playback.Speed = speed;
        if (thenLoop != null)
            playback.Then(() => Loop(thenLoop));
        StartAt(playback, 0);
        return playback.Duration / speed;
    }

    /// <summary>Loops a clip at a pace of its own, so that neighbours never move as one.</summary>
    public void Loop(string clip)
    {
        var fresh = CurrentClip == null;
        var playback = Begin(clip, fresh ? 0 : FadeSeconds);
        playback.Speed = .9f + .2f * App.CosmeticRandom.NextSingle();
        StartAt(playback, fresh ? playback.Duration * (1 + App.CosmeticRandom.NextSingle()) : 0);
    }

    /// <summary>Turns the short way towards a direction, if it is a figure that turns.</summary>
    public void Face(Vector2 direction)
    {
        if (figure.Heading == null)
            return;
        var degrees = float.RadiansToDegrees(MathF.Atan2(-direction.X, direction.Y));
        heading.RotateTo(heading.Rotation + MathF.IEEERemainder(degrees - heading.Rotation, 360), TurnSeconds);
    }

    public void ShedChips()
    {
        if (figure.Chip != null)
            Chips.Burst(Parent!, figure.Chip, figure.ChipCount);
    }

    /// <summary>Adds a node between the plate and the figure.</summary>
    public void AddOnPlate(Node node) => Add(node).Index = 1;

    // Switching a node off ends its clip.
    protected override void OnEnable()
    {
        if (CurrentClip != null && clips[CurrentClip].Loops)
            Loop(CurrentClip);
    }

    static void StartAt(Tween tween, float seconds) => tween.GoTo(seconds).Play();

    Tween Begin(string name, float fade)
    {
        if (!clips.TryGetValue(name, out var clip))
            clips[name] = clip = BuildClip(name);
        playing?.Kill();
        CurrentClip = name;
        ShowHpNumber(ClipName.Parse(name).Hp ?? 0);
        return playing = animator.Play(clip, fade);
    }

    Clip BuildClip(string name)
    {
        var meaning = ClipName.Parse(name);
        var idle = meaning.Motion == "idle";
        var clip = new Clip(name, loops: idle, seconds: idle ? 1 : 0);
        foreach (var (part, property, keys) in FigureClips.ChannelsOf(figure, meaning, fullHp))
            clip.Add(bones[part], property, keys.Select(key => FromRest(part, property, key)).ToArray());
        if (meaning is { Motion: "hit", Locked: false })
            clip.Add(FigureClips.Impact, ShedChips);
        return clip;
    }

    Keyframe FromRest(Part part, Property property, Keyframe key) =>
        property == Property.Position ? key with { Value = key.Value + new Vector4(restPose[part], 0, 0) }
        : property == Property.Scale ? key with { Value = key.Value * part.Size }
        : key;

    /// <summary>Hit points beyond the last row of beads are a number on the badge.</summary>
    void ShowHpNumber(int hp)
    {
        hpNumber?.Destroy();
        hpNumber = null;
        if (figure.HasBeads && hp >= Figure.Beads.Pages.Count)
            hpNumber = bones[Figure.Beads]
                .Add(new Text($"{hp}", Theme.MinFont) { Color = Theme.Porcelain, Position = new(26, -26) });
    }

    void AddBone(Node parent, Part part, Vector2 shift = default)
    {
        var size = part.Pages[0].Size;
        var joint = part.Joint ?? size / 2;
        var bone = new Flipbook([.. part.Pages])
        {
            Size = size,
            Antialias = false,
            Pivot = new(joint.X / size.X, 1 - joint.Y / size.Y),
            Position = new Vector2(joint.X - size.X / 2, size.Y / 2 - joint.Y) + part.Offset + shift,
            Scale = new(part.Size),
            Alpha = part.Hidden ? 0 : 1,
        };
        Register(part, parent.Add(bone));
    }

    void Register(Part part, Node bone)
    {
        bones[part] = bone;
        restPose[part] = bone.Position;
    }
}
