namespace Game.Foundation.Config;

public interface IConfigLoader
{
    List<T> LoadConfigList<T>(string path)
        where T : class, Packable;
    T? LoadConfig<T>(string path)
        where T : class, Packable;
    void Init();
}

/// <summary>Knows no tables: every list is empty, every record missing.</summary>
public sealed class ConfigJsonLoader : IConfigLoader
{
    public List<T> LoadConfigList<T>(string path)
        where T : class, Packable => [];

    public T? LoadConfig<T>(string path)
        where T : class, Packable => null;

    public void Init() { }
}
