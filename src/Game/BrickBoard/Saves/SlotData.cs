using System.Text.Json.Serialization;
using Game.Board.Pieces;

namespace Game.BrickBoard.Saves;

/// <summary>An offered slot or the holder. A save keeps the piece as it was generated, without its turns.</summary>
public sealed class SlotData
{
    public const int EmptyId = -1;

    int turnedId = EmptyId;

    /// <summary>The piece as it was generated.</summary>
    public int OrignId = EmptyId;

    /// <summary>The entity rows that cells of the unturned piece have instead of the plain brick.</summary>
    public Dictionary<VectorInt2, int> Elements = [];

    /// <summary>The piece as it is turned now.</summary>
    [JsonIgnore]
    public int Id
    {
        get => turnedId == EmptyId ? OrignId : turnedId;
        set => turnedId = value;
    }

    [JsonIgnore]
    public bool IsEmpty => Id == EmptyId;

    [JsonIgnore]
    public bool CanPut { get; set; }

    [JsonIgnore]
    public bool CanRotate { get; set; }

    /// <summary>Whether the piece fits nowhere as it lies, but rotate mode can turn it so that it does.</summary>
    [JsonIgnore]
    public bool FitsOnlyTurned { get; set; }

    [JsonIgnore]
    public int RotateCount { get; set; }
}

public static class SlotDataExtend
{
    public static void Reset(this SlotData? slot)
    {
        if (slot == null)
            return;
        slot.Elements.Clear();
        slot.CanPut = slot.CanRotate = slot.FitsOnlyTurned = false;
        slot.RotateCount = 0;
        slot.Id = slot.OrignId = SlotData.EmptyId;
    }

    public static void Clone(this SlotData target, SlotData? source)
    {
        target.CopyUnturned(source);
        if (source == null)
            return;
        target.Id = source.Id;
        target.CanPut = source.CanPut;
        target.CanRotate = source.CanRotate;
        target.FitsOnlyTurned = source.FitsOnlyTurned;
        target.RotateCount = source.RotateCount;
    }

    /// <summary>Copies only what is saved.</summary>
    public static void CopyUnturned(this SlotData target, SlotData? source)
    {
        target.Reset();
        if (source == null)
            return;
        target.OrignId = source.OrignId;
        foreach (var (key, element) in source.Elements)
            target.Elements[key] = element;
    }

    /// <summary>The elements where they lie after the piece's turns. The keys are swapped, as in the save.</summary>
    public static Dictionary<VectorInt2, int> GetElements(this SlotData slot)
    {
        var turned = new Dictionary<VectorInt2, int>();
        foreach (var (key, element) in slot.Elements)
        {
            var (column, row) = slot.CellOf(key);
            turned[new(row, column)] = element;
        }
        return turned;
    }

    /// <summary>The column and row within the turned piece of the element with this key.</summary>
    public static IntVector2 CellOf(this SlotData slot, VectorInt2 key) =>
        BlockRotateRelationships.Instance.GetRotatePos(slot.OrignId, slot.RotateCount % 4, key.y, key.x);
}
