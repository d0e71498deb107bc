/*
 * Plays the climb's first 13 levels, then the garden's first three after a jump of seven days,
 * tapping the dialogs in the order a player meets them. LevelHand plays the levels, and
 * StartAgainUntil restarts the game until a wanted dialog is offered. A level is left through the
 * success dialog's button, which WinAndGoOn taps.
 */
using Dev.Balance;
using Game.BrickBoard.Control;
using Game.Events.Collections;
using Game.Events.Guides;
using Game.Events.LevelPages.Climb;
using Game.Events.LevelPages.Garden;
using Game.Events.Play;
using Game.Events.Play.Results;
using Game.Props.Rotate;
using Game.Records;
using Tests.Events.Packs;

namespace Tests.Events;

/// <summary>Two weeks of events against the real server, by pointer alone.</summary>
public sealed class EventStoryTests : EventWeek
{
    const int MaxAttempts = 6;

    readonly LevelBot bot = new(PlayerSkill.Good, seed: 1);

    LevelHand Hand => new(game, bot);

    static bool IsOpen(UIType type) => UIManager.Instance.IsUIOpened(type);

    [Fact]
    public void A_climb_is_played_to_its_second_medal_and_a_week_later_the_garden_grows_its_first_flower()
    {
        Assert.Equal(1, Downloads);
        StartAgainUntil(UIType.ActivityGuide);
        Tap(game.One<ActivityGuideUI>().okBtn);
        var rotateItems = RotateManager.Instance.ItemCount;
        HashSet<int> lostTypes = [];
        foreach (var level in Player!.GetAllLevelConfigs().Take(13))
        {
            // The success dialog's button leads either to the next level or back to the level
            // page, so play is tapped only in the second case.
            if (IsOpen(UIType.ActivityLevelPage))
            {
                game.Run(seconds: 5);
                Tap(game.One<ClimbLevelPageUI>().playButton);
            }
            Assert.Equal($"Level {level.id}", game.One<ActivityPlayPageUI>().LevelName.Value);
            // Each level type is to be lost once. A failed try is a win, so the success dialog
            // stays open and WinAndGoOn plays nothing more on this level.
            if (!lostTypes.Contains(level.type) && TryLose())
                lostTypes.Add(level.type);
            WinAndGoOn();
        }
        Assert.Equal(Enum.GetValues<EActivityLevelType>().Length, lostTypes.Count);
        // The 13 levels pay 4 rotations; those used in play are added back because they lowered
        // the count.
        Assert.Equal(rotateItems + 4, RotateManager.Instance.ItemCount + GameInfo.Instance.rotateData.totalUsed);
        Tap(game.One<ActivityPlayPageUI>().BackButton);
        Tap(game.One<ClimbLevelPageUI>().collectButton);
        Assert.Equal(2, MedalsOnShow());

        now = now.AddDays(7);
        StartAgainUntil(UIType.ActivityTimeOverDialog);
        Tap(game.One<ActivityTimeOverUI>().okBtn);
        StartAgainUntil(UIType.ActivityGuide);
        Assert.False(Directory.Exists(ClimbFolder));
        Tap(game.One<ActivityGuideUI>().okBtn);
        for (var level = 1; level <= 3; level++)
            WinAndGoOn();
        Await(UIType.ActivityTutorial);
        Tap(game.One<ActivityTutorialUI>().Ok);
        var garden = game.One<WaterLevelPageUI>();
        Tap(garden.tutorialWidget.kettle);
        game.Run(seconds: 4);
        Tap(garden.playButton);
        Tap(game.One<ActivityPlayPageUI>().BackButton);
        Tap(garden.collectButton);
        Assert.Equal(1, MedalsOnShow());
        Tap(game.One<CollectionPage>().TabMedal);
        Assert.Equal(2, MedalsOnShow());
    }

    void Tap(Node node)
    {
        game.Tap(node);
        game.Run(seconds: 1);
    }

    void Await(params UIType[] dialogs)
    {
        game.RunUntil(() => dialogs.Any(IsOpen));
        game.Run(seconds: .6f);
    }

    /// <summary>The home page offers one dialog a visit, and an event that arrives while it is open waits for the next.</summary>
    void StartAgainUntil(UIType dialog)
    {
        // At most three restarts, and none if the dialog is already open. Saves are flushed first
        // so that the kill loses no progress.
        for (var start = 0; start < 3 && !IsOpen(dialog); start++)
        {
            game.App.FlushSaves();
            KillAndStart();
        }
        Assert.True(IsOpen(dialog));
    }

    /// <summary>A kind level may be won even by bad play.</summary>
    bool TryLose()
    {
        Hand.Lose();
        return RetryIfLost();
    }

    void WinAndGoOn()
    {
        // RetryIfLost reopens the level after a loss, and its answer can be ignored because the
        // loop tests for the success dialog itself.
        for (var attempt = 0; attempt < MaxAttempts && !IsOpen(UIType.ActivityLevelSucceed); attempt++)
        {
            Hand.Win();
            RetryIfLost();
        }
        Tap(game.One<ActivitySuccessUI>().NextLevel);
    }

    bool RetryIfLost()
    {
        // Needs a decided level, otherwise neither dialog would come. On true the level has been
        // started again; on false the success dialog is still open for the caller.
        Await(UIType.ActivityLevelSucceed, UIType.ActivityLevelFailure);
        if (IsOpen(UIType.ActivityLevelSucceed))
            return false;
        Tap(game.One<ActivityFailureUI>().Retry);
        return true;
    }

    int MedalsOnShow() => game.All<CollectionWidget>().Count(static place => place.Icon.ActiveInTree);
}
