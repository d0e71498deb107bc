/*
 * Makes random gestures on the game that the machine runs, to drive it into states a careful
 * player would seldom reach. MakeOne draws one gesture from the weighted lots, performs it and
 * lets a random time pass. Most gestures choose their target with PickWidget or Moves.Find and
 * report through note what they are about to do. Some go round the pointer and change the window,
 * the clock, the network or the process itself. After a long absence, LookForStaleMarks records
 * the first outdated mark.
 */
using Device.Links;
using Game.Board.Pieces;
using Game.Modes;
using Game.Modes.ScoreGame;
using Game.Props.Rotate;
using Game.Tutorials;
using Vorlet;

namespace Dev.Monkeys;

/// <summary>All that the monkey can do to a game, and how often it does each.</summary>
sealed class Gestures(Machine machine, Random random, Action<string> note)
{
    /// <summary>
    /// Text for any field: plain words, numbers including one beyond the range of an int, a blank,
    /// markup with format braces and a backslash, scripts that need shaping, and one of 300
    /// letters.
    /// </summary>
    static readonly string[] words =
    [
        "Ada",
        "2",
        "4",
        "-1",
        "99999999999",
        " ",
        "correct horse",
        "a@b.example",
        "<b>{0}</color>%s\\\"",
        "مرحبا 👩‍👩‍👧 น้ำ",
        new('W', 300),
    ];
    static readonly (int Width, int Height)[] windows = [(540, 960), (1920, 1080), (400, 1200), (800, 800), (90, 160)];

    /// <summary>
    /// The weights count only in relation to each other. For each Gestures object every weight is
    /// multiplied once by 0, 1 or 5, so a weight of 40 becomes 0, 40 or 200 entries in the lots,
    /// and a gesture with 0 never comes from them.
    /// </summary>
    static readonly (int Weight, Action<Gestures> Make)[] repertoire =
    [
        (300, static g => g.TapWidget()),
        (50, static g => g.TapTwice()),
        (30, static g => g.TapTwoWidgets()),
        (40, static g => g.CrowdOneFrame()),
        (50, static g => g.TapAnywhere()),
        (50, static g => g.DragAnywhere()),
        (200, static g => g.Play()),
        (60, static g => g.SpendRotation()),
        (15, static g => g.GainPoints()),
        (15, static g => g.LoseAndLeave()),
        (40, static g => g.InterruptPress()),
        (70, static g => g.Escape()),
        (40, static g => g.Type()),
        (40, static g => g.FillInForm()),
        (15, static g => g.Scroll()),
        (20, static g => g.Minimise()),
        (10, static g => g.Resize()),
        (10, static g => g.SwitchPointer()),
        (25, static g => g.Linger()),
        (15, static g => g.Draw()),
        (5, static g => g.SkipHours()),
        (3, static g => g.SwitchNetwork()),
        (3, static g => g.FollowLink()),
        (8, static g => g.Restart()),
    ];

    /// <summary>Each monkey has its own habits. One that never presses Escape gets deeper than one that does all evenly.</summary>
    readonly Action<Gestures>[] lots =
    [
        .. repertoire.SelectMany(gesture => Enumerable.Repeat(gesture.Make, gesture.Weight * random.Pick(0, 1, 1, 5))),
    ];

    /// <summary>The first thing that a page left open for hours has not kept up to date.</summary>
    public string? StaleMark { get; private set; }

    /// <summary>
    /// Looked up on each use and not stored, so that after a restart the gestures act on the game
    /// the machine then has.
    /// </summary>
    HeadlessGame Game => machine.Game;
    App App => Game.App;
    Vector2 Anywhere => random.PointIn(App.Root.Size);
    /// <summary>
    /// Draws anew at each reading, so callers copy it to a local before they note and use it. Three
    /// times in four it is zero.
    /// </summary>
    TimeSpan Absence => random.OneIn(4) ? TimeSpan.FromHours(random.Pick(1, 16, 24, 24, 24 * 7)) : TimeSpan.Zero;

    public void MakeOne()
    {
        random.Pick(lots)(this);
        // The pause may be zero, so that the next gesture can meet animations that have barely
        // begun.
        Game.Run(random.Pick(0, 0, .1f, .2f, .4f, 1));
    }

    Vector2 PickWidget(string verb)
    {
        // A node may carry several pressable or draggable components; Distinct keeps it from being
        // picked more often for that.
        var widgets = Game.All<Component>()
            .Where(static each => each is IPressable or IDrag)
            .Select(static each => each.Node)
            .Distinct()
            .Where(Game.CanReach)
            .ToList();
        // With nothing to reach, a random point is returned and no note is made.
        if (widgets.Count == 0)
            return Anywhere;
        var widget = random.Pick(widgets);
        note($"{verb} {widget.GetType().Name} \"{widget.Find<Text>()?.Value}\" at {widget.WorldCenter:0}");
        return widget.WorldCenter;
    }

