/*
 * Sums one decaying sine for each partial, then adds a short burst of dulled noise for the mallet.
 * The partials are parsed when the voice is created, so a malformed one fails before any note is
 * rendered.
 */
using System.Globalization;

namespace ContentBuilder.Sounds;

/// <summary>
/// The "struck" instrument (wood, bells, felt piano): decaying partials, each written ratio/level/decay.
/// </summary>
sealed class ModalVoice(RecipeOptions options, string modes) : Voice(options)
{
    readonly double mallet = options.Take("mallet", 0);
    readonly double[][] modes = [.. modes.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Mode)];

    // High notes die away sooner, as the short bars of a xylophone do.
    protected override double Decay(Note note) => base.Decay(note) * Math.Sqrt(261.6 / note.From);

    protected override void Synthesize(double[] samples, Note note, Noise noise)
    {
        foreach (var mode in modes.Where(mode => mode[0] * note.From < 16000))
        {
            var decay = Decay(note) * mode[2] * Rate;
            // Turning the point (x, y) by a fixed angle and shrinking it by this factor gives a
            // decaying sine without calling Sin or Exp for each sample. As y starts at 0, the
            // partial starts without a jump.
            var fade = Math.Exp(-1 / decay);
            var (sin, cos) = Math.SinCos(Math.Tau * mode[0] * note.From / Rate);
            // A harder blow is brighter, not only louder.
            var x = mode[1] * Math.Pow(note.Velocity, Math.Sqrt(mode[0]));
            var y = .0;
            // After ten time constants only 0.00005 of the level is left.
            for (var i = 0; i < Math.Min(samples.Length, 10 * decay); i++)
            {
                samples[i] += y;
                (x, y) = (fade * (x * cos - y * sin), fade * (x * sin + y * cos));
            }
        }

        var thud = .0;
        for (var i = 0; i < Math.Min(samples.Length, .03 * Rate); i++)
        {
            // Moves a quarter of the way to each new noise value, which is a low-pass filter.
            thud += .25 * (noise.Next() - thud);
            samples[i] += thud * mallet * note.Velocity * Math.Exp(-i / (.003 * Rate));
        }
    }

    static double[] Mode(string text)
    {
        // A part that is no number becomes 0, so the pattern below rejects it together with
        // negative values and a wrong count: "1/.5/x" fails.
        var mode = text.Split('/')
            .Select(static part => double.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : 0)
            .ToArray();
        return mode is [> 0, > 0, > 0]
            ? mode
            : throw new FormatException($"'{text}' is no partial: it takes ratio/level/decay");
    }
}
