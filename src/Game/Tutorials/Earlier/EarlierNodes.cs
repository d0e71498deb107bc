using Game.Modes;
using Game.Shell.Dialogs;
using Game.Tutorials.Nodes;
using Game.Tutorials.Stages;

namespace Game.Tutorials.Earlier;

/// <summary>Starts a new game, despite its name.</summary>
public sealed class PopupTextNode : TutorialNode
{
    public PopupTextNode() => Id = "PopupText";

    protected override void OnEnter(TutorialStage stage)
    {
        Controller.StartNewGame(StartGameSource.Unknown, soft: false);
        Next();
    }
}

/// <summary>Shows nothing and never goes on.</summary>
public sealed class PopupBubbleNode : TutorialNode
{
    public PopupBubbleNode() => Id = "Popup";
}

/// <summary>Shows a message and goes on when it is closed.</summary>
public sealed class PopupDialogNode(PopDialogArg arg) : TutorialNode
{
    protected override void OnEnter(TutorialStage stage) =>
        UIManager.Instance.Show(
            UIType.Pop_Up_Dialog,
            arg with
            {
                CloseAction = arg.CloseAction + WhileCurrent(Next),
            },
            audioType: GameAudioType.AudioDlgShow
        );
}

/// <summary>Sets up a board and pieces, and goes on at once.</summary>
public sealed class GamePieceNode(
    bool[,] chessData,
    int[] blockId,
    IntVector2 toTarget,
    int targetIndex,
    bool fresh,
    bool needClearScore
) : TutorialNode
{
    protected override void OnEnter(TutorialStage stage)
    {
        Controller.NewTutorialGame(
            blockId,
            targetIndex,
            toTarget,
            EarlierStep.ToCells(chessData),
            fresh,
            blockReward: null,
            needClearScore
        );
        Next();
    }
}

/// <summary>Limits the board to one piece on one cell.</summary>
public sealed class ChessTargetBlock(int slotIndex, IntVector2 targetPosition) : TutorialNode
{
    protected override void OnEnter(TutorialStage stage)
    {
        Controller.GetBlockSlotHandler().SetGuideMode(null, slotIndex, targetPosition);
        Next();
    }
}

/// <summary>Covers the page with a text and a skip button.</summary>
public sealed class NewGuideWithRotateMaskNode(
    string content,
    NewGuideWithRotateConfig config,
    int slotIndex,
    Action<NewGuideWithRotateConfig> skipAction
) : TutorialNode
{
    protected override void OnEnter(TutorialStage stage)
    {
        TutorialUI.Instance.LoadMask(content, Skip, withBg: false);
        Next();
    }

    void Skip()
    {
        TutorialUI.Instance.CancelHighLight(Controller.GetSlotsContainer().GetZoneOrHolder(slotIndex));
        skipAction(config);
    }
}
