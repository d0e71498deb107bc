/*
 * Builds the teaching as a queue of nodes: sowing, watering, then the play button. Actions and
 * clips come from TutorialWidget, and the nodes decide when each one runs. Each stage reached is
 * saved at once through Reach, so a restart can pick up from the saved step. Input is blocked from
 * the first node until the play button has been clicked.
 */
using Game.Tutorials.Nodes;
using Game.Tutorials.Stages;

namespace Game.Events.LevelPages.Garden.Teaching;

/// <summary>Has the player water the pot, and leads to the play button. Once watered, it resumes at the button.</summary>
public sealed class CropTutorial(TutorialWidget widget, ActivityPlayer player, int step)
    : AbstractLinerStage("sunflower")
{
    const int SeedStep = 1;
    const int WateringStep = 2;
    const int PlayStep = 3;

    protected override void BeforeStart()
    {
        Do(BlockInputEvents);
        // A saved step of 0 or 1 plays everything; 2 or 3 goes straight to the play button.
        if (step <= SeedStep)
        {
            Do(StartSeedGuide);
            // Read while the queue is built, so the widget must have set the seed before it starts
            // the tutorial.
            if (widget.SowsSeed)
                AddNode(new AnimNode(widget.sunflower, widget.seedClip));
            AddWatering();
        }
        else
            widget.HideKettle();
        Do(ShowMask);
        Do(StartPlayGuide);
        AddNode(new HintClickNode(widget.playButton, widget.playButton));
        Do(CancelMask);
        Do(CancelBlockingInputEvents);
    }

    protected override void OnStateFinish()
    {
        player.CropHandler!.FinishSunFlowerTeach();
        player.Save(immediate: true);
    }

    void AddWatering()
    {
        Do(ShowMask);
        Do(widget.ShowWateringTip);
        AddNode(new HintClickNode(widget.kettle, widget.kettle));
        Do(CancelMask);
        // Saved after the click and before the pouring, so a restart during the clips does not ask
        // for the watering again.
        Do(StartIrritateGuide);
        AddNode(new AnimNode(widget.kettle.Animator, widget.irritateClip));
        Do(widget.CostSurplusPower);
        // The three can clips must keep this order, as each begins in the pose in which the one
        // before it ends.
        AddNode(new AnimNode(widget.kettle.Animator, widget.irritateLoopClip));
        AddNode(new AnimNode(widget.kettle.Animator, widget.irritatedClip));
        Do(widget.HideKettle);
        AddNode(new AnimNode(widget.sunflower, widget.initClip));
        AddNode(new DelayNode(.3f, cancelRaycaster: false));
    }

    void Do(Action action) => AddNode(new ActionNode(action));

    void BlockInputEvents() => widget.SetBlockEvents(true);

    void CancelBlockingInputEvents() => widget.SetBlockEvents(false);

    void ShowMask() => widget.SetMask(true);

    void CancelMask() => widget.SetMask(false);

    void StartSeedGuide() => Reach(SeedStep);

    void StartIrritateGuide() => Reach(WateringStep);

    /// <summary>
    /// Shared by both paths, so it also takes down the mock-up when the watering was skipped.
    /// </summary>
    void StartPlayGuide()
    {
        widget.ShowTip();
        Reach(PlayStep);
    }

    void Reach(int reached)
    {
        player.CropHandler!.StartSunFlowerStep(reached);
        player.Save(immediate: true);
    }
}
