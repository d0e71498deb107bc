/*
 * Holds the offered pieces and the parked one, answers whether they can still be placed, and
 * forwards changes to a widget if one is set. The public update methods end in the abstract
 * UpdateSlot, and the protected methods are the steps a subclass can build it from.
 * SetStateHandler has to come before any fit check, and SetSlotData before a deal, because dealing
 * fills existing slots by index. CanPut, CanRotate and FitsOnlyTurned are stored in each slot, so
 * they are only as recent as the last FreshSlotData.
 */
using Game.BrickBoard.Rules;
using Game.BrickBoard.Saves;

namespace Game.BrickBoard.Control.Slots;

/// <summary>The three offered slots and the holder. It keeps the tray, when there is one, in step with them.</summary>
public abstract class SlotHandler
{
    public enum UpdateMethod
    {
        Set = 0,
        Remove = 1,
        Rotate = 2,
        FreshState = 3,
        ExitRotate = 4,
    }

    readonly List<SlotData> slots = [];
    readonly SlotData holder = new();
    /// <summary>
    /// Scratch set shared by the two turn checks. Each clears it before filling it, so its content
    /// means nothing between calls.
    /// </summary>
    readonly HashSet<int> turns = [];
    ISlotsWidget? widget;
    IBlockStateHandler fits = null!;
    bool rotateOn;

    public SlotHandler SetWidget(ISlotsWidget slotsWidget)
    {
        widget = slotsWidget;
        return this;
    }

    public SlotHandler SetStateHandler(IBlockStateHandler stateHandler)
    {
        fits = stateHandler;
        return this;
    }

    /// <summary>
    /// The number of saved entries fixes the number of slots. Do not pass the list from GetSlots:
    /// it is this same list, and Clear would empty it before the loop reads it. The widget is not
    /// told, so an update has to follow.
    /// </summary>
    public void SetSlotData(IEnumerable<SlotData> saved)
    {
        slots.Clear();
        foreach (var source in saved)
        {
            var slot = new SlotData();
            slot.Clone(source);
            slots.Add(slot);
        }
    }

    public void SetHolderData(SlotData? saved) => holder.Clone(saved);

    public void SetGamePlay(IGameController controller) => widget?.SetGamePlay(controller);

    /// <summary>
    /// The flag is set before the refresh because FreshSlotData reads it to decide CanRotate.
    /// </summary>
    public void SetRotateState(bool active)
    {
        rotateOn = active;
        UpdateAll(UpdateMethod.FreshState);
    }

    public void OnGameStart() => widget?.OnGameStart();

    public void OnGameExit() => widget?.OnGameExit();

    public IReadOnlyList<SlotData> GetSlots() => slots;

    public SlotData GetHolder() => holder;

    public ISlotsWidget? GetSlotsWidget() => widget;

    /// <summary>An offered slot or the holder; null for any other index.</summary>
    public SlotData? GetSlot(int index) =>
        (uint)index < slots.Count ? slots[index]
        : IsHolder(index) ? holder
        : null;

    /// <summary>
    /// Without a widget the comparison is with null and gives false, so no index counts as the
    /// holder.
    /// </summary>
    public bool IsHolder(int index) => index >= 0 && index == widget?.HolderIndex;

    public bool IsInHolder(Vector2 worldPos) => widget is { HolderIndex: >= 0 } && widget.IsInHolder(worldPos);

    /// <summary>The offered slots that hold a piece.</summary>
    public int GetActiveSlotCount() => slots.Count(static slot => !slot.IsEmpty);

    public bool IsSlotsEmpty() => GetActiveSlotCount() == 0;

    /// <summary>A turn that leaves the shape the same still counts when it moves an element.</summary>
    public static bool IsRotate(SlotData? slot) =>
        slot != null && (slot.Elements.Count > 0 ? slot.RotateCount % 4 > 0 : slot.Id != slot.OrignId);

    /// <summary>Whether pieces are offered and none of them fits. In rotate mode their turns count too.</summary>
    public bool IsSlotsCanNotPut() => rotateOn ? IsAllSlotsWithRotateDisable() : IsAllSlotsWithoutRotateDisable();

