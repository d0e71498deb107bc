using System.Text.RegularExpressions;
using Game.Events;
using Game.Modes;
using Game.Props;
using Game.Props.Holder;
using Game.Tutorials;
using Vorlet;
using static Game.Shell.Ui.UIType;

namespace Dev.Monkeys;

/// <summary>A page that was left open for hours must show the texts and marks of the same page opened anew.</summary>
static partial class LeftPage
{
    /// <summary>Opens the page in front anew, if it is the home page, a score game or an event's path of levels.</summary>
    public static string? FindStaleMark(HeadlessGame game)
    {
        game.Run(seconds: 25); // the hour and the day are looked at once a second, and an offer stays for twenty
        if (game.App.Paused || !Monkey.IsLoaded || GuideManager.Instance.IsTutorialRunning)
            return null;
        var page = UIManager.Instance.Front;
        var left = Marks(game, page);
        if (!OpenAnew(page))
            return null;
        game.Run(.2f); // no longer, or another minute may begin
        if (UIManager.Instance.Front != page)
            return null; // something came with the new visit
        var anew = Marks(game, page);
        var stale = string.Join(" | ", left.Except(anew));
        var missing = string.Join(" | ", anew.Except(left));
        return stale + missing == "" ? null : $"Left open, {page} shows {stale} instead of {missing}.";
    }

    static bool OpenAnew(UIType page)
    {
        var mode = GameMode.Instance.CurGameMode;
        switch (page)
        {
            case HomePage:
                UIManager.Instance.Close(page);
                UIManager.Instance.Show(page);
                return true;
            case NormalPlayPage or HellPlayPage:
                GameMode.Instance.ExitMode();
                GameMode.Instance.ChangeMode(mode);
                return true;
            case UIType.ActivityLevelPage when ActivityManager.Instance.GetCurrentPlayer() is { } player:
                UIManager.Instance.Close(page);
                UIManager.Instance.Show(page, new ActivityLevelPageArgs(player));
                return true;
            default:
                return false;
        }
    }

    // Without the counts of props and keys, which may trail the score bar by a minute.
    static HashSet<string> Marks(HeadlessGame game, UIType page) =>
        [
            .. game.All<Text>()
                .Where(text => IsVisible(text) && text.FindInParents<BaseUI>()?.Type == page)
                .Where(static text =>
                    text.FindInParents<PropButton>() == null && text.FindInParents<HolderUI>() == null
                )
                .Select(static text =>
                    text.Parent is Badge badge
                        ? $"({text.Value}) {badge.Color}"
                        : SmallestUnit().Replace(text.Value, "")
                ),
        ];

    static bool IsVisible(Node? node)
    {
        var isActive = node!.ActiveInTree;
        while (node is { Alpha: > 0 })
            node = node.Parent;
        return isActive && node == null;
    }

    // A countdown is written anew only as often as this changes, and the last seconds of a short one stay.
    [GeneratedRegex(@"(?<=\d\D+)\d+(?=\D*$)")]
    private static partial Regex SmallestUnit();
}
