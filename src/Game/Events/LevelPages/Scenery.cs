namespace Game.Events.LevelPages;

/// <summary>A picture from the pack. It is looked up on waking, when the template has given the page its values.</summary>
public sealed class Scenery : Image
{
    /// <summary>The pivot of what stands on the ground.</summary>
    public static readonly Vector2 Foot = new(.5f, .05f);

    readonly Func<Sprite?> picture;
    readonly float scale;

    public Scenery(Func<Sprite?> picture, Vector2 position = default, float scale = 1)
        : base(null)
    {
        this.picture = picture;
        this.scale = scale;
        Position = position;
        BlocksPointer = false;
        Antialias = false; // scenery brings its own soft outline
    }

    protected override void OnWake() => this.Show(picture(), scale);
}

/// <summary>An endless motion that runs while its node is switched on.</summary>
public sealed class Ambient(Func<Node, Tween> motion, bool yoyo = true) : Component
{
    Tween? tween;

    public static Ambient Sway(float degrees, float seconds) =>
        new(node => node.RotateTo(degrees, seconds, Ease.InOutSine, from: -degrees));

    /// <summary>To and fro around a position.</summary>
    public static Ambient Drift(Vector2 around, Vector2 by, float seconds) =>
        new(node => node.MoveTo(around + by, seconds, Ease.InOutSine, from: around - by));

    public static Ambient Pulse() => new(static node => node.FadeTo(1, .6f, Ease.InOutSine, from: .5f));

    // It begins a round trip in, because the window does not rest during a tween's first loop.
    protected override void OnEnable()
    {
        tween = motion(Node);
        var roundTrip = 2 * tween.Length;
        tween.Loop(-1, yoyo).GoTo(roundTrip).Play();
    }

    protected override void OnDisable() => tween?.Kill();
}

static class ImageExtensions
{
    /// <summary>Gives the image a sprite and its size.</summary>
    public static void Show(this Image image, Sprite? sprite, float scale = 1)
    {
        image.Sprite = sprite;
        image.Size = image.NaturalSize * scale;
    }
}