    public void TapWidget() => Game.Tap(PickWidget("tap"));

    void TapTwice()
    {
        var point = PickWidget("tap twice");
        Game.Tap(point);
        Game.Run(random.Pick(0, .1f, .25f));
        // The point is not looked up again, so the second tap hits whatever lies there by now,
        // perhaps a screen that the first one opened.
        Game.Tap(point);
    }

    /// <summary>
    /// Both points are picked before the first tap, so the second target may be covered or gone
    /// when its turn comes.
    /// </summary>
    void TapTwoWidgets() => Array.ForEach([PickWidget("tap first"), PickWidget("and then")], Game.Tap);

    /// <summary>After a stall, one long frame gets all the input that has piled up.</summary>
    void CrowdOneFrame()
    {
        // One to three taps, since the upper bound is exclusive. They go straight to the pointer,
        // and one frame of .3 seconds then handles them together.
        for (var taps = random.Next(1, 4); taps > 0; taps--)
        {
            var point = PickWidget("in one frame, tap");
            App.Pointer.Press(point);
            App.Pointer.Release(point);
        }
        // The assignment inside the condition is intended: it sets the key for this frame or
        // clears it, and notes it only when set.
        if (App.Pointer.BackKey = random.OneIn(3))
            note("in the same frame, Escape");
        App.Frame(deltaSeconds: .3f);
    }

    void TapAnywhere()
    {
        note("tap anywhere");
        Game.Tap(Anywhere);
    }

    void DragAnywhere() => Game.Drag(PickWidget("drag"), Anywhere);

    void Play()
    {
        var moves = random.Pick(1, 3, 10, 40);
        var well = !random.OneIn(3);
        // The counter is already lowered inside the loop: with 3 moves the body sees 2, 1 and 0.
        // After the last move it adds no pause, because MakeOne adds its own.
        while (moves-- > 0 && MakeMove(well))
            Game.Run(moves == 0 ? 0 : random.Pick(0, .3f, .6f));
    }

    /// <summary>Returns false if no board is in front.</summary>
    public bool MakeMove(bool well)
    {
        // IsLoaded is tested first, so that no move is looked for in a game that is still loading.
        if (!Monkey.IsLoaded || Moves.Find(Game, random, well) is not { } move)
            return false;
        note("move");
        Game.Hold(move.Piece.WorldCenter, move.To, seconds: .1f);
        Game.Run(.05f); // a longer press would drag a piece that a tap should rotate
        // Now and then something interrupts while the piece is held. The release follows in any
        // case, so the pointer does not stay down.
        if (random.OneIn(25))
            Interrupt();
        Game.Release();
        return true;
    }

    /// <summary>Turns a piece and makes a move, which costs a rotation if it is that piece's.</summary>
    void SpendRotation()
    {
        if (!Monkey.IsLoaded)
            return;
        // Tries each rotate button in turn, and TryTap skips those that cannot be reached.
        if (!RotateManager.Instance.InRotateMode)
            foreach (var button in Game.All<RotateWidget>().Concat<Node>(Game.All<RotatePropPanel>()))
                Game.TryTap(button);
        if (Moves.Find(Game, random, well: true) is not { Piece: var piece })
            return;
        note("turn a piece");
        Game.Tap(piece);
        Game.Run(.3f);
        // Searches for a move afresh, so it may place another piece than the one just turned.
        MakeMove(well: true);
    }

    /// <summary>
    /// The running score game, or null while loading, outside play, in a tutorial or in guide mode.
    /// The loading test comes first and keeps the later ones from running too early.
    /// </summary>
    static ScoreGameController? GameInPlay =>
        Monkey.IsLoaded
        && ScoreGameController.IsInPlay
        && !GuideManager.Instance.IsTutorialRunning
        && GameMode.Instance.GetCurrentGameController() is ScoreGameController game
        && !game.GetBlockSlotDataManager().IsGuideMode
            ? game
            : null;

    /// <summary>Stands for a long and good game, which brings gifts, trophies and puzzles.</summary>
    void GainPoints()
    {
        if (GameInPlay is not { } game)
            return;
        var points = random.Pick(250, 600, 2400);
        note($"gain {points} points");
        // Posted to the app instead of called here, so the points are added when the app handles
        // its posted work.
        App.Post(() => game.CheatAddScore(points));
    }

