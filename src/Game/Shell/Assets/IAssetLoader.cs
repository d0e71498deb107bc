/*
 * Sets out how assets are preloaded, loaded at once or by callback, and unloaded; a null result
 * means nothing was loaded.
 */
namespace Game.Shell.Assets;

public interface IAssetLoader
{
    void PreloadAsset(AssetUri uri);
    void LoadAsset<T>(AssetUri uri, Action<T?>? callback)
        where T : class;
    T? LoadAssetSync<T>(AssetUri uri)
        where T : class;
    T? LoadAssetSync<T>(AssetUri uri, string extensionName)
        where T : class;
    void UnloadAsset<T>(T asset)
        where T : class;
    void UnloadUnusedBundles();
}
