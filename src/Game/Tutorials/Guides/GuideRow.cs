/*
 * Translates one row of the guide table into a board setup and an ordered list of tutorial nodes.
 * Nodes picks a builder by the row's kind, and the builder mixes shared pieces: spotlights, raised
 * and lowered nodes, waits and the interaction itself. Much is looked up while the list is built,
 * such as slots and page parts to raise, so the game's board and page have to exist by then.
 * Whatever sits inside an ActionNode's lambda is read only when that node runs.
 */
using Game.Analytics.Experiments;
using Game.Board.Pieces;
using Game.Modes;
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Tutorials.Nodes;
using Game.Tutorials.Overlay;
using Game.Tutorials.Stages;
using static Game.Foundation.UIExposeTransType;
using static Game.Tutorials.Nodes.HighlightNode;

namespace Game.Tutorials.Guides;

/// <summary>Turns a row of the guide table into the nodes that play it.</summary>
sealed class GuideRow(GuideConfig row, RecordTutorialStage stage, IGameController game)
{
    EGuideType Kind => (EGuideType)row.guide_type;
    /// <summary>
    /// Needs two entries in drag_to: the first is the board row, the second the column.
    /// </summary>
    IntVector2 Target => new(row.drag_to[0], row.drag_to[1]);

    /// <summary>
    /// Ask this before Nodes, which reads Target for this kind and would index past the end of an
    /// empty drag_to.
    /// </summary>
    public bool LacksTarget => Kind == EGuideType.DragToBoard && row.drag_to.Length == 0;

    /// <summary>
    /// Only a forced row with a drop position passes a real target; the others pass InvalidPos. The
    /// reward markers come from block_reward_dict, which stays null until Prepare has parsed the
    /// row, and also when the row has no markers.
    /// </summary>
    public TutorialNode SetUpBoard(bool needClearScore)
    {
        var target = row.is_force && row.drag_to.Length > 0 ? Target : BlockSlotDataManager.InvalidPos;
        return new GamePieceNode2(
            row.playground,
            row.drag_target,
            target,
            row.blocks,
            row.block_reward_dict,
            needClearScore
        );
    }

    /// <summary>
    /// The order of the OpenBox arms matters: the guarded one must come first, so that a box row
    /// gives no nodes in the star pot variant. A HighLight row looks up its nodes here, so a screen
    /// that is closed at this moment contributes null.
    /// </summary>
    public TutorialNode[] Nodes() =>
        Kind switch
        {
            EGuideType.None => [],
            EGuideType.DragToBoard => DragToBoard(),
            EGuideType.DragToHolder =>
            [
                Spotlight(BlockBoard_Holder),
                new HolderUnlockNode(),
                new HolderGuideNode(row.holder_from_slot, layer: 3),
            ],
            EGuideType.Rotate => Rotate(),
            EGuideType.OpenRotate => OpenRotate(),
            EGuideType.HighLight => [new HighlightNode(row.high_state, row.high_layer, row.GetHighlights())],
            EGuideType.LoadMask => [new ActionNode(ShowBackground), new ActionNode(ShowTip), new ActionNode(ShowSkip)],
            EGuideType.UnLockRotate => [UnlockRotateButton()],
            EGuideType.OpenBox when GameABTest.IsStarPot() => [],
            EGuideType.OpenBox => row.box_type == OpenBoxNode.RotateBox ? RotateBox() : KeyBox(),
            EGuideType.StarCheat => [new StarCheatAddedNode()],
            EGuideType.ApplyStar => [new ActionNode(GuideManager.Instance.ForceOpenStar)],
            _ => Unsupported(),
        };

    /// <summary>
    /// The lit lines are worked out when the first node runs, from the board as it is then, while
    /// the slot and icon nodes are fetched at once. A forced row shows the row's tips through its
    /// drag node; an unforced one only hints at the target and reports each result to the stage
    /// under record_tag.
    /// </summary>
    TutorialNode[] DragToBoard() =>
        [
            new ActionNode(() => GuideSpotlight.OnLines(game, row.drag_target, Target)),
            Raise(9, RotateIcon(row.rotate_target)),
            Raise(8, Slot(row.drag_target)),
            row.is_force
                ? new RecordDragBlockNode(row.drag_target, Target, useOnlyPossibleSprite: true, row)
                : new DragBlockHintNode(
                    row.drag_target,
                    Target,
                    (target, x, y) => stage.ReportFillResult(row.record_tag, target, x, y)
                ),
            Lower(RotateIcon(row.drag_target)),
            Lower(Slot(row.drag_target)),
        ];

    /// <summary>
    /// The spotlight covers the slot alone, but the slot and its rotate icon are raised together.
    /// Lowering follows the rotate node, which ends once the piece has the shape rotate_id.
    /// </summary>
    TutorialNode[] Rotate() =>
        [
            new ActionNode(() => GuideSpotlight.On(Slot(row.rotate_target))),
            Raise(8, Slot(row.rotate_target), RotateIcon(row.rotate_target)),
            new BlockRotateNode(row.rotate_target, row.rotate_id, onRotate: null, FingerType.Click),
            Lower(Slot(row.rotate_target)),
        ];