    /// <summary>A lost game needs some seconds to end, and the player may spend them elsewhere.</summary>
    void LoseAndLeave()
    {
        if (GameInPlay is not { } game)
            return;
        note("lose");
        var stripes = new int[10, 10];
        // Fills every other column, shifted by one in the last row: cell 12 gives 0, but cell 92
        // gives (92 + 1) % 2 = 1. So no row or column is full, and no two free cells lie side by
        // side in a row.
        for (var cell = 0; cell < stripes.Length; cell++)
            stripes[cell / 10, cell % 10] = (cell + cell / 90) % 2;
        App.Post(() =>
            game.NewTutorialGame([118, 118, 118], -1, BlockSlotDataManager.InvalidPos, stripes, false, null, false)
        );
        // The wait decides how far the end of the game has got when the player leaves.
        Game.Run(random.Pick(0, .3f, 1, 1.5f, 3));
        random.Pick<Action>(Escape, Escape, Restart, TapWidget)();
        for (var taps = random.Next(4); taps > 0; taps--)
        {
            Game.Run(random.Pick(.1f, .3f, .6f));
            TapWidget();
        }
    }

    void Draw()
    {
        // Runs the drawing code without producing pixels, so errors in drawing surface at little
        // cost.
        using var canvas = new SKNoDrawCanvas(540, 960);
        App.Stage.Draw(canvas);
    }

    void InterruptPress()
    {
        var point = PickWidget("hold");
        // Half the time the pointer stays on the widget, otherwise it has moved elsewhere before
        // the interruption.
        Game.Hold(point, random.OneIn(2) ? point : Anywhere);
        Interrupt();
        Game.Run(random.Pick(0, .3f, 1.5f));
        Game.Release();
    }

    void Interrupt() => random.Pick<Action>(Escape, Escape, Minimise, Resize, LoseFocus, Linger)();

    public void Escape()
    {
        note("Escape");
        Game.Back();
    }

    void Type()
    {
        // Without a focused field there is nothing to type into, and the gesture passes unnoted.
        if (App.Keyboard.Focus == null)
            return;
        var word = random.Pick(words);
        note($"type {word}");
        Game.Type(word);
        for (var keys = random.Next(4); keys > 0; keys--)
            Game.Press(random.Pick(Enum.GetValues<Key>()), selects: random.OneIn(3));
    }

    /// <summary>Types what a form accepts, so that the screens behind it are met too.</summary>
    void FillInForm()
    {
        // The filter is lazy, so a field is tested for reach only when its turn comes, after the
        // earlier ones have been filled.
        foreach (var field in Game.All<TextField>().Where(Game.CanReach))
        {
            note("fill in a field");
            Game.Tap(field);
            // Selects the old content, so that the new text replaces it.
            Game.Press(Key.SelectAll);
            Game.Type(field.IsPassword ? "correct horse" : "Ada");
        }
    }

    void Scroll()
    {
        Game.Hover(PickWidget("scroll"));
        // Turns the wheel by -1200 to 1200 in steps of 120; zero is possible.
        App.Pointer.Wheel(new(0, random.Next(-10, 11) * 120));
    }

    void LoseFocus()
    {
        note("lose the focus");
        App.Focus(false);
        Game.Run(.3f);
        App.Focus(true);
    }

    void Minimise()
    {
        var absence = Absence;
        note($"minimise for {absence}");
        // Focus goes before the pause and returns after it, and the time passes in between, while
        // the app is paused.
        App.Focus(false);
        App.Pause(true);
        Game.SkipTime(absence);
        App.Pause(false);
        App.Focus(true);
        LookForStaleMarks(absence);
    }

    void Resize()
    {
        var (width, height) = random.Pick(windows);
        note($"resize to {width} x {height}");
        App.Resize(width, height);
    }

    void SwitchPointer() => Game.PointerKind = random.Pick(PointerKind.Mouse, PointerKind.Touch);

    void Linger()
    {
        note("linger");
        Game.Run(random.Pick(2, 3, 7));
    }

    void SkipHours()
    {
        var hours = random.Pick(1, 15, 24, 24 * 5);
        note($"leave it open for {hours} hours");
        // Unlike in Minimise, the app is neither paused nor out of focus while the hours pass.
        Game.SkipTime(TimeSpan.FromHours(hours));
        LookForStaleMarks(TimeSpan.FromHours(hours));
    }

    void LookForStaleMarks(TimeSpan absence)
    {
        // Without an absence nothing is checked, and once a mark has been found the search is not
        // run again.
        if (absence > TimeSpan.Zero)
            StaleMark ??= LeftPage.FindStaleMark(Game);
    }

    void SwitchNetwork()
    {
        note("switch the network");
        machine.IsOnline = !machine.IsOnline;
    }

    void FollowLink()
    {
        note("follow a link");
        LinkService.Instance.Open("vorlet://activity");
    }

    public void Restart()
    {
        var absence = Absence;
        // Two restarts in three kill the game; the others let it quit.
        var isKilled = !random.OneIn(3);
        note($"{(isKilled ? "kill" : "quit")}, and start after {absence}");
        if (isKilled)
            machine.KillAndStart(absence);
        else
            machine.QuitAndStart(absence);
    }
}
