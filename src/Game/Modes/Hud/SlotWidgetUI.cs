using Game.Modes.Tray;

namespace Game.Modes.Hud;

/// <summary>Gives the finger hints access to the tray's slots.</summary>
public sealed class SlotWidgetUI(IReadOnlyList<SlotView> zoneList)
{
    public IReadOnlyList<SlotView> ZoneList => zoneList;

    /// <summary>The first zone that holds a piece; without one the index is the number of zones.</summary>
    public SlotView? GetDraggableInZoneList(out int slotIndex)
    {
        for (slotIndex = 0; slotIndex < zoneList.Count; slotIndex++)
            if (!zoneList[slotIndex].IsEmpty)
                return zoneList[slotIndex];
        return null;
    }
}