    /// <summary>
    /// The unlock animation is queued behind the click on the state button, and both buttons are
    /// lowered only after that.
    /// </summary>
    TutorialNode[] OpenRotate() =>
        [
            // The piece comes first, or the tip about it would cover it.
            new ActionNode(() =>
                GuideSpotlight.On(
                    game.GetSlotsContainer().GetDraggableInZoneList(out _),
                    TutorialUI.OnPage(BlockBoard_ROTATE_BTN)
                )
            ),
            Raise(7, TutorialUI.OnPage(BlockBoard_ROTATE_BTN)),
            Raise(7, TutorialUI.OnPage(BlockBoard_ROTATE_STATE_BTN)),
            new DelayNode(1, cancelRaycaster: false),
            new UiButtonClickNode(UIType.NormalPlayPage, BlockBoard_ROTATE_STATE_BTN),
            UnlockRotateButton(),
            Lower(TutorialUI.OnPage(BlockBoard_ROTATE_BTN), TutorialUI.OnPage(BlockBoard_ROTATE_STATE_BTN)),
        ];

    /// <summary>
    /// The method group binds to the board UI that exists while the list is built, not to the one
    /// present when the node runs.
    /// </summary>
    ActionNode UnlockRotateButton() => new(game.GetBlockBoardUI().PlayRotateUnlockAnimInBieNewGuide);

    /// <summary>
    /// Starts from a spotlight without areas, so that no bright area of an earlier row carries
    /// over. A false mask_state wins over mask_bg_type; otherwise 0 hides the background, 1 shows
    /// the top one and other values show the full one.
    /// </summary>
    void ShowBackground()
    {
        SessionMask.Spotlight();
        if (!row.mask_state)
            SessionMask.Hide();
        else if (row.mask_bg_type == 0)
            SessionMask.HideBg();
        else if (row.mask_bg_type == 1)
            SessionMask.ShowTopBg();
        else
            SessionMask.ShowFullBg();
    }

    void ShowTip()
    {
        // Hidden first, so a row with an empty mask_tip does not keep the tip of the row before
        // it. A mask_tip_type of 0 passes 0, and any other value, such as 3, passes 1.
        SessionMask.HideTip();
        if (row.mask_tip != "")
            SessionMask.ShowTips(App.Current.Terms[row.mask_tip], row.mask_tip_type == 0 ? 0 : 1);
    }

    /// <summary>
    /// Hiding is explicit because a skip button shown by an earlier row would otherwise stay. The
    /// click goes to the stage's ClickSkip, which a stage can override.
    /// </summary>
    void ShowSkip()
    {
        if (row.skip_state)
            SessionMask.ShowSkip(stage.ClickSkip);
        else
            SessionMask.HideSkip();
    }

    /// <summary>
    /// The full background returns only after the wait, and the button is lit and raised before the
    /// box opens, so it is ready when the arrival callback announces the free rotations.
    /// </summary>
    TutorialNode[] RotateBox() =>
        [
            new ActionNode(SessionMask.HideCenterBg),
            new DelayNode(1.8f, cancelRaycaster: true),
            new ActionNode(SessionMask.ShowFullBg),
            Spotlight(BlockBoard_ROTATE_BTN),
            Raise(5, TutorialUI.OnPage(BlockBoard_ROTATE_BTN)),
            .. OpenBox(static () => EventBus.Call(EventDef.RotateAdded, RotateManager.FREENUM)),
            Lower(TutorialUI.OnPage(BlockBoard_ROTATE_BTN)),
        ];

    /// <summary>
    /// The holder is searched for when each action runs, and a missing one is passed over. Its
    /// title changes to the unlocked form only after the box and its tip.
    /// </summary>
    TutorialNode[] KeyBox() =>
        [
            Spotlight(BlockBoard_Holder),
            new ActionNode(static () => HolderUnlockNode.FindHolder()?.SetHolderRootOrderRaise(3)),
            .. OpenBox(ShowKeyCount),
            new ActionNode(static () => HolderUnlockNode.FindHolder()?.RefreshTitle(locked: false)),
        ];

    static void ShowKeyCount()
    {
        // Announces the count that the manager already holds; no key is added here.
        EventBus.Call(EventDef.OnKeyExchange, new KeyChangedEvent(HolderManager.Instance.GetKeyCount(), 0, ""));
        // The holder hides a count of 0, but the tip needs something to point at.
        HolderUnlockNode.FindHolder()?.KeyCounter.Active = true;
    }

    /// <summary>
    /// The spreads in RotateBox and KeyBox run through this iterator at once, so box_tip is tested
    /// while the list is built. An empty one gives two nodes instead of four, without the tip and
    /// its wait.
    /// </summary>
    IEnumerable<TutorialNode> OpenBox(Action arrived)
    {
        yield return new ActionNode(SessionMask.HideTip);
        yield return new OpenBoxNode(arrived, row.box_type, TutorialUI.OnPage(BlockBoard_FistGift));
        if (row.box_tip == "")
            yield break;
        yield return new ActionNode(() => SessionMask.ShowCenterTip(App.Current.Terms[row.box_tip]));
        yield return new DelayNode(2.5f, cancelRaycaster: true);
    }

    /// <summary>
    /// The empty list lets an unknown kind pass as a row with nothing to play, with only the logged
    /// error to show for it.
    /// </summary>
    TutorialNode[] Unsupported()
    {
        D.Error($"the operation type is not supported --- {Kind}");
        return [];
    }

    Node Slot(int index) => game.GetSlotsContainer().GetZoneOrHolder(index);

    Node RotateIcon(int index) => game.GetSlotsContainer().GetZoneOrHolderRotateImg(index);

    /// <summary>
    /// The page part is looked up when the node runs, and a missing one is passed over by the
    /// spotlight.
    /// </summary>
    static ActionNode Spotlight(UIExposeTransType part) => new(() => GuideSpotlight.On(TutorialUI.OnPage(part)));
}
