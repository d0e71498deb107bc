using Game.Foundation.Config.Codec;

namespace Game.Foundation.Config;

/// <summary>Loads the tables of the running game.</summary>
public static class ConfigLoadManager
{
    static readonly PerRun<ConfigBinLoader> loader = new(static () =>
    {
        var made = new ConfigBinLoader();
        made.Init();
        return made;
    });

    /// <summary>Reads the configuration file. A damaged one is refused here, before anything is made from it.</summary>
    public static void Init() => _ = loader.Value;

    public static List<T> LoadConfigList<T>(string path)
        where T : class, Packable => loader.Value.LoadConfigList<T>(path);

    public static T LoadConfig<T>(string path)
        where T : class, Packable => loader.Value.LoadConfig<T>(path);

    /// <summary>Always false: the game reads only built binary tables.</summary>
    public static bool IsJsonMode() => false;

    public static string LoadJsonEditor(string path) => "";

    public static PackCreator<object>? GetConfigDecoder(Type type) => ConfigBinCoding.Decoder(type);

    public static Action<object, PackEncoder>? GetConfigEncoder(Type type) => ConfigBinCoding.Encoder(type);
}
