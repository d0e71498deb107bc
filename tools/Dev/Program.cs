/*
 * Command line of the developer tools. The top-level statements gather one subcommand per tool,
 * parse the arguments and run the chosen one. Each local function declares a command's arguments
 * and options and attaches an action, which reads the parsed values and hands them to the class
 * that does the work. The option objects serve as keys for reading their values, so the action
 * must use the same instances that were added to the command.
 */
using System.CommandLine;
using Dev.Balance;
using Dev.Benchmarks;
using Dev.Gallery;
using Dev.Monkeys;
using Dev.ThirtyDays;

var root = new RootCommand("Tools for Vorlet's developers. './dev format [PATH...]' lays out the code with CSharpier.")
{
    GalleryCommand(),
    ShowcaseCommand(),
    BenchCommand(),
    ProbeCommand(),
    BalanceCommand(),
    ThirtyDaysCommand(),
    MonkeyCommand(),
};
// The result of Invoke becomes the exit code of the process, so that scripts can tell a failure,
// such as arguments that do not parse.
return root.Parse(args).Invoke();

static Command GalleryCommand()
{
    var folder = new Argument<string>("DIR") { Description = "Where the pictures are saved" };
    var language = new Option<string>("--language")
    {
        HelpName = "CODE",
        Description = "Draw in this language instead of each picture's usual ones",
    };
    var only = new Option<string>("--only")
    {
        HelpName = "WORD",
        Description = "Draw only the pictures whose name contains this word",
    };
    var command = new Command("gallery", "Save a picture of every screen and widget") { folder, language, only };
    // Only the folder is required. A missing --language or --only arrives as null.
    command.SetAction(parsed =>
        new GalleryRenderer(parsed.GetRequiredValue(folder), parsed.GetValue(language), parsed.GetValue(only)).Render()
    );
    return command;
}

static Command ShowcaseCommand()
{
    var command = new Command("showcase", "Make the README's pictures anew");
    // The folder is a relative path and no option changes it.
    command.SetAction(_ => Showcase.Render("docs/pictures"));
    return command;
}

static Command BenchCommand()
{
    var name = new Argument<string>("NAME")
    {
        Description = "Run only this benchmark",
        Arity = ArgumentArity.ZeroOrOne,
    };
    // The names come from the runner itself, so a new benchmark is accepted without a change here,
    // and a mistyped one is refused while parsing. Without a name, Run receives null.
    name.AcceptOnlyFromAmong([.. BenchmarkRunner.Names]);
    var command = new Command("bench", "Measure frames and the busiest rules") { name };
    command.SetAction(parsed => BenchmarkRunner.Run(parsed.GetValue(name)));
    return command;
}

static Command ProbeCommand()
{
    var bench = new Argument<string>("BENCH");
    var subject = new Argument<string>("SUBJECT");
    // The command's name is taken from FreshProcess, so that both sides use the same word.
    var command = new Command(FreshProcess.Command) { bench, subject };
    // Leaves the command out of the help, though it can still be run.
    command.Hidden = true;
    command.SetAction(parsed =>
        BenchmarkRunner.Probe(parsed.GetRequiredValue(bench), parsed.GetRequiredValue(subject))
    );
    return command;
}

static Command BalanceCommand()
{
    var only = new Argument<string>("WHAT") { Description = "Simulate only this", Arity = ArgumentArity.ZeroOrOne };
    only.AcceptOnlyFromAmong("modes", "levels");
    var command = new Command("balance", "Simulate thousands of games and event levels with the current tables")
    {
        only,
    };
    command.SetAction(parsed =>
    {
        // The two tests exclude each other's word: "modes" runs only the first simulation,
        // "levels" only the second, and no argument, being null, passes both and runs both.
        if (parsed.GetValue(only) != "levels")
            BalanceSimulation.Run();
        if (parsed.GetValue(only) != "modes")
            LevelBalance.Run();
    });
    return command;
}

static Command ThirtyDaysCommand()
{
    var seed = new Option<int>("--seed")
    {
        Description = "Another seed is another month",
        DefaultValueFactory = _ => 1,
    };
    // The default also satisfies GetRequiredValue below, so the language is never missing there.
    var language = new Option<string>("--language") { HelpName = "CODE", DefaultValueFactory = _ => "en" };
    var pictures = new Option<string>("--out") { HelpName = "DIR", Description = "Save a picture of each screen met" };
    var command = new Command("thirty-days", "Let a bot play a fresh install for a month, and list what goes wrong")
    {
        seed,
        language,
        pictures,
    };
    command.SetAction(parsed =>
        MonthReport.Run(parsed.GetValue(seed), parsed.GetRequiredValue(language), parsed.GetValue(pictures))
    );
    return command;
}

static Command MonkeyCommand()
{
    var only = new Option<string>("--only")
    {
        HelpName = "WORD",
        Description = "Start only from the players and screens whose name contains this word",
    };
    var seed = new Option<int>("--seed") { Description = "The first seed", DefaultValueFactory = _ => 1 };
    var seeds = new Option<int>("--seeds") { Description = "How many seeds to try", DefaultValueFactory = _ => 1 };
    // Nullable, so that leaving the option out differs from giving 0.
    var gestures = new Option<int?>("--gestures")
    {
        Description = "The length of each run; short runs stay near their start",
    };
    var folder = new Option<string>("--out")
    {
        HelpName = "DIR",
        Description = "Save the trail and a picture of each fault",
    };
    var command = new Command("monkey", "Give the game random input, and list what goes wrong")
    {
        only,
        seed,
        seeds,
        gestures,
        folder,
    };
    // A missing --only is turned into an empty word before it reaches Run, while a missing
    // --gestures is passed on as null.
    command.SetAction(parsed =>
        new MonkeyReport(parsed.GetValue(folder)).Run(
            parsed.GetValue(only) ?? "",
            parsed.GetValue(seed),
            parsed.GetValue(seeds),
            parsed.GetValue(gestures)
        )
    );
    return command;
}
