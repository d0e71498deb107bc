using System.Text.Json;
using Game.Foundation.Config;
using Game.Foundation.Config.Codec;

namespace Content.Tables;

/// <summary>Puts all tables into the one file that the game reads its balance from.</summary>
static class TableBuilder
{
    /// <param name="texts">A table of texts, to look up the keys that the tables name.</param>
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
        var made = tables.ToDictionary(table => table.Path, byte[]? (table) => table.Encode());
        Directory.CreateDirectory(Path.Combine(output, "GameConfig"));
        File.WriteAllBytes(
            Path.Combine(output, "GameConfig", "gameConfig.bytes"),
            new PackEncoder().PutStr2ByteArray(0, made).PutInt(1, ConfigBinLoader.Checksum(made)).GetBytes()
        );
    }
}
