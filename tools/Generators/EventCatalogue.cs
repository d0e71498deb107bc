/*
 * Reads the text line by line in the constructor: an unindented line starts an event and names its
 * keys, an indented one gives a vocabulary to a key of the event last read. ReadEvent and
 * ReadWords are iterators that fill Events while the constructor enumerates their faults, so their
 * work happens only in that loop. A fault does not stop the parse, and a faulty event stays in the
 * list.
 */
using System.Globalization;

namespace Generators;

/// <summary>Parses the list of analytics events and reports what the analytics services would reject.</summary>
public sealed class EventCatalogue
{
    /// <summary>
    /// Holds for events and keys alike, measured without the trailing #; a name of exactly 40
    /// characters passes.
    /// </summary>
    const int LongestName = 40;
    const int MostKeys = 25;

    public sealed class Event(string name)
    {
        public string Name => name;
        public List<Key> Keys { get; } = [];
    }

    public sealed class Key(string name, bool number)
    {
        public string Name => name;
        public bool Number => number;

        /// <summary>The key's known values with their member names; null if the key lists none.</summary>
        public List<(string word, string member)>? Words { get; set; }
    }

    public List<Event> Events { get; } = [];
    public List<(int line, string text)> Faults { get; } = [];

    public EventCatalogue(string text)
    {
        var lines = text.Split('\n');
        for (var i = 0; i < lines.Length; i++)
        {
            // Only the end is trimmed, which also drops the \r of Windows line ends; the leading
            // white space must stay, as it tells vocabularies from events.
            var line = lines[i].TrimEnd();
            // Leaves at least one character for the test of line[0] below. An indented // is not
            // skipped but read as a vocabulary.
            if (line == "" || line.StartsWith("//"))
                continue;
            foreach (var fault in char.IsWhiteSpace(line[0]) ? ReadWords(line) : ReadEvent(line))
                Faults.Add((i, fault));
        }
    }

    IEnumerable<string> ReadEvent(string line)
    {
        var names = line.Split([' '], StringSplitOptions.RemoveEmptyEntries);
        var e = new Event(names[0]);
        // A trailing # marks a number: "login method level#" is the event login with the text key
        // method and the number key level.
        e.Keys.AddRange(names.Skip(1).Select(static n => new Key(n.TrimEnd('#'), n.EndsWith("#"))));
        // Must come before the event is added, or it would find itself.
        if (Events.Any(other => other.Name == e.Name))
            yield return $"{e.Name} is listed twice";
        Events.Add(e);
        foreach (var name in Duplicates(e.Keys.Select(static k => k.Name)))
            yield return $"{e.Name} has {name} twice";
        foreach (var name in names.Select(static n => n.TrimEnd('#')).Where(static n => n.Length > LongestName))
            yield return $"{name} is longer than {LongestName} characters";
        if (e.Keys.Count > MostKeys)
            yield return $"{e.Name} has more than {MostKeys} keys";
    }

    IEnumerable<string> ReadWords(string line)
    {
        var parts = line.Split([' ', ':'], StringSplitOptions.RemoveEmptyEntries);
        // Null if no event precedes the line or the last one lacks the key. A key that already has
        // words is refused as well, so its first vocabulary stands.
        var key = Events.LastOrDefault()?.Keys.Find(k => k.Name == parts[0]);
        if (key == null || key.Words != null)
        {
            yield return $"There is no key {parts[0]} above that waits for a vocabulary";
            yield break;
        }
        // For the key game_mode, "easy" gets the member GameModeEasy, and "very-hard=Hard" gets
        // GameModeHard, as a name after = is taken as written.
        key.Words =
        [
            .. parts
                .Skip(1)
                .Select(part => part.Split('='))
                .Select(pair => (pair[0], Pascal(key.Name) + (pair.Length > 1 ? pair[1] : Pascal(pair[0])))),
        ];
        foreach (var word in Duplicates(key.Words.Select(static w => w.word)))
            yield return $"{key.Name} has the word {word} twice";
        foreach (var (word, _) in key.Words.Where(w => key.Number && !IsInteger(w.word)))
            yield return $"{key.Name} is a number and {word} is not";
    }

    /// <summary>
    /// Accepts a leading sign and must fit an int: -1 passes, 1.5 and 3000000000 do not.
    /// </summary>
    static bool IsInteger(string word) => int.TryParse(word, NumberStyles.Integer, CultureInfo.InvariantCulture, out _);

    static IEnumerable<string> Duplicates(IEnumerable<string> names) =>
        names.GroupBy(static n => n).Where(static g => g.Count() > 1).Select(static g => g.Key);

    /// <summary>
    /// Turns game_over into GameOver and -1 into Minus1, which can stand in an identifier. Only the
    /// first letter of each part changes, and empty parts are dropped so that p[0] exists.
    /// </summary>
    public static string Pascal(string name) =>
        string.Concat(
            name.Replace("-", "minus_")
                .Split(['_'], StringSplitOptions.RemoveEmptyEntries)
                .Select(static p => char.ToUpperInvariant(p[0]) + p.Substring(1))
        );
}
