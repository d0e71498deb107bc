using System.Globalization;
using Game.Board;
using Game.Foundation;

namespace Game.Props;

/// <summary>Reward markers as short text.</summary>
[Unbuilt]
public static class BlockSerializedData
{
    /// <summary>Reads markers on cells from text such as <c>3,4,1;3,5,2</c>: row, column and kind. What cannot be read is left out.</summary>
    public static Dictionary<IntVector2, int> DeSerializeGrid(string? text)
    {
        var markers = new Dictionary<IntVector2, int>();
        foreach (var entry in (text ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries))
            try
            {
                var numbers = Array.ConvertAll(entry.Split(','), part => int.Parse(part, CultureInfo.InvariantCulture));
                markers[new(numbers[0], numbers[1])] = numbers[2];
            }
            catch (Exception e) when (e is FormatException or OverflowException or IndexOutOfRangeException)
            {
                D.Error("ParseGridStarData Error:{0}\n{1}", entry, e);
            }
        return markers;
    }
}
