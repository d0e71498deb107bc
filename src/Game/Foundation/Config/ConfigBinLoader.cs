using Game.Foundation.Config.Codec;

namespace Game.Foundation.Config;

/// <summary>Reads tables from the configuration file: a map from the path of each to its bytes.</summary>
public sealed class ConfigBinLoader : IConfigLoader
{
    const string GameConfig = "GameConfig/gameConfig";
    const string MissingMessage = "缺少二进制配置 : ";

    Dictionary<string, byte[]?> tables = [];

    /// <summary>Refuses a damaged file as a whole, and to go on without one: a game must not begin with some of its tables.</summary>
    public void Init() =>
        Init(
            ReadFile(GameConfig) is { Length: > 0 } file
                ? file
                : throw new InvalidDataException(MissingMessage + GameConfig)
        );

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

    /// <summary>Another one when any letter of a path or byte of a table is.</summary>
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

    // What the file lacks may be a file of its own. It is looked for, and missed, only once.
    byte[]? GetBin(string path) => tables.TryGetValue(path, out var table) ? table : tables[path] = LoadBin(path);

    static byte[] LoadBin(string path)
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
