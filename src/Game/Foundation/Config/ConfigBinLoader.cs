using Game.Foundation.Config.Codec;

namespace Game.Foundation.Config;

/// <summary>Reads tables from the configuration file: a map from the path of each to its bytes.</summary>
public sealed class ConfigBinLoader : IConfigLoader
{
    const string GameConfig = "GameConfig/gameConfig";
    const string MissingMessage = "缺少二进制配置 : ";

    Dictionary<string, byte[]?> tables = [];

    /// <summary>
    /// Throws when the file is missing or damaged, because the game must not start with only some of its tables.
    /// </summary>
    public void Init()
    {
        if (LoadBin(GameConfig) is not { Length: > 0 } file)
            throw new InvalidDataException($"{GameConfig} is missing or empty.");
        Init(file);
    }

    public void Init(byte[] file)
    {
        tables = Decode(
            GameConfig,
            file,
            static fields =>
            {
                var read = fields.GetStr2ByteArray(0) ?? [];
                return !fields.Contains(1) || fields.GetInt(1) == Checksum(read)
                    ? read
                    : throw new InvalidDataException("its sum is another");
            }
        );
    }

    /// <summary>An FNV-style checksum over all paths and table bytes.</summary>
    public static int Checksum(Dictionary<string, byte[]?> tables)
    {
        var sum = 0u;
        foreach (var (path, table) in tables)
        {
            foreach (var letter in path)
                sum = (sum ^ letter) * 16777619;
            foreach (var value in table ?? [])
                sum = (sum ^ value) * 16777619;
        }
        return (int)sum;
    }

    public List<T> LoadConfigList<T>(string path)
        where T : class, Packable =>
        Decode<List<T>>(
            path,
            GetBin(path),
            static table =>
            {
                var rows = table.GetPackableList(0, CreatorOf<T>()) ?? [];
                foreach (var row in rows)
                    if (row == null)
                        throw new InvalidDataException("a row is null");
                return rows!;
            }
        );

    public T LoadConfig<T>(string path)
        where T : class, Packable => Decode(path, GetBin(path), CreatorOf<T>());

    static PackCreator<T> CreatorOf<T>()
        where T : class =>
        (PackCreator<T>?)ConfigBinCoding.Decoder(typeof(T))
        ?? throw new NotSupportedException($"{typeof(T)} needs [ConfigBin] to be read from a table.");

    static T Decode<T>(string path, byte[]? bytes, PackCreator<T> creator)
    {
        try
        {
            return PackDecoder.Unmarshal(bytes!, creator);
        }
        catch (Exception e)
        {
            throw new InvalidDataException($"{path} is damaged: {e.Message}", e);
        }
    }

    // A table that the configuration file lacks may have a file of its own. The result is cached, so a miss is logged
    // once.
    public byte[]? GetBin(string path) =>
        tables.TryGetValue(path, out var table) ? table : tables[path] = LoadBin(path);

    /// <summary>A table has the same path in both forms.</summary>
    public static string GetBinPathWithJsonPath(string path) => path;

    public static byte[] LoadBin(string path)
    {
        if (ReadFile(path) is { } file)
            return file;
        D.Error(MissingMessage + path);
        return [];
    }

    static byte[]? ReadFile(string path)
    {
        var file = Path.Combine(App.Current.Setup.ContentFolder, "tables", path + ".bytes");
        return File.Exists(file) ? File.ReadAllBytes(file) : null;
    }
}
