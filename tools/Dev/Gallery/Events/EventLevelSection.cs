/*
 * Shows event levels in play, won and lost, along with the score panels on their own. Playing, Won
 * and Lost go through Sample, which fixes the climb event and the name prefix, and through Start,
 * which moves the player to a level before the screen opens. The outcomes are written by hand, so
 * no level is actually played to its end.
 */
using Game.BrickBoard.Control;
using Game.BrickBoard.Saves;
using Game.Events;
using Game.Events.Play.Panels;
using Game.Events.Play.Results;

namespace Dev.Gallery.Events;

/// <summary>The play page of an event with each kind of goal, and the dialogs of a won and a lost level.</summary>
sealed class EventLevelSection : IGallerySection
{
    /// <summary>
    /// Two goals still open and one complete, 4 of 4, so both looks appear. The array is shared by
    /// the outcomes and the panels and must not be changed by them.
    /// </summary>
    static readonly Collection[] targets =
    [
        new()
        {
            Id = 3,
            Collected = 5,
            NeedCount = 8,
        },
        new()
        {
            Id = 4,
            Collected = 2,
            NeedCount = 6,
        },
        new()
        {
            Id = 34,
            Collected = 4,
            NeedCount = 4,
        },
    ];
    /// <summary>
    /// Sets the id alone and leaves the counts at their defaults.
    /// </summary>
    static readonly Collection[] moss = [new() { Id = 19 }];

    static ActivityPlayer Player => ActivityManager.Instance.GetCurrentPlayer()!;

    public IEnumerable<GalleryPage> Pages => [new("event-level-panels", Panels, "en", "ar")];

    public IEnumerable<ScreenSample> Screens =>
        [
            Playing("collect", level: 24),
            Playing("catcher", level: 19),
            Playing("clear", level: 10),
            Won("collect", new(17, EActivityLevelType.Collect, true, 0, 0, 0, targets)),
            Won("catcher", new(3, EActivityLevelType.Catcher, false, 650, 640, 300, [])),
            Lost("collect", new(17, EActivityLevelType.Collect, true, 0, 0, 0, targets)),
            Lost("clear", new(9, EActivityLevelType.Clear, false, 0, 0, 0, moss)),
            Lost("caught", new(3, EActivityLevelType.Catcher, false, 420, 640, 430, [])),
        ];

    static ScreenSample Playing(string name, int level) =>
        Sample(UIType.ActivityPlayPage, $"play-{name}", () => Start(level));

    /// <summary>
    /// The player stands one level past the one won: for index 17, Start gets 19 and skips to 18.
    /// Start runs while the arguments are evaluated, so Of already sees the new level.
    /// </summary>
    static ScreenSample Won(string name, LevelOutcome outcome) =>
        Sample(
            UIType.ActivityLevelSucceed,
            $"won-{name}",
            () => ActivityLevelSuccessArgs.Of(outcome, Start(outcome.LevelIndex + 2))
        );

    /// <summary>
    /// Adds 1 where Won adds 2, so the player stays on the lost level: index 17 gives Start(18),
    /// which skips to 17.
    /// </summary>
    static ScreenSample Lost(string name, LevelOutcome outcome) =>
        Sample(
            UIType.ActivityLevelFailure,
            $"lost-{name}",
            () => ActivityLevelFailureArgs.Of(outcome, Start(outcome.LevelIndex + 1))
        );

    static ScreenSample Sample(UIType type, string name, Func<object> argument) =>
        new(type, argument) { Name = $"event-level-{name}", Event = "climb" };

    /// <summary>
    /// Takes a level number counted from one and skips to the index before it, then starts the
    /// level; the reverse order would start the old one.
    /// </summary>
    static ActivityPlayer Start(int level)
    {
        Player.SkipToLevel(level - 1);
        Player.StartFromGuide();
        return Player;
    }

    static Node Panels()
    {
        // Fill addresses these by position, so the order here must match the calls there. The
        // catcher style appears twice to show its score mode and its collect mode.
        AbsScorePanel[] panels =
        [
            new ScorePanelCatcherStyle(inDialog: false),
            new ScorePanelCatcherStyle(inDialog: false),
            new ScorePanelLegacyStyle(),
        ];
        var page = GalleryPage.Layout([.. panels.Select(static panel => new Node { Size = new(0, 320) }.With(panel))]);
        // The panels are filled only when the page starts, by which time each sits in its 320 high
        // node.
        return page.With(new RunOnStart(Fill));

        void Fill()
        {
            panels[0].InitCatcherScoreMode(200, 420, 640);
            panels[1].InitCollectMode(targets);
            panels[2].InitScoreMode(420, 1200);
        }
    }
}
