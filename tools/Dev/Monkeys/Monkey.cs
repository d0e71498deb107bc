/*
 * Plays a game by random gestures until a check fails. Play starts the game, makes one gesture at
 * a time and then calls Inspect, at set intervals also LetRest and WalkHome; the first text that
 * one of them returns ends the run. The machine owns the game and replaces it on a restart, so the
 * code here reads Game anew through it. Note is handed to the gestures as a callback and builds
 * the trail.
 */
using Game.Home;
using Game.Tutorials.Overlay;
using Vorlet;

namespace Dev.Monkeys;

/// <summary>Gives a game random input until something goes wrong. The same start and seed give the same input.</summary>
public sealed class Monkey : IDisposable
{
    const int GesturesPerRest = 5;
    const int SecondsToComeToRest = 20;
    const int GesturesPerWalkHome = 150;
    const int GesturesPerRelaunch = 30;
    const int StepsToGetHome = 500;

    readonly StartingPoint start;
    readonly Machine machine;
    readonly Random random;
    readonly Gestures gestures;

    public Monkey(StartingPoint start, int seed)
    {
        this.start = start;
        machine = new(start, seed);
        random = new(seed);
        gestures = new(machine, random, Note);
    }

    /// <summary>What the monkey has done, with the screens that were open.</summary>
    public List<string> Trail { get; } = [];
    public HashSet<UIType> Seen { get; } = [];
    public HeadlessGame Game => machine.Game;

    /// <summary>False while the game asks for consent.</summary>
    internal static bool IsLoaded => UIManager.Exists && UIManager.Instance.GameModuleInit;
    /// <summary>
    /// Follows the order of the enum, not of the layers, and is empty until the game has loaded.
    /// </summary>
    static List<UIType> OpenScreens =>
        IsLoaded ? [.. Enum.GetValues<UIType>().Where(UIManager.Instance.IsUIOpened)] : [];

    /// <summary>
    /// An open home page is not enough: its start button must be within reach, so a dialog that
    /// covers it counts as not home.
    /// </summary>
    bool IsHome => OpenScreens.Contains(UIType.HomePage) && Game.CanReach(Game.One<HomePageUI>().Start);

    /// <summary>Returns the first fault, or null.</summary>
    public string? Play(int count)
    {
        Game.Start();
        start.Prepare?.Invoke(Game);
        Game.Run(0); // or a restart could come before anyone has seen the screen
        machine.IsSlow = true;
        for (var made = 1; made <= count; made++)
        {
            // Restarts before gestures 30, 60 and so on, so the checks after that gesture cover
            // the restart too.
            if (start.Relaunches && made % GesturesPerRelaunch == 0)
                gestures.Restart();
            gestures.MakeOne();
            var mustGoHome = made == count || made % GesturesPerWalkHome == 0;
            var mayRest = made % GesturesPerRest == 0;
            // Gesture 150 is inspected, rests and then heads home; a fault in one check skips the
            // later ones.
            if ((Inspect() ?? (mayRest ? LetRest() : null) ?? (mustGoHome ? WalkHome() : null)) is { } fault)
                return fault;
        }
        return null;
    }

    void Note(string gesture)
    {
        var screens = OpenScreens;
        Seen.UnionWith(screens);
        var panel = Game.App.SystemLayer.FrontPanel?.GetType().Name;
        Trail.Add($"{Game.App.Clock.Now:dd HH:mm:ss.ff} [{string.Join(' ', screens)}] {panel} {gesture}");
    }

    string? Inspect()
    {
        // A game that wants to quit is started again first, so the checks below see the new run,
        // while the machine still keeps the errors of the old one.
        if (Game.App.WantsToQuit)
            machine.QuitAndStart(TimeSpan.Zero);
        machine.CountProps();
        if (machine.Errors.Any())
            return machine.Errors.First().ToString();
        return Belongings
                .Count()
                .Where(static each => each.Value < 0)
                .Select(static each => $"The player's {each.Key}: {each.Value}.")
                .FirstOrDefault()
            ?? machine.Loss
            ?? (start.IsSample ? null : machine.Flaw ?? gestures.StaleMark);
    }

    string? LetRest()
    {
        if (!IsLoaded)
            return null;
        Note("rest");
        // A flaw may be a movement under way, so only one that outlasts twenty game seconds is
        // returned.
        for (var seconds = 0; seconds < SecondsToComeToRest && RestingBoard.FindFlaw(Game) != null; seconds++)
            Game.Run(seconds: 1);
        return RestingBoard.FindFlaw(Game);
    }

    /// <summary>Looks for the way out without a restart: by Escape, by the buttons, and by doing as a guide says.</summary>
    string? WalkHome()
    {
        Note("head for home");
        for (var step = 0; step < StepsToGetHome; step++)
        {
            if (IsHome || Game.App.WantsToQuit)
                return Inspect();
            // Takes turns: steps 0, 3, 6 press Escape, 1, 4, 7 tap a widget, and 2, 5, 8 make a
            // good move or, failing that, tap where a guide's finger points.
            if (step % 3 == 0)
                gestures.Escape();
            else if (step % 3 == 1)
                gestures.TapWidget();
            else if (!gestures.MakeMove(well: true) && Game.All<Finger>() is [var finger, ..])
                Game.Tap(finger.WorldPosition);
            for (var looks = 0; looks < 3 && !IsHome; looks++)
                Game.Run(.25f);
        }
        return Inspect() ?? $"No way leads home from {string.Join(", ", OpenScreens)}.";
    }

    public void Dispose() => machine.Dispose();
}
