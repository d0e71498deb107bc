/*
 * Plays the garden event's level page, where a won level has its flower watered before the next
 * level opens. Tests that are not about the tutorial mark it finished through CropHandler before
 * they win levels, as it would otherwise step in between; the tutorial tests leave it undone.
 * AssertPlayable describes the state in which a watering must end, however it was interrupted.
 * KillAndStart replaces the running game, so what is checked after it has come from the saved
 * files.
 */
using Game.Events.LevelPages;
using Game.Events.LevelPages.Garden;
using Game.Events.Medals;

namespace Tests.Events.LevelPages;

public sealed class GardenLevelPageTests() : LevelPageGame("garden")
{
    WaterLevelPageUI Page => game.One<WaterLevelPageUI>();
    LevelPageContent Content => Page.levelPageContent;

    /// <summary>
    /// Here index is the number of completed levels, and one more is unlocked. With 5 completed, 6
    /// are unlocked and the vine stands at 5 * 238 + 99 = 1289. No level may still be held back by
    /// its animation.
    /// </summary>
    void AssertPlayable(int index)
    {
        Assert.Equal(index, Content.Levels.Count(static level => level.IsCompleted));
        Assert.Equal(index + 1, Content.Levels.Count(static level => !level.IsLocked));
        Assert.DoesNotContain(Content.Levels, static level => level.InAniNotShow);
        Assert.Equal(index * 238 + 99, Content.Vine.Process, tolerance: .01f);
        Assert.True(Page.playButton.Interactable);
    }

    [Fact]
    public void A_crop_level_waters_the_flower_before_the_next_level_opens()
    {
        Player.CropHandler!.FinishSunFlowerTeach();
        var won = WinUpTo(IsMedal);
        OpenPage();
        Assert.True(Content.Levels[won].InAniNotShow);
        // Neither Back nor the play button may cut the watering short. The next level is still
        // locked 6.6 seconds after opening and is free by 7.8, and from then on Back leads home.
        game.Back();
        game.Tap(Page.playButton);
        game.Run(seconds: 6.5f);
        Assert.True(Content.Levels[won + 1].IsLocked);
        Assert.False(Page.playButton.Interactable);

        game.Run(seconds: 1.2f);
        AssertPlayable(won + 1);
        Assert.True(Page.collectionNewTag.Active);
        game.Back();
        Assert.True(IsOpen(UIType.HomePage));
        Assert.False(IsOpen(UIType.ActivityLevelPage));
    }

    [Fact]
    public void A_page_that_stays_open_goes_from_day_to_night_and_sees_the_event_end()
    {
        OpenPage();
        // The page is not opened again, so it has to notice the new hour by itself, and later the
        // end of the event.
        game.SkipTime(TimeSpan.FromHours(12));
        Assert.Equal((false, true), (Page.daytimeWindowObj.Active, Page.nightWindowObj.Active));
        game.SkipTime(TimeSpan.FromDays(5));
        Assert.EndsWith("0h 0m", ((Text)Page.leftTime.Node).Value);
    }

    [Fact]
    public void The_last_level_stands_whole_in_the_row_when_its_flower_has_grown()
    {
        Player.CropHandler!.FinishSunFlowerTeach();
        // Wins all levels, so no next level follows the last flower. The eight seconds cover its
        // watering.
        Player.SkipToLevel(Player.GetLevelCount());
        OpenPage();
        game.Run(seconds: 8);
        // The item furthest to the right is the one at risk of being cut off. Its centre has to
        // lie between 0 and 476.
        Assert.InRange(game.All<LevelItem>().Max(static item => item.WorldCenter.X), 0, 540 - 64);
    }

