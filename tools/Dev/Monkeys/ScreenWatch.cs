using Game.Home;
using Game.Modes.Hard;
using Vorlet;
using static Game.Shell.Ui.UIType;

namespace Dev.Monkeys;

/// <summary>
/// Checks in every frame that each screen lies over one that it may cover, and that the home page offers the score mode
/// that was played last.
/// </summary>
sealed class ScreenWatch
{
    bool wasHome;
    EGameMode lastPlayed = EGameMode.Tradition;

    /// <summary>The first thing that was wrong.</summary>
    public string? Fault { get; private set; }

    static UIManager Screens => UIManager.Instance;

    /// <summary>The open screens from back to front.</summary>
    static List<UIType> OpenScreens =>
        [
            .. Screens
                .GetLayer(UILayer.Page)
                .Children.Concat(Screens.GetLayer(UILayer.Dialog).Children)
                .Select(static node => node.Get<BaseUI>())
                .OfType<BaseUI>()
                .Where(static screen => Screens.IsUIOpened(screen.Type) && !screen.IsLeaving)
                .Select(static screen => screen.Type)
                .Where(static type => type != TransferUI),
        ];

    /// <summary>Call it at the end of every frame.</summary>
    public void Look(HeadlessGame game)
    {
        if (!Monkey.IsLoaded || OpenScreens is not [.., var front] open)
        {
            wasHome = false; // the game is starting
            return;
        }
        Fault ??= FindWrongMode(open) ?? ScreenOrder.FindFlaw(open) ?? ScreenOrder.FindRaisedNode(game, front);
    }

    string? FindWrongMode(List<UIType> open)
    {
        var isHome = open.Contains(HomePage);
        var hasOpened = isHome && !wasHome;
        wasHome = isHome;
        lastPlayed = open.LastOrDefault(ScreenOrder.IsPage, Unknown) switch
        {
            NormalPlayPage => EGameMode.Tradition,
            HellPlayPage => EGameMode.Hell,
            _ => lastPlayed,
        };
        if (!hasOpened || Screens.GetBaseUI(HomePage)?.Node is not HomePageUI { ModeToggle.SelectedMode: var offered })
            return null;
        var expected = HellManager.Instance.IsUnlocked ? lastPlayed : EGameMode.Tradition;
        return offered == expected ? null : $"The home page offers {offered}, but {expected} was played last.";
    }
}
