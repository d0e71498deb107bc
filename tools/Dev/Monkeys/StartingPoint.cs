using Dev.Gallery;
using Game;
using Game.Modes;
using Game.Modes.Hard;
using Game.Modes.Puzzle;
using Game.Props.Holder;
using Game.Props.Rotate;
using Vorlet;

namespace Dev.Monkeys;

/// <summary>The player whose game the monkey is given, and the screen that is open.</summary>
public sealed record StartingPoint(string Name)
{
    /// <summary>Opened by themselves, these would stay for ever. The monkey meets them from the screens that open them.</summary>
    static readonly UIType[] closedByTheirOpener =
    [
        UIType.RestartConfirm,
        UIType.RestartConfirmHell,
        UIType.MagnetTutorial,
        UIType.BackupLoginNotice,
        UIType.BackupGetDataNotice,
    ];

    public static IEnumerable<StartingPoint> Players =>
        [
            new("fresh") { Guided = true },
            new("day-1"),
            new("climb") { Event = "climb" },
            new("garden") { Event = "garden" },
            new("day-10") { Event = "climb", Prepare = UnlockEverything },
            new("hard") { Prepare = EnterHardMode },
            new("battle") { Prepare = EnterBattle },
        ];

    /// <summary>Every screen, opened as the gallery opens it.</summary>
    public static IEnumerable<StartingPoint> Screens =>
        ScreenSample
            .All.DistinctBy(static sample => sample.Type)
            .ExceptBy(closedByTheirOpener, static sample => sample.Type)
            .Select(static sample => new StartingPoint($"screen-{sample.Type}")
            {
                Event = sample.Event,
                Prepare = sample.Open,
            });

    internal bool Guided { get; init; }
    internal string? Event { get; init; }
    internal Action<HeadlessGame>? Prepare { get; init; }

    static void UnlockEverything(HeadlessGame game)
    {
        Env.ModifyLivingDay(10);
        HellManager.EnableHellMode();
        HolderManager.Instance.AddKeyForDebug(30);
        RotateManager.Instance.UnlockFromGuide();
        RotateManager.Instance.AddFromDebug(4);
        PuzzleManager.Instance.OnScoreAdded(addedScore: 3000, bestScore: 3000);
    }

    static void EnterHardMode(HeadlessGame game)
    {
        UnlockEverything(game);
        UIManager.Instance.Close(UIType.TotalScoreBubble);
        UIManager.Instance.Close(UIType.HomePage);
        GameMode.Instance.ChangeMode(EGameMode.Hell);
    }

    static void EnterBattle(HeadlessGame game)
    {
        UIManager.Instance.Close(UIType.TotalScoreBubble);
        UIManager.Instance.Close(UIType.HomePage);
        GameMode.Instance.ExitMode();
        UIManager.Instance.Show(UIType.BattlePlayPage);
    }
}
