/*
 * Lists the starts from which a monkey run can begin: named players whose game is prepared in
 * code, and gallery screens opened directly. Each start is a record of a name, a few settings and
 * an optional Prepare action that takes a running HeadlessGame to the wanted state. The Prepare
 * methods change progress through the game's singletons, and reach pages and dialogs through
 * UIManager, GameMode and taps. Several call UnlockEverything first and build on what it leaves.
 */
using Dev.Gallery;
using Device.SignIn;
using Game.Events;
using Game.Events.Guides;
using Game.Events.LevelPages;
using Game.Home;
using Game.Modes;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Modes.Puzzle;
using Game.Online.Backup.Dialogs;
using Game.Props.Holder;
using Game.Props.Rotate;
using Vorlet;

namespace Dev.Monkeys;

/// <summary>The player whose game the monkey is given, and the screen that is open.</summary>
public sealed record StartingPoint(string Name)
{
    /// <summary>These do not work without the screen that opens them, so the monkey meets them only from there.</summary>
    static readonly UIType[] needTheirOpener =
    [
        UIType.RestartConfirm,
        UIType.RestartConfirmHell,
        UIType.Puzzle_ResultFailed,
        UIType.MagnetTutorial,
        UIType.BackupLoginNotice,
        UIType.BackupGetDataNotice,
    ];

    /// <summary>
    /// Each access builds new records. Without Prepare a start brings no steps of its own, so
    /// "fresh" and "day-1" differ only in name and in Guided.
    /// </summary>
    public static IEnumerable<StartingPoint> Players =>
        [
            new("fresh") { Guided = true },
            new("day-1"),
            new("climb") { Event = "climb" },
            new("garden") { Event = "garden" },
            new("late-climb") { Event = "climb", Prepare = EnterLateLevel },
            new("late-garden") { Event = "garden", Prepare = EnterLateLevel },
            new("day-10") { Event = "climb", Prepare = UnlockEverything },
            new("day-16")
            {
                Event = "garden",
                Prepare = GrowOld,
                Relaunches = true,
            },
            new("hard") { Prepare = EnterHardMode },
            new("puzzle") { Prepare = EnterPuzzle },
            new("backup") { NeedsNetwork = true, Prepare = BackUp },
            new("battle") { Prepare = EnterBattle },
        ];

    /// <summary>Every screen, opened as the gallery opens it.</summary>
    public static IEnumerable<StartingPoint> Screens =>
        ScreenSample
            .All.DistinctBy(static sample => sample.Type)
            .ExceptBy(needTheirOpener, static sample => sample.Type)
            .Select(static sample => new StartingPoint($"screen-{sample.Type}")
            {
                Event = sample.Event,
                Prepare = sample.Open,
                IsSample = true,
            });

    /// <summary>The screen may be open where the game would never open it.</summary>
    internal bool IsSample { get; init; }
    internal bool Guided { get; init; }
    internal bool NeedsNetwork { get; init; }
    internal string? Event { get; init; }

    /// <summary>Starts the game again and again, because much is decided by what the last run left behind.</summary>
    internal bool Relaunches { get; init; }
    internal Action<HeadlessGame>? Prepare { get; init; }

    /// <summary>
    /// Works on the singletons alone; the parameter gives it the shape that Prepare takes. Methods
    /// that build on it must call it first, because it also sets the living day and would overwrite
    /// a later one.
    /// </summary>
    static void UnlockEverything(HeadlessGame game)
    {
        Env.ModifyLivingDay(10);
        TraditionalManager.Instance.SetBestScore(3072);
        TraditionalManager.Instance.SaveRecords();
        HellManager.Instance.OnScoreChanged(3072);
        HolderManager.Instance.SetKeyCount(30);
        RotateManager.Instance.UnlockFromGuide();
        RotateManager.Instance.AddFromFree(4, needUpdate: true);
        PuzzleManager.Instance.OnScoreAdded(addedScore: 3000, bestScore: 3000);
    }

