/*
 * Parses a layer's score into notes on a grid. Bars serve only as a check: each must have as many
 * steps as the first, then all are joined into one row in which a word's index is its step. A '.'
 * is a rest and a '-' prolongs the note before it, also across a bar line. Start and length stay
 * in steps, which SoundBuilder turns into seconds.
 */
using System.Globalization;

namespace ContentBuilder.Sounds;

/// <summary>The notes of a layer, on a grid of equal steps.</summary>
sealed record Score(List<Note> Notes, int Steps)
{
    public static Score Parse(string text)
    {
        var bars = text.Split('|')
            .Select(static bar => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Where(static bar => bar.Length > 0)
            .ToList();
        if (bars.Count == 0)
            throw new FormatException("There are no notes");
        if (bars.Find(bar => bar.Length != bars[0].Length) is { } odd)
            throw new FormatException(
                $"The bar '{string.Join(' ', odd)}' has {odd.Length} steps, the first has {bars[0].Length}"
            );

        var notes = new List<Note>();
        var words = bars.SelectMany(static bar => bar).ToList();
        foreach (var (step, word) in words.Index().Where(static step => step.Item is not ("." or "-")))
        {
            // "C4 - - E4" gives C4 a length of 3.
            var length = 1 + words.Skip(step + 1).TakeWhile(static next => next == "-").Count();
            var velocity = word[^1] switch
            {
                '!' => 1.3,
                '?' => .6,
                _ => 1,
            };
            // Tones joined by '+' form a chord with the same start, length and velocity.
            foreach (var tone in word.TrimEnd('!', '?').Split('+'))
            {
                // Without a '>' both indexes find the same end, so the note does not glide.
                var ends = tone.Split('>');
                notes.Add(new(step, length, Pitch(ends[0]), Pitch(ends[^1]), velocity));
            }
        }
        return new(notes, words.Count);
    }

    /// <summary>Parses "F4", "Bb3" or a number into hertz.</summary>
    static double Pitch(string name)
    {
        if (double.TryParse(name, CultureInfo.InvariantCulture, out var hertz) && hertz > 0)
            return hertz;
        // Gives -1 for a flat, 1 for a sharp and -2 for any other sign, which is rejected below.
        var accidental = name.Length == 3 ? "b #".IndexOf(name[1]) - 1 : 0;
        // The position in the text is the number of semitones above C.
        var semitone = name.Length is 2 or 3 ? "C D EF G A B".IndexOf(name[0]) : -1;
        if (semitone < 0 || name[0] == ' ' || accidental < -1 || !char.IsAsciiDigit(name[^1]))
            throw new FormatException($"'{name}' is no pitch");
        // Counts in octaves from A4 at 440 Hz: Bb3 is -1 + (11 - 1 - 9) / 12, so about 233 Hz.
        return 440 * Math.Pow(2, name[^1] - '4' + (semitone + accidental - 9) / 12.0);
    }
}
