/*
 * Plays the hard-mode lesson as a chain of nodes: lay out the board and piece, wait for the page,
 * highlight the piece, have it dragged to the target, and remove the highlights. HellManager
 * creates the stage and passes a callback that marks the lesson complete in memory. The stored
 * preference is written earlier, by the drag node. The mask session opened in BeforeStart is
 * closed in OnStateFinish, before that callback runs.
 */
using Game.Props.Rotate;
using Game.Records;
using Game.Tutorials.Nodes;
using Game.Tutorials.Overlay;
using Game.Tutorials.Stages;

namespace Game.Modes.Hard;

/// <summary>Hard mode's lesson: one diagonal piece clears eight lines.</summary>
public sealed class HellTutorial(HellGameController game, Action finished) : AbstractLinerStage(Name)
{
    /// <summary>Also the preference that tells that the lesson is complete.</summary>
    public const string Name = "hell_stage";
    const int Slot = 1;

    /// <summary>
    /// One end of the diagonal gap in the board. Counted from zero, rows 3 to 6 and columns 3 to 6
    /// each lack exactly one cell, so four diagonal cells complete four rows and four columns at
    /// once. A change to the board, target or piece must keep the three in agreement.
    /// </summary>
    static readonly IntVector2 target = new(3, 6);
    /// <summary>
    /// The piece stands at index 1, which must stay equal to Slot.
    /// </summary>
    static readonly int[] pieces = [0, 146, 0, 0];

    // csharpier-ignore
    static readonly int[] board =
    [
        0, 0, 0, 1, 1, 1, 1, 0, 0, 0,
        0, 0, 0, 1, 1, 1, 1, 0, 0, 0,
        0, 0, 0, 1, 1, 1, 1, 0, 0, 0,
        1, 1, 1, 1, 1, 1, 0, 1, 1, 1,
        1, 1, 1, 1, 1, 0, 1, 1, 1, 1,
        1, 1, 1, 1, 0, 1, 1, 1, 1, 1,
        1, 1, 1, 0, 1, 1, 1, 1, 1, 1,
        0, 0, 0, 1, 1, 1, 1, 0, 0, 0,
        0, 0, 0, 1, 1, 1, 1, 0, 0, 0,
        0, 0, 0, 1, 1, 1, 1, 0, 0, 0,
    ];

    protected override void BeforeStart()
    {
        SessionMask.Clear();
        SessionMask.Begin("PageLayer/HellPlayPage/BlockBoard_Hell");
        RotateManager.Instance.ExitRotateMode();

        // Fetched once, so the nodes that are highlighted before the drag are the same ones that
        // are reset after it.
        var zone = game.GetSlotsContainer().GetZoneOrHolder(Slot);
        var rotateImage = game.GetSlotsContainer().GetZoneOrHolderRotateImg(Slot);
        AddNode(new ActionNode(SessionMask.HideBg));
        AddNode(new GamePieceNode2(board, Slot, target, pieces, blockReward: null, needClearScore: false));
        AddNode(new WaitForPageNode());
        AddNode(new HighlightNode(true, 9, rotateImage));
        AddNode(new HighlightNode(true, 8, zone));
        AddNode(new DragBlockNode(Slot, target, useOnlyPossibleSprite: true, SaveAsComplete));
        AddNode(new HighlightNode(false, 9, rotateImage));
        AddNode(new HighlightNode(false, 8, zone));
    }

    // The move earns rotate items. Saving this with it keeps a kill from replaying the lesson and its reward.
    static void SaveAsComplete() => PrefsTool.SetKey(Name, 1);

    /// <summary>
    /// Until finished runs, HellManager.IsGuided stays false and the controller ignores points and
    /// failure, although the preference has already been stored by the drag.
    /// </summary>
    protected override void OnStateFinish()
    {
        SessionMask.End();
        SessionMask.Clear();
        finished();
    }
}
