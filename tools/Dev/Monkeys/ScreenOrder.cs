using Game.Shell.Widgets.Pictures;
using Vorlet;
using static Game.Shell.Ui.UIType;

namespace Dev.Monkeys;

/// <summary>Says which screen may lie over which.</summary>
static class ScreenOrder
{
    static readonly UIType[] scorePages = [NormalPlayPage, HellPlayPage];
    static readonly UIType[] playPages = [.. scorePages, PuzzlePlayPage, ActivityPlayPage, BattlePlayPage];
    static readonly UIType[] results = [NewResult, ResultHell];
    static readonly UIType[] menus = [Menu, MenuBgm, Setting, SettingMusic, SettingHell, SettingHellMusic];

    /// <summary>These point at something on the play page, and raise it above themselves.</summary>
    static readonly UIType[] lessons = [MagnetTutorial, FirstGift, FirstRotateGift];

    /// <summary>What comes unasked, and the only screens over which it may open.</summary>
    static readonly Dictionary<UIType, UIType[]> places = new()
    {
        // A classic or hard game
        [MagnetTutorial] = scorePages,
        [FirstRotateGift] = scorePages,
        [FirstGift] = scorePages,
        [GiftReward] = scorePages,
        [Trophy] = scorePages,
        [Revival] = scorePages,
        [NewResult] = [NormalPlayPage],
        [ResultHell] = [HellPlayPage],

        // Puzzles
        [Puzzle_TaskGuide] = [PuzzlePlayPage],
        [Puzzle_HintGuide] = [PuzzlePlayPage],
        [Puzzle_ResultFailed] = [PuzzlePlayPage],
        [Puzzle_ResultSucceed] = [PuzzlePlayPage, HomePage],

        // Events
        [ActivityLevelSucceed] = [ActivityPlayPage],
        [ActivityLevelFailure] = [ActivityPlayPage],
        [ActivityTutorial] = [ActivityLevelPage],
        [ActivityComplete] = [ActivityLevelPage],

        // Announcements and invitations
        [HellGuide] = [HomePage, NormalPlayPage],
        [Puzzle_Guide] = [HomePage, .. scorePages],
        [ActivityGuide] = [HomePage],
        [ActivityTimeOverDialog] = [HomePage],
        [DailyRewardPopup] = [HomePage],
        [SurveyGuide] = [HomePage],
        [TotalScoreBubble] = [HomePage],

        // Prompts
        [Android13Push] = [NormalPlayPage, HomePage, NewResult],
        [Rate] = [.. results, Puzzle_Task, .. menus],

        // Ads and videos
        [PreloadAD] =
        [
            HomePage,
            .. playPages,
            .. results,
            Rate, // it stays out of sight until the ad is over
            Revival,
            MagnetAdTip,
            RewardADFail,
            Puzzle_TaskGuide,
            Puzzle_ExitConfirm,
            Puzzle_HintGuide,
            Puzzle_ResultSucceed,
            ActivityLevelSucceed,
            ActivityLevelFailure,
        ],
    };

    /// <summary>What the player opens on certain pages, and what must not outlast them.</summary>
    static readonly (UIType[] Pages, UIType[] Dialogs)[] belongings =
    [
        ([HomePage], [Menu, MenuBgm, ExitConfirm, StatisticsData]),
        ([NormalPlayPage], [Setting, SettingMusic, DashBoard]),
        ([NormalPlayPage, ActivityPlayPage], [RestartConfirm]),
        ([HellPlayPage], [SettingHell, SettingHellMusic, RestartConfirmHell]),
        ([PuzzlePlayPage], [Puzzle_ExitConfirm, Puzzle_ExitConfirmBox, Puzzle_KeyTips]),
        ([BattlePlayPage], [BattleNotify, BattleChoose]),
    ];

    /// <summary>Whether the screen fills the window. An event's pages are dialogs to the game.</summary>
    public static bool IsPage(UIType screen) =>
        playPages.Contains(screen) || screen is HomePage or ActivityLevelPage or CollectionPage;

    /// <param name="open">The open screens from back to front.</param>
    public static string? FindFlaw(List<UIType> open)
    {
        if (open.Intersect(playPages).Count() > 1)
            return $"Two play pages are open: {string.Join(' ', open)}.";
        for (var i = 0; i < open.Count; i++)
            if (!MayLieOver(open[i], i == 0 ? Unknown : open[i - 1]))
                return $"{open[i]} is out of place: {string.Join(' ', open)}.";
        var page = open.LastOrDefault(IsPage, Unknown);
        foreach (var (owners, dialogs) in belongings)
            if (!owners.Contains(page) && open.Intersect(dialogs).Any())
                return $"A dialog of {string.Join(" and ", owners)} is open on {page}: {string.Join(' ', open)}.";
        return null;
    }

    /// <summary>Finds what a guide has raised above its page, and what therefore shows through the screen in front.</summary>
    public static string? FindRaisedNode(HeadlessGame game, UIType front)
    {
        if (playPages.Contains(front) || lessons.Contains(front))
            return null;
        foreach (var raised in game.All<CanvasSortingRaiser>())
            if (raised.Node.FindInParents<BaseUI>() is { } page && playPages.Contains(page.Type))
                return $"{raised.Node.GetType().Name} of {page.Type} shows through {front}.";
        return null;
    }

    // What came unasked wants an answer before the player can open anything else.
    static bool MayLieOver(UIType screen, UIType below) =>
        places.TryGetValue(screen, out var allowed) ? allowed.Contains(below)
        : screen is RewardADFail ? places[PreloadAD].Contains(below) // it comes instead of a video
        : below is TotalScoreBubble || !places.ContainsKey(below);
}
