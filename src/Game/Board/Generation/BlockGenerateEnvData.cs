/*
 * Stores one list of piece ids per EnvType and prints them as text. SetEnv replaces a list, GetEnv
 * returns it and DumpStatus writes one line per type.
 */
using System.Text;

namespace Game.Board.Generation;

/// <summary>Lists of piece ids by how they fit the board, to be dumped while balancing.</summary>
public sealed class BlockGenerateEnvData
{
    public enum EnvType
    {
        AllSorted,
        Impossible,
        PossibleWithoutClear,
        Possible,
        Clear,
        Combo1Only,
        Combo3More,
        Combo3MoreRotated,
        /// <summary>
        /// Not a list but the number of lists: it sizes the array and ends the dump loop, so new
        /// types belong before it.
        /// </summary>
        Max,
    }

    readonly int[][] pieces = [.. Enumerable.Repeat<int[]>([], (int)EnvType.Max)];

    public void SetEnv(EnvType type, IEnumerable<int> ids) => pieces[(int)type] = [.. ids];

    /// <summary>
    /// Returns a copy, so callers can't alter the stored list.
    /// </summary>
    public int[] GetEnv(EnvType type) => [.. pieces[(int)type]];

    public string DumpStatus()
    {
        var text = new StringBuilder("生成块 - 收集环境: \n");
        for (var type = EnvType.AllSorted; type < EnvType.Max; type++)
            text.Append('[')
                .Append(type)
                .Append("]: {")
                .AppendJoin("", pieces[(int)type].Select(id => $"{id} "))
                .Append("}\n");
        return text.ToString();
    }
}
