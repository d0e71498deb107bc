using System.Globalization;

namespace Game.Props.Markers;

/// <summary>The markers on the piece in one slot. Its cells are column first, as the piece was offered.</summary>
public sealed class SlotSerializedData(int id)
{
    readonly Dictionary<IntVector2, int> blocks = new(1);

    public int Id => id;
    public bool IsEmpty => blocks.Count == 0;

    public void SetBlockItem(int x, int y, int value) => blocks[new(x, y)] = value;

    public bool CheckBlockItem(int x, int y, out int value) => blocks.TryGetValue(new(x, y), out value);

    public void ClearBlockStar(int x, int y) => blocks.Remove(new(x, y));

    public void Clear() => blocks.Clear();

    /// <summary>Returns the first marker; any others are ignored.</summary>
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

    /// <summary>
    /// Writes the slot, then each marker's column, row and kind: <c>1,0,2,1</c>, or <c>1,</c> without markers.
    /// </summary>
    public string Serialize() =>
        $"{id}{SerializeDefine.COMMA}{BlockSerializedData.Join(blocks, SerializeDefine.COMMA)}";

    /// <summary>Returns null when a field is not a number. An incomplete marker at the end is ignored.</summary>
    public static SlotSerializedData? Parse(string text)
    {
        try
        {
            var fields = text.Split(SerializeDefine.COMMA);
            var slot = new SlotSerializedData(ParseField(0));
            for (var i = 1; i + 2 < fields.Length; i += 3)
                slot.SetBlockItem(ParseField(i), ParseField(i + 1), ParseField(i + 2));
            return slot;

            int ParseField(int field) => int.Parse(fields[field], CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            D.Error("ParseSlotStarData Failed:" + e.Message);
            return null;
        }
    }
}