    /// <summary>
    /// Reads the stored CanPut flags, so they must be refreshed after the board changes. An empty
    /// tray gives false: having nothing to place is not being stuck.
    /// </summary>
    public bool IsAllSlotsWithoutRotateDisable() => !IsSlotsEmpty() && !slots.Exists(static slot => slot.CanPut);

    /// <summary>
    /// Asks the state handler about each turn instead of reading the stored flags, which describe
    /// only the current turn.
    /// </summary>
    public bool IsAllSlotsWithRotateDisable()
    {
        turns.Clear();
        GetRotateSlots(turns);
        return turns.Count > 0 && !turns.Any(fits.CanPut);
    }

    public bool IsHolderCanPut() => rotateOn ? IsHolderCanPutWithRotate() : IsHolderCanPutWithoutRotate();

    public bool IsHolderCanPutWithoutRotate() => !holder.IsEmpty && holder.CanPut;

    /// <summary>
    /// Only a missing chain falls back to the unturned check. A chain in which nothing fits gives
    /// false.
    /// </summary>
    public bool IsHolderCanPutWithRotate() =>
        Pieces.Chain(holder.OrignId)?.Exists(fits.CanPut) ?? IsHolderCanPutWithoutRotate();

    /// <summary>Whether an offered piece or the holder's fits in one of its turns.</summary>
    public bool AnyPieceFitsTurned()
    {
        turns.Clear();
        GetAllActiveSlotWithRChain(turns);
        return turns.Any(fits.CanPut);
    }

    /// <summary>Adds the offered pieces in all their turns.</summary>
    public void GetRotateSlots(HashSet<int> ids)
    {
        foreach (var slot in slots)
            AddTurns(slot, ids);
    }

    /// <summary>Adds the offered pieces and the holder's in all their turns.</summary>
    public void GetAllActiveSlotWithRChain(HashSet<int> ids)
    {
        GetRotateSlots(ids);
        AddTurns(holder, ids);
    }

    /// <summary>
    /// Starts from OrignId, so the result is the same however far the piece is turned now. The id
    /// itself is added first because a piece may have no chain.
    /// </summary>
    static void AddTurns(SlotData slot, HashSet<int> ids)
    {
        if (slot.IsEmpty)
            return;
        ids.Add(slot.OrignId);
        if (Pieces.Chain(slot.OrignId) is { } chain)
            foreach (var id in chain)
                ids.Add(id);
    }

    /// <summary>Offers a new set. An id below 1 leaves its slot empty.</summary>
    /// <param name="elements">For each piece the entity row of its cell (0, 0), or 0 for the plain brick.</param>
    public void UpdateSlots(int[] ids, int[]? elements = null)
    {
        // There must be at least as many slots as ids, or the indexing throws. Slots beyond the
        // last id keep their pieces.
        for (var i = 0; i < ids.Length; i++)
        {
            var slot = slots[i];
            slot.Reset();
            if (ids[i] <= 0)
                continue;
            slot.OrignId = ids[i];
            // A missing or too short array yields null or 0 here. Both fail the test, and the
            // piece stays plain.
            if (elements?.ElementAtOrDefault(i) is > 0 and var element)
                slot.Elements[new(0, 0)] = element;
            UpdateSlot(i, slot, UpdateMethod.Set);
        }
    }

    public void UpdateSlots(UpdateMethod method)
    {
        for (var i = 0; i < slots.Count; i++)
            UpdateSlot(i, slots[i], method);
    }

    /// <summary>
    /// The widget supplies the holder's index, so without a widget, or with a negative index, the
    /// holder is skipped.
    /// </summary>
    public void UpdateHolder(UpdateMethod method)
    {
        if (widget is { HolderIndex: >= 0 })
            UpdateSlot(widget.HolderIndex, holder, method);
    }

    /// <summary>Updates the offered slots, then the holder.</summary>
    public void UpdateAll(UpdateMethod method)
    {
        UpdateSlots(method);
        UpdateHolder(method);
    }

    public void UpdateSlot(int index, UpdateMethod method)
    {
        if (GetSlot(index) is { } slot)
            UpdateSlot(index, slot, method);
    }

