/*
 * Turns markers into compact text and back. Board text puts semicolons between markers; slot text
 * puts them between slots and runs a slot's markers together with commas after its id. Join writes
 * the markers in both forms, while SlotSerializedData writes and parses a single slot.
 */
using System.Globalization;

namespace Game.Props.Markers;

public static class SerializeDefine
{
    public const char COMMA = ',';
    public const char SEMI_COLON = ';';
}

/// <summary>Converts reward markers to and from text. Unreadable entries are logged and skipped.</summary>
public static class BlockSerializedData
{
    /// <summary>Row, column and kind of each marker on a board: <c>2,7,1;0,0,5</c>.</summary>
    public static string SerializeGrid(Dictionary<IntVector2, int> grid) => Join(grid, SerializeDefine.SEMI_COLON);

    public static Dictionary<IntVector2, int> DeSerializeGrid(string? text)
    {
        var grid = new Dictionary<IntVector2, int>();
        foreach (var entry in (text ?? "").Split(SerializeDefine.SEMI_COLON, StringSplitOptions.RemoveEmptyEntries))
            try
            {
                // An entry with fewer than three fields throws on the index and is skipped alone,
                // so "2,7;0,0,5" still yields the marker at 0,0. Of two entries for one cell, the
                // later wins.
                var fields = entry.Split(SerializeDefine.COMMA);
                var x = ParseInt(fields[0]);
                var y = ParseInt(fields[1]);
                var kind = ParseInt(fields[2]);
                grid[new(x, y)] = kind;
            }
            catch (Exception e) when (e is FormatException or OverflowException or IndexOutOfRangeException)
            {
                D.Error("ParseGridStarData Error:{0}\n{1}", entry, e.Message);
            }
        return grid;
    }

    /// <summary>
    /// Slots without markers are written too: an empty slot 0 before a slot 1 with one marker gives
    /// "0,;1,0,2,1".
    /// </summary>
    public static string SerializeSlot(IReadOnlyDictionary<int, SlotSerializedData> slots) =>
        string.Join(SerializeDefine.SEMI_COLON, slots.Values.Select(static slot => slot.Serialize()));

    public static Dictionary<int, SlotSerializedData> DeSerializeSlot(string? text)
    {
        var slots = new Dictionary<int, SlotSerializedData>();
        // Splitting an empty text would yield one empty entry, which Parse logs as an error, so it
        // is caught here.
        if (string.IsNullOrEmpty(text))
            return slots;
        foreach (var entry in text.Split(SerializeDefine.SEMI_COLON))
            if (SlotSerializedData.Parse(entry) is { } slot)
                slots[slot.Id] = slot;
        return slots;
    }

    internal static string Join(Dictionary<IntVector2, int> markers, char separator) =>
        string.Join(
            separator,
            markers.Select(static marker =>
                $"{marker.Key.x}{SerializeDefine.COMMA}{marker.Key.y}{SerializeDefine.COMMA}{marker.Value}"
            )
        );

    static int ParseInt(string field) => int.Parse(field, CultureInfo.InvariantCulture);
}
