using System.Globalization;

namespace Game.Props.Markers;

/// <summary>The markers on the piece in one slot. Its cells are column first, as the piece was offered.</summary>
public sealed class SlotSerializedData(int id)
{
    readonly Dictionary<IntVector2, int> blocks = new(1);

    public int Id => id;
    public bool IsEmpty => blocks.Count == 0;

    public void SetBlockItem(int x, int y, int value) => blocks[new(x, y)] = value;

    public void Clear() => blocks.Clear();

    /// <summary>A piece has one marker that counts: the first.</summary>
    public bool GetOffset(out IntVector2 key, out int value)
    {
        foreach (var marker in blocks)
        {
            (key, value) = marker;
            return true;
        }
        key = default;
        value = 0;
        return false;
    }

    public void MoveTo(SlotSerializedData other)
    {
        other.Clear();
        foreach (var (cell, kind) in blocks)
            other.blocks[cell] = kind;
        Clear();
    }

    /// <summary>The slot, then column, row and kind of each marker: <c>1,0,2,1</c>, and <c>1,</c> when there is none.</summary>
    public string Serialize() =>
        $"{id}{SerializeDefine.COMMA}{BlockSerializedData.Join(blocks, SerializeDefine.COMMA)}";

    /// <summary>Nothing when one of the numbers is none. What is left over at the end does not count.</summary>
    public static SlotSerializedData? Parse(string text)
    {
        try
        {
            var fields = text.Split(SerializeDefine.COMMA);
            var slot = new SlotSerializedData(Number(0));
            for (var i = 1; i + 2 < fields.Length; i += 3)
                slot.SetBlockItem(Number(i), Number(i + 1), Number(i + 2));
            return slot;

            int Number(int field) => int.Parse(fields[field], CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            D.Error("ParseSlotStarData Failed:" + e.Message);
            return null;
        }
    }
}
