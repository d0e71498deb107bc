namespace Game.Foundation.Config;

/// <summary>A loader without tables: every list is empty and every record is null.</summary>
public sealed class ConfigJsonLoader : IConfigLoader
{
    public List<T> LoadConfigList<T>(string path)
        where T : class, Packable => [];

    public T? LoadConfig<T>(string path)
        where T : class, Packable => null;

    public void Init() { }
}
