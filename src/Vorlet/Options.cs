/*
 * Turns command-line arguments into one checked set of options. Read starts from the defaults that
 * the properties carry, walks the arguments once from left to right, overwrites what each switch
 * names, and then refuses combinations that cannot work. Every refusal is a FormatException that
 * says what is wrong. The setters are private, so other classes can read the result but not change
 * it.
 */
using System.Globalization;

namespace Vorlet;

/// <summary>What stands on the command line.</summary>
public sealed record Options
{
    public const string Help = """
        vorlet                     opens the game
          --data DIR               keeps the player's progress there
          --language CODE          en ar de es fr hi id ja ko pt-BR ru th tr vi zh-Hans zh-Hant
          --seed N                 deals the same pieces every time
        Without a display:
          --offscreen --script F   plays what the file says; pictures go beside --out DIR
          --record FILE            and writes down what it sounds like, as a WAV file
          --gallery DIR            a picture of every screen and widget
          --bench                  measures frames and the busiest rules
          --balance                plays thousands of games by the tables and tells how they went
        """;

    /// <summary>
    /// DoNotVerify returns the path even if the folder does not exist yet. Without it the answer
    /// would be empty on a fresh system, and Combine would yield a plain "Vorlet" in the current
    /// directory.
    /// </summary>
    public string Data { get; private set; } =
        Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.ApplicationData,
                Environment.SpecialFolderOption.DoNotVerify
            ),
            "Vorlet"
        );
    public string Language { get; private set; } = "";
    /// <summary>
    /// Null means that no seed was given, so 0 stays usable as a seed.
    /// </summary>
    public int? Seed { get; private set; }
    public bool Offscreen { get; private set; }
    public string Script { get; private set; } = "";
    public string Out { get; private set; } = ".";
    public string Record { get; private set; } = "";
    public string Gallery { get; private set; } = "";
    public bool Bench { get; private set; }
    public bool Balance { get; private set; }

    public static Options Read(string[] args)
    {
        var options = new Options();
        for (var i = 0; i < args.Length; i++)
        {
            // Moves the loop's own index on, so the loop then steps past the value: for "--seed 7"
            // i goes from 0 to 1 here and to 2 in the loop. If nothing follows, i has already
            // moved, which is why the message names args[i - 1].
            string Next() => ++i < args.Length ? args[i] : throw new FormatException($"{args[i - 1]} needs a value.");
            switch (args[i])
            {
                case "--data":
                    options.Data = Next();
                    break;
                case "--language":
                    options.Language = Next();
                    break;
                case "--seed":
                    // Accepts a sign, as in -5, but 1.5 and 3000000000 are refused, the latter
                    // because it overflows an int.
                    options.Seed = int.TryParse(Next(), CultureInfo.InvariantCulture, out var seed)
                        ? seed
                        : throw new FormatException("--seed needs a whole number.");
                    break;
                case "--offscreen":
                    options.Offscreen = true;
                    break;
                case "--script":
                    options.Script = Next();
                    break;
                case "--out":
                    options.Out = Next();
                    break;
                case "--record":
                    options.Record = Next();
                    break;
                case "--gallery":
                    options.Gallery = Next();
                    break;
                case "--bench":
                    options.Bench = true;
                    break;
                case "--balance":
                    options.Balance = true;
                    break;
                default:
                    throw new FormatException($"{args[i]} is not known.\n{Help}");
            }
        }
        // These checks wait until all arguments are read, so --script may stand before or after
        // the switch that needs it.
        if (options is { Offscreen: true, Script: "" })
            throw new FormatException("--offscreen needs a --script to play.");
        if (options is { Record: not "", Script: "" })
            throw new FormatException("--record needs a --script to listen to.");
        return options;
    }
}
