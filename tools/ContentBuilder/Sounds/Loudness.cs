namespace ContentBuilder.Sounds;

/// <summary>
/// Measures perceived loudness (ITU-R BS.1770): of music as a whole, and of an effect in its loudest 0.2 s, the time
/// over which the ear integrates.
/// </summary>
static class Loudness
{
    const int Window = AudioBuffer.Rate / 5;

    public static void Normalize(AudioBuffer audio, Role role)
    {
        // Many kinds of bricks can sound in one frame and must fit under the music together: hence their low ceiling.
        var (loudness, ceiling) = role switch
        {
            Role.Click => (-30, -13),
            Role.Touch => (-23, -7),
            Role.Brick => (-25, -13),
            Role.Event => (-19, -7),
            Role.Fanfare => (-16, -6),
            _ => (-27, -9),
        };
        var gain = Math.Min(
            (loudness - Measure(audio, role)).FromDecibels(),
            ((double)ceiling).FromDecibels() / audio.Peak
        );
        foreach (var channel in audio.Channels)
            for (var i = 0; i < channel.Length; i++)
                channel[i] *= gain;
    }

    public static double Measure(AudioBuffer audio, Role role)
    {
        var power = new double[audio.Length + 1];
        foreach (var channel in audio.Channels)
        {
            var shelf = new Biquad(1682, .707, 1.585, 1.259, 1);
            var pass = new Biquad(38, .5, 1, 0, 0);
            for (var i = 0; i < channel.Length; i++)
                power[i + 1] += Math.Pow(pass.Next(shelf.Next(channel[i])), 2);
        }
        for (var i = 1; i < power.Length; i++)
            power[i] += power[i - 1];

        var window = role == Role.Music ? audio.Length : Window;
        var loudest = power[^1] - power[Math.Max(0, audio.Length - window)];
        for (var i = window; i < power.Length; i++)
            loudest = Math.Max(loudest, power[i] - power[i - window]);
        // A mono sound is played by both speakers, so it counts twice.
        return -.691 + 10 * Math.Log10(2.0 / audio.Channels.Length * loudest / window);
    }

    /// <summary>A second-order filter with gains for above, around and below the given frequency.</summary>
    sealed class Biquad(double hertz, double quality, double high, double middle, double low)
    {
        readonly double k = Math.Tan(Math.PI * hertz / AudioBuffer.Rate);
        double x1;
        double x2;
        double y1;
        double y2;

        public double Next(double x)
        {
            var slope = k / quality;
            var square = k * k;
            var y =
                (
                    (high + middle * slope + low * square) * x
                    + 2 * (low * square - high) * x1
                    + (high - middle * slope + low * square) * x2
                    - 2 * (square - 1) * y1
                    - (1 - slope + square) * y2
                ) / (1 + slope + square);
            x2 = x1;
            x1 = x;
            y2 = y1;
            y1 = y;
            return y;
        }
    }
}
