/*
 * Lays out the blocks in a centred row and turns calls for a slot index into chains of steps on
 * the DraggableBlock there. The holder is an ordinary block at the last index that has the
 * holder's dish as its background. A new shape clears its sprites, so the chains set the shape
 * first, then the skin, and the totems last. The finger that guides to the holder is tracked here,
 * and is withdrawn when a slot is emptied or a game starts or exits.
 */
using Game.BrickBoard.Control;
using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Saves;
using Game.Modes.Tray;
using Game.Tutorials;

namespace Game.BrickBoard.Views.Tray;

/// <summary>The tray of a brick board: a row of slots, and after them the holder when there is one.</summary>
public sealed class SlotsWidget : Node, ISlotsWidget
{
    const float FullSlotSize = 240;
    const float Gap = 16;
    const float GuideSpeed = 300;

    /// <summary>The entity row of the first item.</summary>
    const int FirstItemId = 3;

    readonly DraggableBlock[] blocks;
    readonly HolderWidget? holderWidget;
    bool isGuiding;

    /// <param name="holderWidget">Null for a tray without a holder.</param>
    /// <param name="slotSize">In a smaller slot the piece rests smaller too.</param>
    public SlotsWidget(HolderWidget? holderWidget, float slotSize = FullSlotSize)
    {
        this.holderWidget = holderWidget;
        HolderIndex = holderWidget == null ? -1 : ActivityGameData.SlotCount;
        blocks = new DraggableBlock[ActivityGameData.SlotCount + (HasHolder ? 1 : 0)];
        // The last slot has no gap after it: four slots of 240 take 4 * 256 - 16 = 1008.
        Size = new(blocks.Length * (slotSize + Gap) - Gap, slotSize);
        for (var i = 0; i < blocks.Length; i++)
        {
            var zone = IsHolder(i) ? holderWidget!.Dish : new ZoneUI(Sprites.Slot);
            blocks[i] = Add(
                new DraggableBlock(i, zone, slotSize)
                {
                    Position = new((i - (blocks.Length - 1) / 2f) * (slotSize + Gap), 0),
                }
            );
        }
    }

    public int HolderIndex { get; }
    public bool HasHolder => HolderIndex >= 0;

    /// <summary>The picture of a collectable that a piece carries. An event sets the pictures of its pack.</summary>
    public Func<int, Sprite> GetCollectTotem { get; set; } =
        static id => Sprites.Collect[Math.Clamp(id - FirstItemId + 1, Sprites.Collect.First, Sprites.Collect.Last)];

    public bool IsHolder(int index) => HasHolder && index == HolderIndex;

    public IReadOnlyList<DraggableBlock> GetBlocks() => blocks;

    /// <summary>
    /// The cast turns a negative index into a huge one, so the -1 of a tray without a holder also
    /// gives null.
    /// </summary>
    public DraggableBlock? GetBlockInSlots(int index) => (uint)index < blocks.Length ? blocks[index] : null;

    public DraggableBlock? GetBlockInHolder() => GetBlockInSlots(HolderIndex);

    public Node? GetHolderRect() => GetBlockInHolder();

    /// <summary>As in the other modes, it also counts when the pointer is on the holder: the guide points there.</summary>
    public bool IsInHolder(Vector2 worldPos) =>
        GetHolderRect() is { } holder
        && (holder.Rect.Contains(holder.ToLocal(worldPos)) || HolderView.IsPointerOver(holder));

    public void SetGamePlay(IGameController controller)
    {
        foreach (var block in blocks)
            block.SetGamePlay(controller);
    }

    public void OnGameStart()
    {
        TryCancelGuideToHolder();
        TryCancelHolderHighLight();
    }

    public void OnGameExit()
    {
        foreach (var block in blocks)
            block.SetState(BlockState.None);
        TryCancelGuideToHolder();
        TryCancelHolderHighLight();
    }

    /// <summary>Lets the pieces be taken or not, and shows which of them fit.</summary>
    public void SetRunning(bool running, bool[] canPut)
    {
        // canPut needs an entry for each block, the holder included. Repainting the tiles also
        // removes highlights left by ShowTips.
        for (var i = 0; i < blocks.Length; i++)
            blocks[i].SetRunning(running).SetSkin(SkinFor(canPut[i]));
    }

    static BlockSkin SkinFor(bool canPut) => canPut ? BlockSkin.Normal : BlockSkin.Gray;

    /// <summary>
    /// Passing through None makes Born start afresh even if the slot was in that state, since
    /// SetState ignores the present one. The shape must be there before Born, because the resting
    /// scale depends on its length. Totems stay empty until AppendElements is called.
    /// </summary>
    public void SetSlot(int index, int id, bool canPut, bool canRotate) =>
        blocks[index]
            .SetState(BlockState.None)
            .SetBlock(id)
            .SetState(BlockState.Born)
            .SetSkin(SkinFor(canPut))
            .SetRotateState(canRotate);

