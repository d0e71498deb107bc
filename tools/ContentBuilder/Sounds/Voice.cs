namespace ContentBuilder.Sounds;

/// <summary>Turns one note into samples. Every voice fades in and out, so that no note can click.</summary>
abstract class Voice(RecipeOptions options)
{
    protected const int Rate = AudioBuffer.Rate;

    readonly double attack = options.Take("attack", .002);
    readonly double decay = options.Take("decay", 10);
    readonly double release = options.Take("release", 0);

    public static Voice Create(string kind, RecipeOptions options, string modes) =>
        kind switch
        {
            "struck" => new ModalVoice(options, modes),
            "plucked" => new PluckedVoice(options),
            "sung" => new FmVoice(options),
            "blown" => new NoiseVoice(options),
            _ => throw new FormatException($"Unknown kind of instrument '{kind}'"),
        };

    public double[] Play(Note note, Noise noise)
    {
        // After ten time constants 87 dB are gone. Without a release a note rings out by itself.
        var seconds = Math.Min(10 * Decay(note), release > 0 ? note.Length + 10 * release : 10);
        var samples = new double[(int)(seconds * Rate)];
        Synthesize(samples, note, noise);

        var rise = (int)(attack * Rate);
        for (var i = 0; i < Math.Min(rise, samples.Length); i++)
            samples[i] *= Math.Pow(Math.Sin(Math.PI / 2 * i / rise), 2);
        var gate = (int)(note.Length * Rate);
        for (var i = gate; release > 0 && i < samples.Length; i++)
            samples[i] *= Math.Exp((gate - i) / (release * Rate));
        return samples;
    }

    /// <summary>The decay's time constant: the seconds in which the note falls to 1/e.</summary>
    protected virtual double Decay(Note note) => decay;

    protected abstract void Synthesize(double[] samples, Note note, Noise noise);

    protected static double PitchAt(Note note, int sample) =>
        note.From == note.To
            ? note.From
            : note.From * Math.Pow(note.To / note.From, Math.Min(1, sample / (note.Length * Rate)));
}
