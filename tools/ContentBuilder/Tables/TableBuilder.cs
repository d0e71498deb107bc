using System.Text.Json;
using Game.Foundation.Config;
using Game.Foundation.Config.Codec;

namespace ContentBuilder.Tables;

/// <summary>Checks all tables and encodes them into the one configuration file that the game loads.</summary>
static class TableBuilder
{
    /// <param name="texts">The text table in which the tables' text keys must exist.</param>
    public static void Build(string source, string texts, string output)
    {
        var tables = Directory
            .GetFiles(source, "*.json", SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal)
            .AsParallel()
            .AsOrdered()
            .Select(file => Table.Read(source, file))
            .ToList();
        var terms = JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(texts))!;
        var faults = new TableSet(tables, [.. terms.Keys]).Faults(TableRules.All).ToList();
        if (faults.Count > 0)
            throw new AggregateException(faults);
        var encoded = tables.ToDictionary(table => table.Path, byte[]? (table) => table.Encode());
        Directory.CreateDirectory(Path.Combine(output, "GameConfig"));
        File.WriteAllBytes(
            Path.Combine(output, "GameConfig", "gameConfig.bytes"),
            new PackEncoder().PutStr2ByteArray(0, encoded).PutInt(1, ConfigBinLoader.Checksum(encoded)).GetBytes()
        );
    }
}
