/*
 * Drives the tutorial classes through the running game and checks what a player would notice.
 * ScriptedGuide queues fixed nodes and counts how often it finishes; TwoSteps hands out connector
 * ids and logs its callbacks in Story. The tests move time on with Game.Run, so their results
 * depend on how the run times add up against the delays of the nodes.
 */
using Game.Tutorials;
using Game.Tutorials.Nodes;
using Game.Tutorials.Overlay;
using Game.Tutorials.Stages;

namespace Tests.Tutorials;

/// <summary>A guide made of the given nodes.</summary>
sealed class ScriptedGuide(string name, params TutorialNode[] nodes)
    : RecordTutorialStage(name, 0, canRecord: true, needClearScore: false)
{
    /// <summary>
    /// A count rather than a flag, so that a guide that finished twice would fail the check for
    /// exactly 1.
    /// </summary>
    public int Finishes { get; private set; }

    /// <summary>
    /// True before the start and after an interruption too, since it depends only on Finishes.
    /// </summary>
    public override bool IsInProcess() => !IsComplete();

    public override bool IsComplete() => Finishes > 0;

    protected override void BeforeStart() => Array.ForEach(nodes, AddNode);

    protected override void OnStateFinish() => Finishes++;
}

public sealed class TutorialStageTests : RunningGame
{
    sealed class TwoSteps : TutorialStage
    {
        /// <summary>
        /// Three ids serve three requests for a connector. A fourth would throw on the empty queue
        /// and so fail the test.
        /// </summary>
        readonly Queue<string> ids = new(["first", "second", "unknown"]);
        public readonly List<string> Story = [];

        protected override void OnInit(TutorialManager manager)
        {
            manager.RigsterNode("first", new ActionNode(() => Story.Add("ran")) { Id = "first" });
            manager.RigsterNode("second", new PaddingNode { Id = "second" });
        }

        protected override TutorialConnector NextConnector() => new(ids.Dequeue());

        /// <summary>
        /// A missing node leaves its side empty, which is why the step to the unknown id is logged
        /// as "second&gt;".
        /// </summary>
        protected override void OnStateChange(TutorialNode? oldNode, TutorialNode? newNode) =>
            Story.Add($"{oldNode?.Id}>{newNode?.Id}");

        protected override void OnStateFinish() => Story.Add("end");
    }

    public TutorialStageTests() => _ = Scheduler.Instance;

    [Fact]
    public void A_stage_follows_its_connectors_and_ends_at_an_unknown_id()
    {
        var stage = TutorialManager.Instance.GetStage<TwoSteps>();
        Assert.True(stage.IsInitState());
        stage.Start();
        Assert.False(TutorialManager.Instance.GetStage<TwoSteps>().Next());
        Assert.False(stage.Next());
        Assert.Equal(["[init]>first", "ran", "first>second", "second>", "end"], stage.Story);
    }

    [Fact]
    public void The_timer_of_an_interrupted_run_skips_no_step_of_the_next()
    {
        var guide = new ScriptedGuide("guide", new DelayNode(1, false), new DelayNode(1, false));
        guide.Start();
        Game.Run(.6f);
        guide.OnInterrupt();
        guide.Start();
        // The new run needs 1 + 1 = 2, so it is unfinished at 1.8 and finished at 2.2. A timer
        // left from the first run would fire .4 after the restart, cut the first delay short and
        // end the guide at about 1.4.
        Game.Run(1.8f);
        Assert.Equal(0, guide.Finishes);
        Game.Run(.4f);
        Assert.Equal(1, guide.Finishes);
    }

    [Fact]
    public void Only_a_highlighted_node_takes_the_pointer_through_the_mask_and_not_during_a_delay()
    {
        var button = UIManager.Instance.GetLayer(UILayer.Page).Add(new HotArea { Size = new(100) });
        // Lets .1 of game time pass before the hit test, so that the change just made can take
        // effect.
        bool Reached()
        {
            Game.Run(.1f);
            return App.Stage.HitTest(default) == button;
        }

        SessionMask.Begin("PageLayer/ClosedPage/BlockBoard");
        Assert.False(Reached());
        // The delay of 9 far outlasts the few tenths that the test runs, so it ends only through
        // OnInterrupt.
        var guide = new ScriptedGuide("guide", new HighlightNode(true, 8, button, null), new DelayNode(9, true));
        guide.Start();
        Assert.False(Reached());
        guide.OnInterrupt();
        Assert.True(Reached());
        // The highlight outlives the interrupted guide: the button was still reached above, and is
        // masked again only after this call.
        TutorialUI.Instance.CancelAllHighlight();
        Assert.False(Reached());
        SessionMask.End();
        Assert.True(Reached());
    }
}
