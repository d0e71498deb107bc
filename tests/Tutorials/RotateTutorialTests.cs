/*
 * Checks the rotate tutorial, the gift that follows it and the choice of the piece it teaches
 * with. ReachGift puts the gift row into the table and then deals a board, which starts the
 * tutorial. FollowTheFinger carries out its four steps, and the results are read from
 * RotateManager and the gift dialog. The row has to be there before the board is dealt, because
 * dealing is what triggers the tutorial.
 */
using Game.Board;
using Game.Progression.Today;
using Game.Props.Rotate;
using Game.Tutorials;
using Game.Tutorials.Stages;
using Tests.Board;
using Tests.Modes;

namespace Tests.Tutorials;

public sealed class RotateTutorialTests : PlayedGame
{
    const int Single = 101;
    const int UprightBar = 109;

    static RotateManager Items => RotateManager.Instance;
    static bool IsGiftOpen => UIManager.Instance.IsUIOpened(UIType.FirstRotateGift);
    static int FlatBar => Classic.GetBlockStateHandler().GetRotateChain(UprightBar)![1];
    Node Toggle => game.One<RotatePropPanel>();

    /// <summary>Adds the gift row that the shipped table leaves out.</summary>
    static void AddGift() =>
        TestTables.Set(
            new TodayScoreConfig
            {
                id = 5,
                level = 1,
                score = 0,
                type = TodayScoreDefine.GiftType.ROTATE_ONCE,
                reward_name = 2,
                score_test = 0,
            }
        );

    /// <summary>New pieces start the tutorial, because the gift needs no score.</summary>
    void ReachGift()
    {
        AddGift();
        SetBoard([Single, UprightBar, UprightBar], "XXXXX.....");
    }

    /// <summary>
    /// Waits for each node by its Id before acting, because a tap made too early would miss its
    /// step. The null check covers the time when the stage has no current node. The slot may also
    /// be the holder's.
    /// </summary>
    void FollowTheFinger<TStage>(int slot)
        where TStage : RotateTutorialStage, new()
    {
        var stage = TutorialManager.Instance.GetStage<TStage>();
        void Await(string step) => game.RunUntil(() => stage.CurrentNode?.Id == step, seconds: 5);

        Await("open_rotate");
        game.Tap(Toggle);
        Await("rotate");
        game.Tap(Classic.GetSlotsContainer().GetZoneOrHolder(slot));
        Await("drag");
        game.Player.Put(slot, Tray.GetGuidePosition());
        Await("close_rotate");
        game.Tap(Toggle);
        game.RunUntil(stage.IsFinished, seconds: 1);
    }

    [Fact]
    public void The_tutorial_is_free_unlocks_rotating_and_is_played_once()
    {
        ReachGift();
        FollowTheFinger<RotateTutorialStage>(slot: 1);
        // The turned bar completes the half-filled line, so cell (0, 0) is empty again after the
        // drop.
        Assert.Equal((true, false, 0), (IsGiftOpen, Items.InRotateMode, Grid.GetBoardData()[0, 0]));
        game.RunUntil(static () => !IsGiftOpen, seconds: 11);
        Assert.Null(Toggle.Get<Layer>());

        ReachGift();
        // The tutorial must not start a second time, so the piece goes to any free cell and the
        // count stays at 5.
        game.Player.Put(0, new(9, 9));
        Assert.Equal((5, true, false), (Items.ItemCount, Items.IsRotateUnlocked, Items.IsInTutorial));
        Assert.Equal(
            (1, true),
            (game.App.Prefs.GetInt("start_tutorial_time"), RotateManager.IsRotateTutorialComplete())
        );
    }

    /// <summary>
    /// The dialog may close by itself, by a click or through a kill. In each case the gift of 2 is
    /// added to the 5 rotations once, and showing the dialog again leaves 7.
    /// </summary>
    [Theory]
    [InlineData("waits")]
    [InlineData("clicks")]
    [InlineData("kills the game")]
    public void The_gift_dialog_gives_its_items_once(string player)
    {
        AddGift();
        UIManager.Instance.Show(UIType.FirstRotateGift);
        game.Run(seconds: 3);
        if (player == "clicks")
            game.Tap(Vector2.Zero);
        else if (player == "kills the game")
            KillAndStart();
        game.RunUntil(static () => !IsGiftOpen, seconds: player == "waits" ? 8 : .5f);

        AddGift();
        UIManager.Instance.Show(UIType.FirstRotateGift);
        Assert.Equal(7, Items.ItemCount);
    }

    [Fact]
    public void A_player_who_left_it_three_times_gets_the_gift_without_it()
    {
        // Three starts are left unfinished and add nothing. The fourth gives the gift at once, 5 +
        // 2 = 7, and unlocks rotating without a tutorial.
        for (var start = 0; start < 3; start++)
        {
            ReachGift();
            Assert.Equal((5, true), (Items.ItemCount, Items.IsInTutorial));
            KillAndStart();
        }
        ReachGift();
        Assert.Equal((7, true, false), (Items.ItemCount, Items.IsRotateUnlocked, Items.IsInTutorial));
    }

    [Fact]
    public void The_star_tutorial_takes_the_piece_that_clears_a_line_even_from_the_holder_and_gives_no_gift()
    {
        // The fourth piece lies in the holder, hence the holder's index below. The count stays at
        // 5, as this variant opens no gift dialog.
        SetBoard([104, Single, Single, UprightBar], "XXXXX.....");
        Items.StartTutorialForStar();
        FollowTheFinger<RotateTutorialFromStarStage>(GameConst.HolderSlotIndex);
        Assert.Equal(
            (false, 5, true, false),
            (IsGiftOpen, Items.ItemCount, Items.IsRotateUnlocked, Items.IsInTutorial)
        );
        Assert.Null(Toggle.Get<Layer>());
    }

    [Fact]
    public void A_piece_is_chosen_only_if_rotating_helps_it()
    {
        // On an empty board the first of the two bars is chosen and reported in its turned form.
        // No line can be cleared there, so the search for the most cleared lines finds nothing.
        SetBoard([Single, UprightBar, UprightBar]);
        Assert.True(RotateTutorialStage.FindTargetSlot(out var slot, out var piece));
        Assert.Equal((1, FlatBar), (slot, piece));
        Assert.False(RotateTutorialStage.FindTargetSlotClearMost(out _, out _));

        // On the striped board turning a piece brings no gain, so no slot is offered.
        SetBoard([Single, UprightBar, UprightBar], stripes);
        Assert.False(RotateTutorialStage.FindTargetSlot(out _, out _));
    }
}
