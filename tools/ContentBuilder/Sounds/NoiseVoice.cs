namespace ContentBuilder.Sounds;

/// <summary>The "blown" instrument (air, leaves, water): band-pass noise, broken into grains by its flutter.</summary>
sealed class NoiseVoice(RecipeOptions options) : Voice(options)
{
    readonly double width = options.Take("width", 1);
    readonly double flutter = options.Take("flutter", 0);

    protected override void Synthesize(double[] samples, Note note, Noise noise)
    {
        var low = .0;
        var band = .0;
        var grain = 1.0;
        var target = 1.0;
        for (var i = 0; i < samples.Length; i++)
        {
            // The first grain is a full one, or a short rustle could begin with silence.
            if (flutter > 0 && i % (int)(Rate / flutter) == 0 && i > 0)
                target = .1 + 2 * Math.Pow(noise.Next(), 2);
            grain += (target - grain) * 6 * flutter / Rate;
            var tune = 2 * Math.Sin(Math.PI * Math.Min(PitchAt(note, i), 7000) / Rate);
            low += tune * band;
            band += tune * (noise.Next() - low - width * band);
            samples[i] = note.Velocity * grain * band * width * Math.Exp(-i / (Decay(note) * Rate));
        }
    }
}
