using Game.Foundation.Config.Codec;

namespace Game.Foundation.Config;

/// <summary>Reads tables from the configuration file: a map from the path of each to its bytes.</summary>
public sealed class ConfigBinLoader
{
    const string GameConfig = "GameConfig/gameConfig";

    readonly Dictionary<string, byte[]?> tables;

    public ConfigBinLoader() : this(LoadBin(GameConfig)) { }

    /// <summary>A file with a damaged table is refused here, and not when a game comes to need that table.</summary>
    public ConfigBinLoader(byte[] file)
    {
        tables = Decode(GameConfig, file, static fields => fields.GetStr2ByteArray(0)) ?? [];
        foreach (var path in tables.Keys)
            if (ConfigManager.TableAt(path) is { } table)
                _ = table.Single ? Record(path, CreatorOf(table.Row)) : Rows(path, CreatorOf(table.Row));
    }

    public List<T> LoadConfigList<T>(string path) where T : class, Packable => Rows(path, (PackCreator<T>)CreatorOf(typeof(T)));
    public T LoadConfig<T>(string path) where T : class, Packable => Record(path, (PackCreator<T>)CreatorOf(typeof(T)));

    List<T> Rows<T>(string path, PackCreator<T> row) where T : class => Decode<List<T>>(path, GetBin(path), table =>
    {
        var rows = table.GetPackableList(0, row) ?? [];
        if (rows.Contains(null)) throw new InvalidDataException("a row is null");
        return rows!;
    });

    T Record<T>(string path, PackCreator<T> record) => Decode(path, GetBin(path), record);

    static PackCreator<object> CreatorOf(Type row) =>
        ConfigBinCoding.Decoder(row) ?? throw new NotSupportedException($"{row} needs [ConfigBin] to be read from a table.");

    static T Decode<T>(string path, byte[]? bytes, PackCreator<T> creator)
    {
        try { return PackDecoder.Unmarshal(bytes!, creator); }
        catch (Exception e) { throw new InvalidDataException($"{path} is damaged: {e.Message}", e); }
    }

    // What the file lacks may be a file of its own. It is looked for, and missed, only once.
    byte[]? GetBin(string path) => tables.TryGetValue(path, out var table) ? table : tables[path] = LoadBin(path);

    static byte[] LoadBin(string path)
    {
        var file = Path.Combine(App.Current.Setup.ContentFolder, "tables", path + ".bytes");
        if (File.Exists(file)) return File.ReadAllBytes(file);
        D.Error("缺少二进制配置 : " + path);
        return [];
    }
}
