namespace Engine.Drawing.Effects;

/// <summary>Hundreds of small things in one call: petals, sparkles, dust. When there are too many, the oldest give way.</summary>
public sealed class Particles : Graphic
{
    record struct Particle(
        Vector2 Place,
        Vector2 Speed,
        float Age,
        float Life,
        float Angle,
        float Turn,
        float Width,
        SKColor Color
    );

    const float SwayFrequency = 4; // to and fro in radians a second

    readonly ParticleSettings settings;
    readonly Particle[] particles;
    readonly SKRect[] sources;
    readonly SKRotationScaleMatrix[] transforms;
    readonly SKColor[] colors;
    int next;
    int density;
    float due;

    public Particles(ParticleSettings spray, int most = 300)
    {
        this.settings = spray;
        BlocksPointer = false;
        particles = new Particle[most];
        sources = new SKRect[most];
        transforms = new SKRotationScaleMatrix[most];
        colors = new SKColor[most];
    }

    /// <summary>How many fly now.</summary>
    public int Count { get; private set; }

    /// <summary>As many come each second, from anywhere in the node's rectangle.</summary>
    public float Rate { get; set; }

    public void Burst(int count, Vector2 from = default) => Burst(count, new Rect(from, default));

    public void Burst(int count, Rect within)
    {
        var chance = App.CosmeticRandom;
        for (; count > 0; count--)
        {
            ref var speck = ref particles[next];
            next = (next + 1) % particles.Length;
            if (speck.Life <= 0)
                Count++;
            var toward = settings.Direction.Pick(chance) * MathF.PI / 180;
            speck = new(
                within.Min + within.Size * new Vector2(chance.NextSingle(), chance.NextSingle()),
                settings.Speed.Pick(chance) * new Vector2(MathF.Cos(toward), MathF.Sin(toward)),
                0,
                settings.Life.Pick(chance),
                settings.Angle.Pick(chance),
                settings.Spin.Pick(chance),
                settings.Width.Pick(chance),
                settings.Colors[chance.Next(settings.Colors.Length)]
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
        due = Rate > 0 ? due + Rate * seconds : 0;
        Burst((int)due, Rect);
        due -= (int)due;
        if (Count == 0)
            return;
        foreach (ref var speck in particles.AsSpan())
        {
            if (speck.Life <= 0)
                continue;
            speck.Age += seconds;
            speck.Speed += (settings.Acceleration - speck.Speed * settings.Drag) * seconds;
            speck.Place += speck.Speed * seconds;
            speck.Angle += speck.Turn * seconds;
            if (speck.Age < speck.Life)
                continue;
            speck = default;
            Count--;
        }
    }

    protected internal override void OnDisable() => Clear();

    protected internal override void Draw(Painter on, SKRect r)
    {
        if (Count == 0)
            return;
        var sheet = settings.Sprite.Sheet;
        if (density != sheet.DensityFor(on.Scale))
            Array.Fill(sources, settings.Sprite.SourceInPixels(density = sheet.DensityFor(on.Scale)));
        var width = sources[0].Width;
        var middle = new SKPoint(sources[0].Width / 2, sources[0].Height / 2);
        var seen = 0;
        for (var i = 0; i < particles.Length; i++)
        {
            ref readonly var speck = ref particles[i];
            if (speck.Life <= 0)
                continue;
            var age = speck.Age / speck.Life;
            var sway = settings.Sway * MathF.Sin(speck.Age * SwayFrequency + i);
            transforms[seen] = Viewport.ToSkia(
                speck.Place + new Vector2(sway, 0),
                speck.Width * float.Lerp(1, settings.EndScale, age) / width,
                speck.Angle,
                middle
            );
            colors[seen++] = speck.Color.WithAlpha(
                (byte)(speck.Color.Alpha * Math.Min(1, (1 - age) / settings.FadeShare))
            );
        }
        transforms.AsSpan(seen).Clear(); // nothing shows when the first one has no place
        on.Canvas.DrawAtlas(
            sheet.ImageAt(density),
            sources,
            transforms,
            colors,
            SKBlendMode.Modulate,
            Painter.Sampling,
            on.Paint(SKColors.White)
        );
    }
}
