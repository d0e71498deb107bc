/*
 * Simulates particles in a fixed ring of slots and draws the live ones with one atlas call. Burst
 * fills slots, OnUpdate emits by Rate, then moves and expires particles, and Draw packs the live
 * ones into arrays reused from frame to frame. A slot is live while its Life is above 0, and Count
 * must match the number of such slots.
 */
namespace Engine.Drawing.Effects;

/// <summary>
/// A particle emitter drawn in one call. When it is full, new particles replace the oldest; disabling it removes them
/// all.
/// </summary>
public sealed class Particles : Graphic
{
    record struct Particle(
        Vector2 Position,
        Vector2 Velocity,
        float Age,
        float Life,
        float Angle,
        float Spin,
        float Width,
        SKColor Color
    );

    const float SwayFrequency = 4; // radians per second

    readonly ParticleSettings settings;
    readonly Particle[] particles;
    /// <summary>
    /// These three arrays run parallel: one index describes one drawn particle, not the slot it
    /// came from.
    /// </summary>
    readonly SKRect[] sources;
    readonly SKRotationScaleMatrix[] transforms;
    readonly SKColor[] colors;
    /// <summary>
    /// The slot to write next. It moves round the ring, so in a full ring it points at the oldest
    /// particle.
    /// </summary>
    int next;
    int density;
    /// <summary>
    /// The fraction of a particle carried to the next frame: a Rate of 30 at 60 frames per second
    /// adds .5, so one appears every second frame.
    /// </summary>
    float due;

    public Particles(ParticleSettings settings, int capacity = 300)
    {
        this.settings = settings;
        BlocksPointer = false;
        particles = new Particle[capacity];
        sources = new SKRect[capacity];
        transforms = new SKRotationScaleMatrix[capacity];
        colors = new SKColor[capacity];
    }

    /// <summary>The number of live particles.</summary>
    public int Count { get; private set; }

    /// <summary>Particles emitted per second, at random points of the node's rectangle, while the window has the focus.</summary>
    public float Rate { get; set; }

    /// <summary>Emits particles at once from a point in the node's local coordinates.</summary>
    public void Burst(int count, Vector2 from = default) => Burst(count, new Rect(from, default));

    /// <summary>Emits particles at once from random points of a rectangle in the node's local coordinates.</summary>
    public void Burst(int count, Rect within)
    {
        var random = App.CosmeticRandom;
        for (; count > 0; count--)
        {
            ref var particle = ref particles[next];
            next = (next + 1) % particles.Length;
            // Replacing a live particle leaves Count alone, so a burst of 400 into 300 slots ends
            // at 300.
            if (particle.Life <= 0)
                Count++;
            var radians = settings.Direction.Pick(random) * MathF.PI / 180;
            particle = new(
                within.Min + within.Size * new Vector2(random.NextSingle(), random.NextSingle()),
                settings.Speed.Pick(random) * new Vector2(MathF.Cos(radians), MathF.Sin(radians)),
                0,
                settings.Life.Pick(random),
                settings.Angle.Pick(random),
                settings.Spin.Pick(random),
                settings.Width.Pick(random),
                settings.Colors[random.Next(settings.Colors.Length)]
            );
        }
    }

    public void Clear()
    {
        Array.Clear(particles);
        Count = 0;
    }

    protected internal override void OnUpdate()
    {
        var seconds = App.Clock.Delta;
        // Without a rate or focus the carried fraction is dropped too, so nothing builds up for
        // later.
        due = Rate > 0 && App.Focused ? due + Rate * seconds : 0;
        Burst((int)due, Rect);
        due -= (int)due;
        if (Count == 0)
            return;
        foreach (ref var particle in particles.AsSpan())
        {
            if (particle.Life <= 0)
                continue;
            particle.Age += seconds;
            // Velocity changes before position, so this frame's acceleration already counts in the
            // move below.
            particle.Velocity += (settings.Acceleration - particle.Velocity * settings.Drag) * seconds;
            particle.Position += particle.Velocity * seconds;
            particle.Angle += particle.Spin * seconds;
            if (particle.Age < particle.Life)
                continue;
            particle = default;
            Count--;
        }
    }

    protected internal override void OnDisable() => Clear();

    protected internal override void Draw(Painter on, SKRect r)
    {
        var sheet = settings.Sprite.Sheet;
        if (Count == 0 || on.DensityOf(sheet) is not { } drawnDensity)
            return;
        if (density != drawnDensity)
        {
            density = drawnDensity;
            // All particles share one sprite, so the sources change only with the density.
            Array.Fill(sources, settings.Sprite.SourceInPixels(density));
        }
        var width = sources[0].Width;
        var middle = new SKPoint(sources[0].Width / 2, sources[0].Height / 2);
        var visible = 0;
        for (var i = 0; i < particles.Length; i++)
        {
            ref readonly var particle = ref particles[i];
            if (particle.Life <= 0)
                continue;
            var age = particle.Age / particle.Life;
            // The slot index shifts the phase, so neighbours do not swing in step. Sway is added
            // only for drawing and never builds up in Position.
            var sway = settings.Sway * MathF.Sin(particle.Age * SwayFrequency + i);
            // The width is divided by the source's width in pixels, so a particle 32 units wide
            // from a 64-pixel source is scaled by .5.
            transforms[visible] = Viewport.ToSkia(
                particle.Position + new Vector2(sway, 0),
                particle.Width * float.Lerp(1, settings.EndScale, age) / width,
                particle.Angle,
                middle
            );
            // With a FadeShare of .4, opacity stays 1 until age .6 and is .5 at .8. A share of 0
            // divides to infinity, which Min caps at 1, so nothing fades.
            var opacity = Math.Min(1, (1 - age) / settings.FadeShare);
            colors[visible++] = particle.Color.WithAlpha((byte)(particle.Color.Alpha * opacity));
        }
        // The whole arrays are handed over, so entries left from a frame with more particles would
        // otherwise be drawn again.
        transforms.AsSpan(visible).Clear(); // live ones go first: an empty first transform hides them all
        on.Canvas.DrawAtlas(sheet.ImageAt(density), sources, transforms, colors, on.Paint(SKColors.White));
    }
}