    public void SetBlock(int index, int id) => blocks[index].SetBlock(id);

    public void RotateSlot(int index, SlotData slotData, bool preCanPut)
    {
        // The turned shape is set at once and only its picture turns. preCanPut colours it
        // meanwhile; when the turn ends, or is finished early by Interrupt, the action calls
        // FreshSlot, which shows the final CanPut.
        blocks[index]
            .SetBlock(slotData.Id)
            .SetState(BlockState.Rotate)
            .SetSkin(SkinFor(preCanPut))
            .SetRotateAction(() => FreshSlot(index, slotData));
        AppendElements(index, slotData.GetElements());
    }

    /// <summary>
    /// Keeps the shape and the state, so it can follow a turn or a move. Totems are only added or
    /// replaced here, not cleared.
    /// </summary>
    public void FreshSlot(int index, SlotData slotData)
    {
        blocks[index]
            .SetSkin(SkinFor(slotData.CanPut))
            .SetRotateState(slotData.CanRotate)
            .SetRotatePulse(slotData.FitsOnlyTurned);
        AppendElements(index, slotData.GetElements());
    }

    public void RemoveSlot(int index)
    {
        blocks[index].SetState(BlockState.None);
        TryCancelGuideToHolder();
    }

    public void MoveBack(int index)
    {
        // MoveBack comes to rest in Idle, which would bring an emptied slot back to life.
        if (blocks[index].State != BlockState.None)
            blocks[index].SetState(BlockState.MoveBack);
    }

    public void MoveToHolder(int index, SlotData slotData)
    {
        // Needs a holder, since an index of -1 would throw. SetActive is called here because the
        // holder skips Born, the state that otherwise makes an empty slot listen again.
        var holder = blocks[HolderIndex].SetBlock(slotData.Id).SetActive(true);
        // Must come before RemoveSlot, which hides the source and resets its place. The holder's
        // piece then glides to rest from where the player let go.
        CloneBlock(blocks[index], holder);
        holder.SetState(BlockState.MoveBack);
        RemoveSlot(index);
        FreshSlot(HolderIndex, slotData);
    }

    /// <summary>Makes one slot's piece lie exactly where the other's is, in the same state.</summary>
    public static void CloneBlock(DraggableBlock source, DraggableBlock target)
    {
        // The state goes first, because entering it can set a position and scale of its own. The
        // position is copied in world space, as the two pieces have different parents.
        target.SetState(source.State);
        target.Target.WorldPosition = source.Target.WorldPosition;
        target.Target.Scale = source.Target.Scale;
    }

    public void AppendElements(int index, Dictionary<VectorInt2, int> elements)
    {
        // Keys hold the row in x and the column in y, while TotemAt takes the column first: key
        // (2, 0) means column 0, row 2. Cells outside the shape are skipped.
        foreach (var (key, collectId) in elements)
            blocks[index].Piece.TotemAt(key.y, key.x)?.SetSprite(GetCollectTotem(collectId));
    }

    public void ShowTips(int index, List<IntVector2> tips)
    {
        // A totem would be hard to make out on the highlight.
        foreach (var (x, y) in tips)
            if (blocks[index].Piece.TotemAt(x, y)?.Sprite == null)
                blocks[index].SetSkin(x, y, BlockSkin.HighLight);
    }

    public void ClearTips(int index, bool canPut) => blocks[index].SetSkin(SkinFor(canPut));

    public void GuideToHolder(int index)
    {
        // A running guide is not redirected to another slot; it has to be cancelled first.
        if (isGuiding || GetHolderRect() is not { } holder)
            return;
        isGuiding = true;
        var from = blocks[index].Position + new Vector2(10);
        TutorialUI.Instance.ShowFinger(
            this,
            from,
            holder.Position,
            GuideSpeed,
            showLight: false,
            sortOrder: 0,
            smallSize: true
        );
    }

    public void TryCancelGuideToHolder()
    {
        // TutorialUI is shared, so the finger is hidden only if this tray has shown it.
        if (isGuiding)
            TutorialUI.Instance.HideFinger();
        isGuiding = false;
    }

    public void ShowHolderHighLight() => holderWidget?.SetHighLight(true);

    public void TryCancelHolderHighLight() => holderWidget?.SetHighLight(false);

    protected override void OnInputLost()
    {
        TryCancelHolderHighLight();
        // Interrupt finishes a turn, so that its FreshSlot still runs, and reports a held piece to
        // the controller through ExitFill.
        foreach (var block in blocks)
            block.Interrupt();
    }
}
