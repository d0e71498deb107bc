namespace Game.Foundation.Config;

[Unbuilt]
public static class ConfigLoadManager
{
    public static List<T> LoadConfigList<T>(string path) where T : Packable => [];
    public static T LoadConfig<T>(string path) where T : Packable => throw new NotSupportedException(path);
}
