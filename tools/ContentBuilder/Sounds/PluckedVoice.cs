namespace ContentBuilder.Sounds;

/// <summary>
/// The "plucked" instrument (strings, tines): a triangle wave in a delay line with a low-pass filter.
/// </summary>
sealed class PluckedVoice(RecipeOptions options) : Voice(options)
{
    readonly double softness = options.Take("soft", .4);
    readonly double point = options.Take("point", .2);

    protected override void Synthesize(double[] samples, Note note, Noise noise)
    {
        // The loop is a whole number of samples plus the delay of the two filters, which tunes it.
        var period = Rate / note.From;
        var line = new double[(int)(period - softness - .2)];
        var rest = period - softness - line.Length;
        var tune = (1 - rest) / (1 + rest);
        var loss = Math.Exp(-period / (Decay(note) * Rate));
        for (var i = 0; i < line.Length; i++)
        {
            // Starting where the triangle crosses zero keeps the first period free of a click.
            var place = ((i + .5) / line.Length + point / 2) % 1;
            line[i] = note.Velocity * (2 * Math.Min(place / point, (1 - place) / (1 - point)) - 1);
        }

        var last = .0;
        var lastSoft = .0;
        var lastTuned = .0;
        for (var i = 0; i < samples.Length; i++)
        {
            var now = samples[i] = line[i % line.Length];
            var soft = loss * ((1 - softness) * now + softness * last);
            lastTuned = tune * (soft - lastTuned) + lastSoft;
            last = now;
            lastSoft = soft;
            line[i % line.Length] = lastTuned;
        }
    }
}
