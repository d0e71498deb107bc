/*
 * Defines the command line, checks it and turns it into LaunchOptions. Parse makes an instance,
 * CreateCommand registers its options together with their validators, and invoking a valid result
 * calls the given function with what ReadOptions gathers. The option fields also serve as keys for
 * looking up the parsed values, so the command and the reading must use the same instance.
 */
using System.CommandLine;
using System.CommandLine.Invocation;
using System.CommandLine.Parsing;

namespace Vorlet;

/// <summary>The options of the program that players get. The developers' commands are in <c>tools/Dev</c>.</summary>
public sealed class CommandLine
{
    /// <summary>
    /// Separated by single spaces: IsLanguage splits it, and the help and error texts show it as it
    /// stands.
    /// </summary>
    const string Languages = "en ar de es fr hi id ja ko pt-BR ru th tr vi zh-Hans zh-Hant";

    readonly Argument<string> link = new("link")
    {
        Description = "A link to follow once the game has started, such as vorlet://activity",
        Arity = ArgumentArity.ZeroOrOne,
    };
    readonly Option<string> data = new("--data")
    {
        HelpName = "DIR",
        Description = "Where the progress is kept; without it, a script plays in a throw-away folder",
    };
    readonly Option<string> language = new("--language") { HelpName = "CODE", Description = $"One of {Languages}" };
    readonly Option<bool> debug = new("--debug") { Description = "Switch the debug console on" };
    readonly Option<string> server = new("--server")
    {
        HelpName = "URL",
        Description = "Use this game server instead of the one inside the game",
    };
    readonly Option<bool> serve = new("--serve") { Description = "Run only the server, at the address of --server" };
    readonly Option<string[]> set = new("--set")
    {
        HelpName = "NAME=VALUE",
        Description = "Override a setting, such as device.country=DE; can be repeated",
    };
    readonly Option<int> seed = new("--seed") { HelpName = "N", Description = "Deal the same pieces every time" };
    readonly Option<bool> offscreen = new("--offscreen") { Description = "Run without a display; needs --script" };
    readonly Option<string> script = new("--script")
    {
        HelpName = "FILE",
        Description = "Play the commands in this file instead of opening a window",
    };
    readonly Option<bool> guided = new("--guided")
    {
        Description = "Let the script meet a new player's guides instead of starting past them",
    };
    readonly Option<string> timedEvent = new("--event")
    {
        Description = "Let the script start on the third day, with this event installed: climb or garden",
    };
    /// <summary>
    /// The default is the current folder, so ReadOptions can demand a value even when the option is
    /// not given.
    /// </summary>
    readonly Option<string> pictures = new("--out")
    {
        HelpName = "DIR",
        Description = "Where the script's pictures are saved",
        DefaultValueFactory = _ => ".",
    };
    readonly Option<string> record = new("--record")
    {
        HelpName = "FILE",
        Description = "Save the game's sound as a WAV file; needs --script",
    };

    /// <summary>
    /// Private, because an instance is of use only to the command that Parse builds from it.
    /// </summary>
    CommandLine() { }

    /// <summary>Whether the game has texts in the language of this code.</summary>
    public static bool IsLanguage(string code) => Languages.Split(' ').Contains(code);

    /// <summary>Invoking the result shows help or a usage error, or calls <paramref name="play"/>.</summary>
    public static ParseResult Parse(string[] args, Func<LaunchOptions, int> play)
    {
        var parsed = new CommandLine().CreateCommand(play).Parse(args);
        // The action has this type only when parsing found errors; the error messages are still
        // printed.
        if (parsed.Action is ParseErrorAction error)
            error.ShowHelp = false; // it would bury the one line that matters
        return parsed;
    }

    RootCommand CreateCommand(Func<LaunchOptions, int> play)
    {
        var command = new RootCommand("A calm block puzzle.")
        {
            link,
            data,
            language,
            debug,
            server,
            serve,
            set,
            seed,
            offscreen,
            script,
            guided,
            timedEvent,
            pictures,
            record,
        };
        // Validators run while the arguments are parsed, so a wrong combination is reported before
        // play is ever called.
        link.Validators.Add(RequireLink);
        offscreen.Validators.Add(RequireScript);
        guided.Validators.Add(RequireScript);
        timedEvent.Validators.Add(RequireScript);
        record.Validators.Add(RequireScript);
        Require(data, static path => !string.IsNullOrWhiteSpace(path) && !File.Exists(path), "a folder");
        // This is a second validator on the same option, so a wrong event name given without a
        // script yields two errors.
        Require(timedEvent, static pack => pack is "climb" or "garden", "climb or garden");
        Require(script, static path => File.Exists(path), "a file that exists");
        Require(language, IsLanguage, $"one of {Languages}");
        // What play returns becomes the result of the invocation, which is the exit code.
        command.SetAction(parsed => play(ReadOptions(parsed)));
        return command;
    }

    /// <summary>
    /// Adds a check that looks only at an option given with exactly one value. A missing option
    /// passes, and a missing value is left to the parser's own rules.
    /// </summary>
    static void Require(Option<string> option, Func<string, bool> isValid, string expected) =>
        option.Validators.Add(given =>
        {
            if (given.Tokens is [var value] && !isValid(value.Value))
                given.AddError($"Option '{option.Name}' needs {expected}, not '{value.Value}'.");
        });

    // Otherwise a misspelt option would be taken for a link and silently ignored.
    static void RequireLink(ArgumentResult given)
    {
        if (given.Tokens is [var word] && !word.Value.Contains("://"))
            given.AddError($"'{word.Value}' is neither an option nor a link.");
    }

    /// <summary>
    /// Refuses an option that makes sense only while a script plays. A result is implicit when the
    /// parser made it from a default, without the user typing the option, and such a result must
    /// not demand a script.
    /// </summary>
    void RequireScript(OptionResult given)
    {
        if (!given.Implicit && given.GetResult(script) == null)
            given.AddError($"Option '{given.Option.Name}' needs '{script.Name}'.");
    }

    /// <summary>
    /// Turns the options that are short forms of settings into NAME=VALUE lines, followed by those
    /// of --set in the order given. For example, "--language de --debug --set a=b" yields
    /// device.language=de, debug=true and a=b.
    /// </summary>
    IEnumerable<string> ReadOverrides(ParseResult parsed)
    {
        // The value is null when the option is absent, and then no line is written, so the setting
        // is left alone.
        if (parsed.GetValue(language) is { } code)
            yield return $"device.language={code}";
        if (parsed.GetValue(debug))
            yield return "debug=true";
        if (parsed.GetValue(server) is { } address)
            yield return $"server.address={address}";
        foreach (var assignment in parsed.GetValue(set) ?? [])
            yield return assignment;
    }

    /// <summary>
    /// Seed goes through GetResult so that it stays null when the option is absent; GetValue would
    /// give 0, which could not be told from "--seed 0". A missing link becomes an empty string,
    /// whereas a missing script or folder stays null.
    /// </summary>
    LaunchOptions ReadOptions(ParseResult parsed) =>
        new()
        {
            DataFolder = parsed.GetValue(data),
            Set = [.. ReadOverrides(parsed)],
            Seed = parsed.GetResult(seed)?.GetValueOrDefault<int>(),
            Serve = parsed.GetValue(serve),
            Link = parsed.GetValue(link) ?? "",
            Script = parsed.GetValue(script),
            Guided = parsed.GetValue(guided),
            Event = parsed.GetValue(timedEvent),
            PictureFolder = parsed.GetRequiredValue(pictures),
            AudioFile = parsed.GetValue(record),
        };
}
