/*
 * Opens the dialogs around events with the current player's data. Most samples go through
 * ForBothEvents, which repeats one screen for the climb and the garden event, and their argument
 * lambdas read Player only when they run, after the sample's Event has been chosen. EarnMedals is
 * the exception among the arguments, since it changes the player's progress and medals first.
 */
using Game;
using Game.Events;
using Game.Events.Collections;
using Game.Events.Guides;
using Game.Events.Medals;

namespace Dev.Gallery.Events;

/// <summary>The dialogs around both kinds of event, and the collection.</summary>
sealed class EventGuideSection : IGallerySection
{
    /// <summary>
    /// Looked up anew at each use because the current player depends on the event; one must be
    /// active, or the callers fail on null.
    /// </summary>
    static ActivityPlayer Player => ActivityManager.Instance.GetCurrentPlayer()!;

    public IEnumerable<GalleryPage> Pages => [];

    public IEnumerable<ScreenSample> Screens =>
        [
            .. ForBothEvents(UIType.ActivityGuide, () => new ActivityGuideArgs(Player, Player.GetActivitySwitch())),
            .. ForBothEvents(UIType.ActivityComplete, DialogArgs),
            .. ForBothEvents(UIType.ActivityTimeOverDialog, DialogArgs),
            .. ForBothEvents(UIType.CollectionPage, EarnMedals),
            new(UIType.ActivityTutorial, DialogArgs) { Event = "garden" },
            new(UIType.ActivityTutorial, () => new ActivityTutorialDialogArgs(null))
            {
                Name = "ActivityTutorial-first",
            },
            new(
                UIType.NoCollectionNotice,
                () =>
                    new NoCollectionNoticeLogic.NoCollectionNoticeInfo(
                        null,
                        string.Format(TextString.ui_event_play_level, 3),
                        ECollectFragmentType.Medal
                    )
            ),
        ];

    /// <summary>
    /// Puts the event into the name, since both samples share a UIType.
    /// </summary>
    static IEnumerable<ScreenSample> ForBothEvents(UIType type, Func<object> argument) =>
        [
            new(type, argument) { Name = $"{type}-climb", Event = "climb" },
            new(type, argument) { Name = $"{type}-garden", Event = "garden" },
        ];

    static object DialogArgs() => new ActivityDialogArgs(Player.GetActivitySwitch(), Player);

    static object EarnMedals()
    {
        // Adds three medals of each kind: the climbing ones pass 2 to 4 as their fourth argument,
        // the plating ones 8 to 10 with ids 11 to 13.
        for (var medal = 2; medal <= 4; medal++)
        {
            MedalManager.Instance.AddMedal(2, EActivityType.Climbing, "ui_event_name_newyear", medal, "2026.01.02");
            MedalManager.Instance.AddMedal(
                medal + 9,
                EActivityType.Plating,
                "ui_plant_event_collections",
                medal + 6,
                "2026.03.20"
            );
        }
        // Has to precede the reward, which is granted for levels passed. The out value is dropped,
        // and the false returned below is merely the argument for the page.
        Player.SkipToLevel(int.MaxValue);
        Player.TryObtainReward(out _);
        return false;
    }
}
