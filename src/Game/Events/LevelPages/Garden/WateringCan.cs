namespace Game.Events.LevelPages.Garden;

/// <summary>The can that waters the flower, with the clips of its three movements. It belongs to the page's middle.</summary>
public sealed class WateringCan : UIButton
{
    /// <summary>The scale of a can in the row of levels.</summary>
    public const float RowScale = .82f;
    const float Tilt = 35;
    const float ShowerSeconds = .5f;

    static readonly Vector2 overPot = Page.At(790, 700);

    /// <summary>Where the rose of the tilted can is, and how far its water falls.</summary>
    static readonly Vector2 rose = new(-112, -6);
    static readonly Vector2 fall = new(-56, -130);

    public readonly Animator Animator = new();

    readonly Scenery body;
    readonly Node water = new() { Alpha = 0 };

    public WateringCan(GardenArt art)
    {
        Size = new(240, 192);
        body = new(() => art.Can);
        foreach (var delay in (float[])[0, ShowerSeconds / 2])
            water.Add(
                new Scenery(() => art.Water, rose) { Pivot = new(.92f, .97f) }.With(
                    new Ambient(
                        drops => drops.MoveTo(rose + fall, ShowerSeconds, Ease.InSine, rose).After(delay),
                        yoyo: false
                    )
                )
            );
        this.With(water, body, Animator);
    }

    /// <summary>Hops, rises over the pot and tips.</summary>
    public Clip Lift(Vector2 from, float scale, float seconds)
    {
        var arrival = seconds * .75f;
        return new("lift")
        {
            {
                this,
                Property.Position,
                At(0, from),
                At(seconds * .15f, from + new Vector2(0, 60)),
                At(arrival, overPot)
            },
            { this, Property.Scale, new(0, scale), new(arrival, 1) },
            { body, Property.Rotation, new(0, 0), new(arrival, -8), new(seconds, Tilt) },
        };
    }

    public Clip Pour(float seconds) =>
        new("pour")
        {
            {
                this,
                Property.Position,
                At(0, overPot),
                At(seconds / 2, overPot + new Vector2(-16, 20)),
                At(seconds, overPot)
            },
            { body, Property.Rotation, new(0, Tilt), new(seconds / 2, Tilt + 5), new(seconds, Tilt) },
            { water, Property.Alpha, new(0, 0), new(.15f, 1), new(seconds - .25f, 1), new(seconds, 0) },
        };

    /// <summary>Rights itself, and shrinks away.</summary>
    public Clip Leave(Vector2 to, float seconds) =>
        new("leave")
        {
            { this, Property.Position, At(seconds * .25f, overPot), At(seconds, to) },
            { this, Property.Scale, new(seconds * .25f, 1), new(seconds, .32f) },
            { this, Property.Alpha, new(seconds * .7f, 1), new(seconds, 0) },
            { body, Property.Rotation, new(0, Tilt), new(seconds * .4f, 0) },
        };

    static Keyframe At(float time, Vector2 position) => new(time, position.X, position.Y);
}
