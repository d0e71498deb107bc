namespace ContentBuilder.Sounds;

/// <summary>The reverb of a small wooden room: a feedback network of four delay lines.</summary>
static class Reverb
{
    static readonly int[] lengths = [1123, 1447, 1657, 2039];

    public static void Apply(AudioBuffer audio, Recipe recipe)
    {
        if (recipe.ReverbMix == 0)
            return;
        var delayLines = lengths.Select(length => new double[length]).ToArray();
        var losses = lengths
            .Select(length => Math.Pow(10, -3 * length / (recipe.ReverbSeconds * AudioBuffer.Rate)))
            .ToArray();
        var damped = new double[4];
        var dry = audio.Channels.Select(channel => (double[])channel.Clone()).ToArray();

        // A loop is processed twice, because its start must already hold the reverb of its end.
        for (var i = recipe.Loops ? -audio.Length : 0; i < audio.Length; i++)
        {
            var at = (i + audio.Length) % audio.Length;
            for (var e = 0; e < 4; e++)
                damped[e] += .55 * (losses[e] * delayLines[e][(i + audio.Length) % lengths[e]] - damped[e]);
            var half = damped.Sum() / 2;
            for (var e = 0; e < 4; e++)
                delayLines[e][(i + audio.Length) % lengths[e]] = dry[e % dry.Length][at] + damped[e] - half;
            for (var c = 0; i >= 0 && c < dry.Length; c++)
                audio.Channels[c][at] += recipe.ReverbMix * (damped[c] + damped[c + 2]);
        }
    }
}
