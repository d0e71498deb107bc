/*
 * Opens the level page of two events in states from the first level to a claimed reward. Each
 * sample carries a callback that moves the current player of the running game to the wanted state
 * and wraps it as the page's argument. The event named in the sample has to be running by then,
 * because the player comes from the activity manager.
 */
using Game.Events;

namespace Dev.Gallery.Events;

/// <summary>The level pages of both events, at rest and while they present a reward.</summary>
sealed class LevelPageSection : IGallerySection
{
    public IEnumerable<GalleryPage> Pages => [];

    public IEnumerable<ScreenSample> Screens =>
        [
            Sample("climb", "start", won: 0),
            Sample("climb", "top", won: 19),
            Sample("climb", "medal", won: 6, seconds: .8f),
            Sample("climb", "complete", won: 24, isClaimed: true),
            Sample("garden", "start", won: 0),
            Sample("garden", "bloom", won: 4),
            Sample("garden", "watering", won: 6, seconds: 3.5f),
            Sample("garden", "complete", won: 15, isClaimed: true),
            Sample("garden", "teaching", won: 0, seconds: 2, teachingStep: 1),
            Sample("garden", "teaching-play", won: 0, teachingStep: 3),
        ];

    static ScreenSample Sample(
        string pack,
        string name,
        int won,
        float seconds = 1,
        bool isClaimed = false,
        int teachingStep = 0
    )
    {
        return new(UIType.ActivityLevelPage, Prepare)
        {
            Name = $"LevelPage-{pack}-{name}",
            Event = pack,
            Seconds = seconds,
        };

        ActivityLevelPageArgs Prepare()
        {
            var player = ActivityManager.Instance.GetCurrentPlayer()!;
            // The levels are skipped before the claim, so that the reward is asked for at the
            // level already reached.
            player.SkipToLevel(won);
            if (isClaimed)
                player.TryObtainReward(out _);
            // A teaching step needs a CropHandler. With step 0 the teaching is finished instead,
            // and a player without a handler is passed over.
            if (teachingStep > 0)
                player.CropHandler!.StartSunFlowerStep(teachingStep);
            else
                player.CropHandler?.FinishSunFlowerTeach();
            return new(player);
        }
    }
}
