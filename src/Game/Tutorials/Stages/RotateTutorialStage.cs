using Game.Modes;
using Game.Tutorials.Nodes;
using Game.Tutorials.Overlay;
using static Game.Foundation.UIExposeTransType;
using static Game.Tutorials.Nodes.HighlightNode;

namespace Game.Tutorials.Stages;

/// <summary>
/// Teaches rotating in the running classic game: switch it on, rotate a piece, place it, switch it off. Without a piece
/// that rotating would help, it finishes at once.
/// </summary>
public class RotateTutorialStage : TutorialStage
{
    static readonly Vector2 buttonFingerOffset = new(0, -22.47f);

    readonly Queue<string> steps = [];

    public Action? OnStageStart { get; set; }
    public Action? OnStageFinish { get; set; }

    /// <summary>The tutorial ends with the dialog of the first rotate gift.</summary>
    protected bool ShowRotateTip { get; init; } = true;

    /// <summary>The piece is chosen by the lines it can clear instead of by the fewest rotations.</summary>
    protected bool BlockClear { get; init; }

    static IGameController? Controller => GameMode.Instance.GetCurrentGameController();

    protected override void OnInit(TutorialManager manager)
    {
        if (BlockClear ? FindTargetSlotClearMost(out var slot, out var piece) : FindTargetSlot(out slot, out piece))
            AddSteps(slot, piece);
    }

    void AddSteps(int slotIndex, int targetBlockId)
    {
        var toggle = TutorialUI.OnPage(BlockBoard_ROTATE_STATE_BTN);
        var button = TutorialUI.OnPage(BlockBoard_ROTATE_BTN);
        var panel = TutorialUI.OnPage(BlockBoard_PANEL);
        var background = TutorialUI.OnPage(BlockBoard_BOARD_BG);
        var slot = Controller!.GetSlotsContainer().GetZoneOrHolder(slotIndex);
        var slotIcon = Controller.GetSlotsContainer().GetZoneOrHolderRotateImg(slotIndex);

        AddNodeSequence("tutorial_start", new ActionNode(OnTutorialStart));
        AddNodeSequence("add_mask", new MaskNode(show: true));
        AddNodeSequence("delay_for_init", Pause(.1f));
        AddNodeSequence("high_rotate_info", Raise(8, button));
        AddNodeSequence("high_rotate_lock", Raise(9, TutorialUI.OnPage(BlockBoard_ROTATE_LOCK)));
        AddNodeSequence("high_rotate_btn", Raise(10, toggle));
        AddNodeSequence("delay_btn_anim_la", Pause(.5f));
        AddNodeSequence("play_btn_anim", new ActionNode(PlayRotateBtnAnim));
        AddNodeSequence("delay_btn_anim", Pause(1));
        AddNodeSequence("delay_btn_open", Pause(.5f));
        AddNodeSequence("high_rotate_btn_again", Raise(10, toggle));
        AddNodeSequence("open_rotate", Click(toggle));

        AddNodeSequence("high_zone", Raise(10, slot, slotIcon));
        AddNodeSequence("low_rotate_btn", Lower(button, toggle));
        AddNodeSequence("rotate", new BlockRotateNode(slotIndex, targetBlockId, onRotate: null, FingerType.Click));
        AddNodeSequence("delay_drag", Pause(.5f));
        AddNodeSequence("high_board_bg", Raise(7, background, panel));
        AddNodeSequence("drag", new DragBlockNode(slotIndex, toTarget: null, useOnlyPossibleSprite: false));
        AddNodeSequence("delay_close_rotate", Pause(.25f));
        AddNodeSequence("low_zone", Lower(slot, slotIcon, panel, background));

        AddNodeSequence("high_rotate_btn_2", Raise(10, toggle));
        AddNodeSequence("high_rotate_info_2", Raise(9, button));
        AddNodeSequence("close_rotate", Click(toggle));
        AddNodeSequence("show_tip", Pause(.2f));
        AddNodeSequence("unload_mask", new MaskNode(show: false, immediatelyUnload: true));
        AddNodeSequence("rotate_tip", new ActionNode(ShowGift), condition: ShowRotateTip);
    }

    static DelayNode Pause(float seconds) => new(seconds, cancelRaycaster: true);

    static UiButtonClickNode Click(Node? button) => new(button?.Get<UIButton>(), buttonFingerOffset, FingerType.Click);

    static void ShowGift() => UIManager.Instance.Show(UIType.FirstRotateGift, audioType: GameAudioType.AudioDlgShow);

    public void AddNodeSequence(string id, TutorialNode node, bool condition = true)
    {
        if (!condition)
            return;
        node.Id = id;
        steps.Enqueue(id);
        Manager.RigsterNode(id, node);
    }

    public void OnTutorialStart() => OnStageStart?.Invoke();

    public static void PlayRotateBtnAnim() => Controller?.GetBlockBoardUI().PlayRotateUnlockAnim();

    protected override TutorialConnector NextConnector() =>
        new(steps.TryDequeue(out var id) ? id : TutorialConnector.END);

    protected override void OnStateFinish()
    {
        // The gift dialog lowers the rotate button when it closes. Without it the button would stay above all dialogs.
        if (!ShowRotateTip)
            TutorialUI.Instance.CancelAllHighlight();
        OnStageFinish?.Invoke();
    }

    /// <summary>Finds the tray piece that fits the board after the fewest rotations, and its id once rotated.</summary>
    public static bool FindTargetSlot(out int slotIndex, out int targetBlockId)
    {
        (slotIndex, targetBlockId, _) = Rotations(withHolder: false)
            .Where(static rotation => Controller!.GetBlockStateHandler().GetPossible(rotation.Piece).Count > 0)
            .DefaultIfEmpty()
            .MinBy(static rotation => rotation.Turns);
        return targetBlockId != 0;
    }

    /// <summary>Finds the rotation of a tray or holder piece that clears the most lines, and at least one.</summary>
    public static bool FindTargetSlotClearMost(out int slotIndex, out int targetBlockId)
    {
        (slotIndex, targetBlockId, _) = Rotations(withHolder: true)
            .Where(static rotation => LinesClearedBy(rotation.Piece) > 0)
            .OrderByDescending(static rotation => LinesClearedBy(rotation.Piece))
            .FirstOrDefault();
        return targetBlockId != 0;
    }

    static int LinesClearedBy(int piece) => Controller!.GetBlockStateHandler().FindBestFillStatus(piece);

    /// <summary>Every other shape that the pieces can be rotated into, slot by slot and in the order of the turns.</summary>
    static IEnumerable<(int Slot, int Piece, int Turns)> Rotations(bool withHolder)
    {
        if (Controller is not { } game)
            yield break;
        var tray = game.GetBlockSlotDataManager();
        foreach (var slot in withHolder ? [.. tray.Slots, tray.Holder] : tray.Slots)
        {
            var chain = game.GetBlockStateHandler().GetRotateChain(slot.BlockId) ?? [];
            for (var turns = 1; turns < chain.Count; turns++)
                yield return (slot.SlotIndex, chain[turns], turns);
        }
    }
}

/// <summary>The rotate tutorial for a player who has earned the first item with stars, and so gets no gift.</summary>
public sealed class RotateTutorialFromStarStage : RotateTutorialStage
{
    public RotateTutorialFromStarStage()
    {
        ShowRotateTip = false;
        BlockClear = true;
    }
}
