/*
 * Collects the samples of one sound: Mix adds rendered notes to the silent channels, TrimEnd
 * shortens the result and SaveWav writes it frame by frame. Reverb and loudness work directly on
 * the same arrays. TrimEnd replaces the arrays, so Length changes with it.
 */
namespace ContentBuilder.Sounds;

/// <summary>The samples of a sound while it is rendered, one array for each channel.</summary>
sealed class AudioBuffer(int channels, double seconds)
{
    public const int Rate = Sound.SampleRate;

    public double[][] Channels { get; private set; } =
    [.. Enumerable.Range(0, channels).Select(_ => new double[(int)Math.Round(seconds * Rate)])];

    public int Length => Channels[0].Length;
    public double Seconds => (double)Length / Rate;
    public double Peak => Channels.Max(channel => channel.Max(Math.Abs));

    public void Mix(double[] samples, double startSeconds, double gain, double pan, bool wrap)
    {
        var start = (int)Math.Round(startSeconds * Rate);
        for (var c = 0; c < Channels.Length; c++)
        {
            // Keeps the power constant: at pan 0 both sides get the plain gain, at pan 1 the left
            // gets 0 and the right 1.41 times the gain. Pan must stay within -1 to 1, or one root
            // is NaN.
            var side = Channels.Length == 1 ? gain : gain * Math.Sqrt(1 + (c == 0 ? -pan : pan));
            for (var i = 0; i < samples.Length; i++)
            {
                var at = start + i;
                // In a loop, a tail that passes the end goes on at the start. Adding Length first
                // also allows a note that begins slightly before 0.
                if (wrap)
                    Channels[c][(at + Length) % Length] += side * samples[i];
                else if (at >= 0 && at < Length)
                    Channels[c][at] += side * samples[i];
            }
        }
    }

    /// <summary>Cuts the tail where it can no longer be heard, and fades the cut.</summary>
    public void TrimEnd()
    {
        const int fade = Rate / 50;
        // A thousandth of the peak is 60 dB below it.
        var floor = Peak / 1000;
        var end = Math.Min(
            Length,
            Channels.Max(channel => Array.FindLastIndex(channel, sample => Math.Abs(sample) > floor)) + 1
        );
        Channels = [.. Channels.Select(channel => channel[..end])];
        // Counts back from the last sample, which i = 0 silences, over 1/50 s or the whole sound
        // if that is shorter.
        foreach (var channel in Channels)
            for (var i = 0; i < Math.Min(fade, end); i++)
                channel[^(i + 1)] *= Math.Pow(Math.Sin(Math.PI / 2 * i / fade), 2);
    }

    public void SaveWav(string path)
    {
        using var file = new WavWriter(path, Channels.Length);
        var frame = new float[Channels.Length];
        for (var i = 0; i < Length; i++)
        {
            for (var c = 0; c < frame.Length; c++)
                frame[c] = (float)Channels[c][i];
            file.Write(frame);
        }
    }
}
