/*
 * Renders a note as a sine whose phase is bent by a sine of the same frequency, which adds
 * overtones. The phase is summed up sample by sample, so a glide or vibrato changes the pitch
 * without a jump.
 */
namespace ContentBuilder.Sounds;

/// <summary>The "sung" instrument (small creatures, drops, hums): a frequency-modulated sine.</summary>
sealed class FmVoice(RecipeOptions options) : Voice(options)
{
    readonly double index = options.Take("index", 0);
    readonly double vibrato = options.Take("vibrato", 0);
    readonly double speed = options.Take("speed", 6);

    protected override void Synthesize(double[] samples, Note note, Noise noise)
    {
        var phase = .0;
        for (var i = 0; i < samples.Length; i++)
        {
            var fade = Math.Exp(-i / (Decay(note) * Rate));
            // Counted in semitones: a sway of 12 doubles the frequency.
            var sway = vibrato * Math.Sin(Math.Tau * speed * i / Rate);
            phase += PitchAt(note, i) * Math.Pow(2, sway / 12) / Rate;
            // The index fades too, so the tone grows purer as it dies.
            samples[i] = note.Velocity * fade * Math.Sin(Math.Tau * phase + index * fade * Math.Sin(Math.Tau * phase));
        }
    }
}
