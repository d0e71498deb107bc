/*
 * Drives the older tutorial stages directly, without the guides that GuideManager runs. A test
 * either starts GameTutorial, which plays the rows of NewGuideConfig, or builds a stage by hand:
 * it adds nodes with AddSequence, calls Start and then acts as the player. Simulated time passes
 * in game.Run, RunUntil and the fixture's helpers, so a step needs one of them before its effect
 * can be checked. The outcome is read from the stage's IsFinished and from the static
 * MainTutorialStage.FinishTutorial.
 */
using Game.Modes.Puzzle;
using Game.Props.Rotate;
using Game.Tutorials;
using Game.Tutorials.Earlier;
using Game.Tutorials.Nodes;
using Game.Tutorials.Overlay;

namespace Tests.Tutorials;

/// <summary>The stages from before the recorded guides, which nothing in the game starts.</summary>
public sealed class EarlierTutorialTests : GuidedGame
{
    /// <summary>
    /// Ends the guide that the fixture begins with, so that it does not compete with the stage a
    /// test starts.
    /// </summary>
    public EarlierTutorialTests() => Guides.Interrupt();

    /// <summary>
    /// Several masks may exist at once, so the one with a visible skip button is picked. Single
    /// throws if none or more than one shows it.
    /// </summary>
    void TapSkip()
    {
        game.Run(.5f);
        game.Tap(game.All<SessionMaskUI>().Single(static mask => mask.Skip.ActiveInTree).Skip);
    }

    [Fact]
    public void The_earlier_tutorial_plays_its_rows_and_starts_the_first_game()
    {
        Assert.True(GameTutorial.Instance.StartTutorial());
        // Each row must be the current node half a second after the step before it, and 1.2
        // seconds after the drop are enough to move on.
        foreach (var row in Config<NewGuideConfig>.Instance.GetDataList())
        {
            game.Run(.5f);
            Assert.Equal((true, row.id), (GameTutorial.IsPlayingTutorial, GameTutorial.GetCurrentNodeId()));
            game.Player.Put(row.drag_target, EarlierStep.Parse(row).DropTo);
            game.Run(1.2f);
        }
        game.Run(1);
        Assert.True(MainTutorialStage.FinishTutorial && Guides.IsTutorialRunning);
        Assert.False(GameTutorial.Instance.StartTutorial());
    }

    [Fact]
    public void The_earlier_tutorial_with_rotating_plays_the_nodes_that_it_is_given()
    {
        var row = Config<NewGuideWithRotateConfig>.Instance.GetDataList()[0];
        var (board, pieces, target) = EarlierStep.Parse(row);
        var stage = TutorialManager.Instance.GetStage<MainTutorialWithRotateItemStage>();
        // Nodes are played in the order in which they are added, so the board has to come before
        // the nodes that point at its pieces.
        stage.AddSequence("board", new GamePieceNode(board, pieces, new(-1, -1), row.drag_target, true, true));
        stage.AddSequence("turn", new BlockRotateNode(row.drag_target, row.rotated_id, null, FingerType.Click));
        stage.AddSequence("wait", new DelayNode(.1f, false));
        stage.AddSequence("drop", new DragBlockHintNode(row.drag_target, target, null));
        stage.AddSequence("message", new PopupDialogNode(new("", "", null)));
        stage.GuideStepStart(row);
        stage.Start();
        // The tap must land on the piece that the row names as drag_target, so the table's first
        // row has to name slot 1. The .3 seconds that follow outlast the .1 second DelayNode.
        Follow([() => game.Tap(Slot(1))]);
        game.Run(.3f);
        game.Player.Put(1, new(0, 0));
        CloseMessage();
        game.RunUntil(stage.IsFinished, seconds: 2);
        Assert.True(MainTutorialStage.FinishTutorial && !RotateManager.Instance.InRotateMode);
    }

    [Fact]
    public void Skipping_the_earlier_tutorial_starts_the_first_game_with_its_guide()
    {
        GameTutorial.Instance.StartTutorial();
        TapSkip();
        game.Run(1);
        Assert.True(MainTutorialStage.FinishTutorial && Guides.IsTutorialRunning && !GameTutorial.IsPlayingTutorial);
    }

    [Fact]
    public void The_variant_that_teaches_nothing_deals_a_game_and_is_finished()
    {
        var stage = TutorialManager.Instance.GetStage<GroupBMainTutorialStage>();
        // No time passes between Start and the checks, so this stage must finish within the call.
        stage.Start();
        Assert.True(stage.IsFinished() && MainTutorialStage.FinishTutorial);
        Assert.Equal(3, Classic.GetBlockSlotHandler().GetSlotsNotEmptyCount());
    }

    [Fact]
    public void A_target_refuses_other_cells_and_the_mask_skips_with_its_row()
    {
        var row = Config<NewGuideWithRotateConfig>.Instance.GetDataList()[0];
        var keyLanded = false;
        var stage = TutorialManager.Instance.GetStage<MainTutorialWithRotateItemStage>();
        stage.AddSequence("board", new GamePieceNode(new bool[10, 10], [101, 101, 101], new(-1, -1), 0, true, true));
        stage.AddSequence("key", new KeyFallNode(new(5, 5), () => keyLanded = true));
        stage.AddSequence("target", new ChessTargetBlock(0, new(2, 2)));
        // The methods are handed over without being called, so they do not run while the sequence
        // is being built.
        stage.AddSequence("drop", new ActionCallbackNode(Classic.SetOnTutorialFillSuccess));
        stage.AddSequence("free", new ActionNode(Classic.GetBlockSlotDataManager().CancelGuideMode));
        stage.AddSequence("mask", new NewGuideWithRotateMaskNode("Turn it", row, 0, stage.SkipTutorial));
        stage.AddSequence("bubble", new PopupBubbleNode());
        stage.Start();
        game.RunUntil(() => keyLanded, seconds: 2);

        // Cell (3, 3) is not the target (2, 2), so the board must stay empty and the piece must
        // remain in its slot for the second attempt.
        game.Player.Put(0, new(3, 3));
        game.Run(.5f);
        Assert.True(Classic.GetGameGridHandler().IsClear());
        game.Player.Put(0, new(2, 2));
        game.Run(1);
        Assert.IsType<PopupBubbleNode>(stage.CurrentNode);
        // The mask was given stage.SkipTutorial as its action, so the tap finishes the stage
        // although the bubble is still the current node.
        TapSkip();
        Assert.True(stage.IsFinished() && MainTutorialStage.FinishTutorial);
    }

    [Fact]
    public void The_first_sketch_of_a_hint_ends_with_a_drop_anywhere()
    {
        Classic.NewTutorialGame([101, 101, 101], -1, new(-1, -1), new int[10, 10], false, null, false);
        var stage = new PuzzleHintStage(new PuzzleData { cfg_id = 7 });
        stage.Start();
        game.Run(.5f);
        Assert.False(stage.IsFinished());
        // The half second before shows that the stage does not end by itself. After the drop no
        // extra time is given, so it must finish with the drop.
        game.Player.Put(0, new(6, 6));
        Assert.True(stage.IsFinished());
    }
}