    static void GrowOld(HeadlessGame game)
    {
        UnlockEverything(game);
        // Fifteen days are 1,296,000 seconds. Moving the first launch back by that much makes
        // today the sixteenth day, which agrees with the living day set next.
        Env.FirstLaunchDateInSecond -= (int)TimeSpan.FromDays(15).TotalSeconds;
        // Replaces the 10 that UnlockEverything has just set.
        Env.ModifyLivingDay(16);
    }

    static void EnterLateLevel(HeadlessGame game)
    {
        // There must be a current event player here; both starts that use this method name an
        // Event.
        var player = ActivityManager.Instance.GetCurrentPlayer()!;
        // Counts back from the number of levels: with 20 levels the picks give 20, 20, 19, 18 or
        // 15. Zero is listed twice to favour the very end of the event.
        player.SkipToLevel(player.GetLevelCount() - game.App.Random.Pick(0, 0, 1, 2, 5));
        UIManager.Instance.Close(UIType.TotalScoreBubble);
        game.TryTap(game.One<ActivityEntry>());
        // Gives the level page time to open, since its play button is looked up only once, right
        // after.
        game.Run(seconds: 3);
        game.TryTap(game.All<LevelPageUI>().FirstOrDefault()?.playButton);
    }

    static void EnterHardMode(HeadlessGame game)
    {
        UnlockEverything(game);
        UIManager.Instance.Close(UIType.TotalScoreBubble);
        UIManager.Instance.Close(UIType.HomePage);
        // The mode changes only after the bubble and the home page are closed, so that they do not
        // stay open over the hard game.
        GameMode.Instance.ChangeMode(EGameMode.Hell);
    }

    static void EnterPuzzle(HeadlessGame game)
    {
        UnlockEverything(game);
        var puzzles = PuzzleManager.Instance;
        // Any key of the puzzle table may come up, so runs with different seeds start in different
        // puzzles.
        var level = game.App.Random.Pick([.. PuzzleConfig.GetDataSet().Keys]);
        puzzles.ClearGuide();
        UIManager.Instance.Close(UIType.HomePage);
        // AddPuzzle makes the entry, and its id, not the level, is what StartPuzzle takes.
        puzzles.StartPuzzle(puzzles.Supply.AddPuzzle(level)!.id, EPuzzleSource.PuzzlePage);
    }

    /// <summary>
    /// Walks from the menu through sign-in to the upload. The pauses matter, because each One call
    /// needs its screen to be there already.
    /// </summary>
    static void BackUp(HeadlessGame game)
    {
        UnlockEverything(game);
        UIManager.Instance.Close(UIType.TotalScoreBubble);
        UIManager.Instance.Show(UIType.MenuBgm);
        game.Run(seconds: 1);
        game.Tap(game.One<SettingUI>().Backup);
        game.Run(seconds: 1);
        game.Tap(game.One<BackupLogInUI>().FacebookLogInBtn);
        game.Run(seconds: 2);
        var panel = game.One<SignInPanel>();
        game.TryType(panel.AccountName, "Ada");
        game.TryType(panel.Password, "correct horse");
        game.Tap(panel.CreateAccount);
        // Waits for the screen itself, not for a fixed time, as the length of the sign-in is not
        // known beforehand.
        game.RunUntil(() => game.Front() is BackupHomeUI);
        game.Run(seconds: 3);
        game.Tap(game.One<BackupHomeUI>().UploadBtn);
        game.Run(seconds: 1);
        // Nothing runs after this tap, so the monkey takes over just as the upload has been
        // confirmed.
        game.Tap(game.One<LoadConfirmUI>().YesBtn);
    }

    /// <summary>
    /// Starts without UnlockEverything, so this player keeps the progress of the game as it was
    /// given.
    /// </summary>
    static void EnterBattle(HeadlessGame game)
    {
        UIManager.Instance.Close(UIType.TotalScoreBubble);
        UIManager.Instance.Close(UIType.HomePage);
        GameMode.Instance.ExitMode();
        UIManager.Instance.Show(UIType.BattlePlayPage);
    }
}