    [Fact]
    public void A_medal_that_was_pending_at_a_restart_leaves_the_next_level_open()
    {
        Player.CropHandler!.FinishSunFlowerTeach();
        var won = WinUpTo(IsMedal);
        game.Run(seconds: .1f);
        KillAndStart();
        OpenPage();
        // OpenPage runs a tenth of a second, far less than a watering takes. The level is
        // therefore open without the animation, while the medal still counts as new.
        AssertPlayable(won + 1);
        Assert.True(MedalManager.Instance.HasNewMedal());
    }

    [Fact]
    public void A_page_that_was_closed_while_watering_opens_ready_to_play()
    {
        Player.CropHandler!.FinishSunFlowerTeach();
        var won = WinUpTo(IsMedal);
        OpenPage();
        game.Run(seconds: 7);
        // Closes the page about 7.1 seconds in, during the last stretch of the watering, so the
        // page has to be put in order when it opens again.
        UIManager.Instance.Close(UIType.ActivityLevelPage);
        OpenPage();
        game.Run(seconds: 1);
        AssertPlayable(won + 1);
    }

    [Fact]
    public void The_scenery_moves_and_rests_as_soon_as_the_player_turns_away()
    {
        Player.CropHandler!.FinishSunFlowerTeach();
        OpenPage();
        // Found by its sprite. Single also fails if no picture or more than one uses it.
        var wisteria = game.All<Scenery>().Single(picture => picture.Sprite == Page.Art.Wisteria);
        // Runs half a second and tells whether the rotation changed in that time, so each call
        // moves the game on.
        bool Sways()
        {
            var before = wisteria.Rotation;
            game.Run(seconds: .5f);
            return wisteria.Rotation != before;
        }

        Assert.True(Sways());
        game.App.Focus(false);
        Assert.False(Sways());
    }

    [Fact]
    public void A_flower_that_grew_before_the_tutorial_stays_in_its_pot_and_is_watered()
    {
        // Wins levels with the tutorial still undone, so a grown flower is already there when the
        // tutorial starts.
        WinUpTo(IsMedal);
        OpenPage();
        game.RunUntil(static () => IsOpen(UIType.ActivityTutorial));
        game.Run(seconds: .5f);
        game.Tap(((Dialog)UIManager.Instance.GetBaseUI(UIType.ActivityTutorial)!.Node).Close);
        game.Run(seconds: .5f);
        game.Tap(Page.tutorialWidget.kettle);

        Assert.Equal(2, Player.CropHandler!.GetSunFlowerTeachStep());
        Assert.Equal(1, Content.Flower.Alpha);
    }

    [Fact]
    public void The_tutorial_has_the_seed_watered_resumes_after_a_kill_and_ends_with_the_level()
    {
        OpenPage();
        game.Run(seconds: .3f);
        game.Tap(((Dialog)UIManager.Instance.GetBaseUI(UIType.ActivityTutorial)!.Node).Close);
        game.Run(seconds: 2);
        // During this step the play button and Back must do nothing. The step stays at 1 until the
        // kettle is tapped.
        game.Tap(Page.playButton);
        game.Back();
        Assert.Equal(1, Player.CropHandler!.GetSunFlowerTeachStep());
        game.Tap(Page.tutorialWidget.kettle);
        Assert.Equal(2, Player.CropHandler.GetSunFlowerTeachStep());
        game.RunUntil(() => Player.CropHandler.GetSunFlowerTeachStep() == 3, seconds: 6);
        game.Run(seconds: .1f);

        // The first kill comes after the watering, at step 3. The tutorial resumes there, without
        // the kettle and with the play button working.
        KillAndStart();
        OpenPage();
        Assert.False(Page.tutorialWidget.kettle.Active);
        game.Tap(Page.playButton);
        Assert.True(Player.GetActivityGameData().InGame);
        game.Run(seconds: .1f);

        // The second kill comes just after the level has started. That start is enough for the
        // tutorial to count as taught, though the level was never won.
        KillAndStart();
        OpenPage();
        Assert.True(Player.CropHandler.HasSunFlowerTaught());
        Assert.False(Page.tutorialWidget.IsTeaching);
    }
}
