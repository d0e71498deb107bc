/*
 * Reads every JSON file below the source folder as a table and writes their encoded bytes, keyed
 * by table path, into GameConfig/gameConfig.bytes.
 */
using Game.Foundation.Config;
using Game.Foundation.Config.Codec;

namespace Content.Tables;

/// <summary>Puts all tables into the one file that the game reads its balance from.</summary>
static class GameTables
{
    public static void Make(string source, string output)
    {
        // Errors from parallel reading arrive together as an AggregateException, so one run can
        // show several faulty files.
        var tables = Directory.GetFiles(source, "*.json", SearchOption.AllDirectories).Order(StringComparer.Ordinal).AsParallel().AsOrdered()
            .Select(file => Table.Read(source, file)).ToList();
        var file = new PackEncoder().PutStr2ByteArray(0, tables.ToDictionary(table => table.Path, byte[]? (table) => table.Encode())).GetBytes();
        Directory.CreateDirectory(Path.Combine(output, "GameConfig"));
        File.WriteAllBytes(Path.Combine(output, "GameConfig", "gameConfig.bytes"), file);
    }
}
