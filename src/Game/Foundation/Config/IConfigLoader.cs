/*
 * Loads tables by path, as row lists or single records, once Init has prepared the source.
 */
namespace Game.Foundation.Config;

public interface IConfigLoader
{
    List<T> LoadConfigList<T>(string path)
        where T : class, Packable;
    T? LoadConfig<T>(string path)
        where T : class, Packable;
    void Init();
}