    /// <summary>
    /// The slot can be empty, since the bulk updates pass every slot without a check.
    /// </summary>
    protected abstract void UpdateSlot(int index, SlotData slot, UpdateMethod method);

    public void ResetAllSlots()
    {
        slots.ForEach(SlotDataExtend.Reset);
        holder.Reset();
    }

    /// <summary>
    /// Works from the current Id, and FitsOnlyTurned needs the two flags set before it. If the
    /// piece does not fit as it lies but another in its chain does, the flags are false, true, true
    /// in rotate mode and all false outside it. An empty slot keeps its old flags.
    /// </summary>
    public void FreshSlotData(SlotData slot)
    {
        if (slot.IsEmpty)
            return;
        slot.CanPut = fits.CanPut(slot.Id);
        slot.CanRotate = rotateOn && Pieces.Turned(slot.Id) != slot.Id;
        slot.FitsOnlyTurned = !slot.CanPut && slot.CanRotate && Pieces.Chain(slot.Id)?.Exists(fits.CanPut) == true;
    }

    protected void SetSlot(int index, SlotData slot)
    {
        if (slot.IsEmpty)
        {
            widget?.RemoveSlot(index);
            return;
        }
        // A deal fills in only OrignId. Id has to be set before the refresh, which computes the
        // flags from it.
        slot.Id = slot.OrignId;
        FreshSlotData(slot);
        widget?.SetSlot(index, slot.Id, slot.CanPut, slot.CanRotate);
        widget?.FreshSlot(index, slot);
    }

    protected void RemoveSlotBlock(int index, SlotData slot)
    {
        slot.Reset();
        widget?.RemoveSlot(index);
    }

    /// <summary>
    /// RotateCount is not wrapped here. After four turns it is 4, and 4 % 4 = 0, so IsRotate treats
    /// a piece with elements as unturned; a fifth turn gives 1 and counts again.
    /// </summary>
    protected void RotateSlotBlock(int index, SlotData slot)
    {
        if (!slot.CanRotate)
            return;
        // Saved before the refresh overwrites CanPut, so the widget receives both the old and the
        // new answer.
        var couldPut = slot.CanPut;
        slot.RotateCount++;
        slot.Id = Pieces.Turned(slot.Id);
        FreshSlotData(slot);
        widget?.RotateSlot(index, slot, couldPut);
    }

    /// <summary>
    /// IsRotate has to be asked before the count and Id are put back, since it reads them.
    /// </summary>
    protected void ExitRotate(int index, SlotData slot)
    {
        if (slot.IsEmpty || !IsRotate(slot))
            return;
        slot.RotateCount = 0;
        slot.Id = slot.OrignId;
        widget?.SetBlock(index, slot.Id);
        FreshSlotState(index, slot);
    }

    protected void FreshSlotState(int index, SlotData slot)
    {
        FreshSlotData(slot);
        widget?.FreshSlot(index, slot);
    }

    /// <summary>
    /// Overwrites the holder without a check, so the caller must make sure that it is empty. The
    /// index must be an offered slot. The piece is copied before its slot is reset, or it would be
    /// lost.
    /// </summary>
    public void MoveToHolder(int index)
    {
        holder.Clone(slots[index]);
        widget?.MoveToHolder(index, holder);
        slots[index].Reset();
        widget?.TryCancelGuideToHolder();
    }

    public void GuideToHolder()
    {
        for (var i = 0; i < slots.Count; i++)
            if (!slots[i].IsEmpty)
                widget?.GuideToHolder(i);
    }

    public void HighLightHolder()
    {
        if (holder.IsEmpty)
            widget?.ShowHolderHighLight();
    }

    public void TryCancelHolderHighLight() => widget?.TryCancelHolderHighLight();

    /// <summary>Highlights cells of a piece, or with null removes the highlights.</summary>
    public void ShowTip(int index, List<IntVector2>? cells)
    {
        if (widget == null || GetSlot(index) is not { } slot)
            return;
        if (cells == null)
            widget.ClearTips(index, slot.CanPut);
        else
            widget.ShowTips(index, cells);
        if (slot.Elements.Count > 0)
            widget.AppendElements(index, slot.GetElements());
    }
}
