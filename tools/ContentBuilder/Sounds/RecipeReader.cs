/*
 * Turns the text files of a folder into recipes. ReadLines first joins continued scores and splits
 * each line at its colon into head and score. Read then walks through all lines in order: an
 * instrument line is only checked, an indented line adds a layer to the latest sound, and any
 * other line begins a sound. Instruments are collected beforehand, so a layer may use one that is
 * defined further down or in another file.
 */
namespace ContentBuilder.Sounds;

/// <summary>Reads the recipe files of a folder; the README there describes their lines.</summary>
static class RecipeReader
{
    sealed record Line(string File, int Number, string Head, string Score)
    {
        /// <summary>
        /// Words with '=' are options and may stand anywhere among the others. A copy made by
        /// "with" keeps this lookup, so it may change the Score but not the Head.
        /// </summary>
        readonly ILookup<bool, string> words = Head.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .ToLookup(static word => word.Contains('='));

        public string[] Words => [.. words[false]];
        public IEnumerable<string> Options => words[true];
        public bool IsLayer => Head.StartsWith(' ');
        public bool IsInstrument => Words[0] == "instrument";
    }

    public static List<Recipe> Read(string folder)
    {
        // The ordinal order makes the result independent of the file system and the culture.
        var lines = Directory.GetFiles(folder, "*.txt").Order(StringComparer.Ordinal).SelectMany(ReadLines).ToList();
        var instruments = lines
            .Where(static line => line.IsInstrument)
            .ToLookup(static line => line.Words.ElementAtOrDefault(1));
        var recipes = new List<Recipe>();
        foreach (var (i, line) in lines.Index())
            try
            {
                // The voice is built and dropped, so that a bad kind, number or partial is
                // reported at the instrument's own line even if no layer uses it. Unused options
                // are no error yet, because an instrument may also set defaults for its layers,
                // such as gain.
                if (line.IsInstrument)
                    ReadVoice(line, new(line.Options));
                else if (line.IsLayer)
                    LastOf(recipes).Layers.Add(ReadLayer(line, instruments));
                else if (recipes.Exists(recipe => recipe.Name == line.Words[0]))
                    throw new FormatException($"There is another sound '{line.Words[0]}'");
                else if (lines.ElementAtOrDefault(i + 1) is not { IsLayer: true })
                    throw new FormatException("No instrument plays this sound");
                else
                    recipes.Add(ReadHead(line));
            }
            catch (FormatException e)
            {
                throw new ContentException(line.File, line.Number, e.Message);
            }
        return recipes;
    }

    static Recipe LastOf(List<Recipe> recipes) =>
        recipes.LastOrDefault() ?? throw new FormatException("No sound stands above this line");

    /// <summary>
    /// Holds each line back until the next one shows that its score is complete. The number stays
    /// that of the first line, and blank lines or comments do not end a score.
    /// </summary>
    static IEnumerable<Line> ReadLines(string file)
    {
        Line? last = null;
        foreach (var (i, text) in File.ReadLines(file).Index())
        {
            if (text.Trim() is "" or ['#', ..])
                continue;
            if (last != null && text.TrimStart().StartsWith('|')) // continues the score of the line above
            {
                last = last with { Score = $"{last.Score} {text}" };
                continue;
            }
            if (last != null)
                yield return last;
            var colon = text.IndexOf(':');
            // Without a colon the whole line is the head. The leading spaces stay in it, since
            // they mark a layer.
            last = new(file, i + 1, colon < 0 ? text : text[..colon], colon < 0 ? "" : text[(colon + 1)..]);
        }
        if (last != null)
            yield return last;
    }

    /// <summary>
    /// Called only when a layer follows, so the empty list is filled before the renderer takes the
    /// maximum over it.
    /// </summary>
    static Recipe ReadHead(Line line)
    {
        if (line.Words is not [var name, var role] || !Enum.TryParse<Role>(role, ignoreCase: true, out var use))
            throw new FormatException(
                $"A sound begins with its name and one of {string.Join(", ", Enum.GetNames<Role>()).ToLowerInvariant()}"
            );
        var options = new RecipeOptions(line.Options);
        // Tempo is in beats per minute: 120 gives 0.5 seconds per beat.
        var recipe = new Recipe(
            name,
            use,
            options.Take("room", 0),
            options.Take("size", .4),
            60 / options.Take("tempo", 60),
            []
        );
        // Take removes what it reads, so this must follow the last Take.
        options.RequireAllTaken();
        return recipe;
    }

    static Layer ReadLayer(Line line, ILookup<string?, Line> instruments)
    {
        var instrument =
            instruments[line.Words[0]].SingleOrDefault()
            ?? throw new FormatException($"There is no instrument '{line.Words[0]}', or more than one");
        // The layer's options come later and win: with decay=2 on the instrument and decay=1 on
        // the layer, the note gets 1.
        var options = new RecipeOptions([.. instrument.Options, .. line.Options]);
        // The voice and the layer take from the same options, and the check below sees what
        // neither wanted.
        var layer = new Layer(
            ReadVoice(instrument, options),
            Score.Parse(line.Score),
            options.Take("step", .1),
            options.Take("at", 0),
            options.Take("gain", 0).FromDecibels(),
            options.Take("pan", 0),
            (int)options.Take("pedal", 0),
            options.Take("loose", 0)
        );
        options.RequireAllTaken();
        return layer;
    }

    /// <summary>
    /// The text after an instrument's colon holds its partials, which only the struck kind uses.
    /// </summary>
    static Voice ReadVoice(Line line, RecipeOptions options) =>
        Voice.Create(
            line.Words.ElementAtOrDefault(2) ?? throw new FormatException("An instrument has a name and a kind"),
            options,
            line.Score
        );
}
