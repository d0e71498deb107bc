/*
 * Gives the rest of the shell one entry point for assets and passes each call to an
 * AssetBundleLoader. Create must run before the first load, because it also creates the
 * AssetBundleManager that the loader reaches through Instance. Of the settings, only the main
 * bundle path is used here.
 */
namespace Game.Shell.Assets;

/// <summary>Loads and unloads assets by <see cref="AssetUri"/>.</summary>
public sealed class AssetManager : Manager<AssetManager>
{
    readonly AssetBundleLoader loader = new();

    public static AssetManager Create(AssetSettings settings)
    {
        AssetBundleManager.Create(settings.MainAssetBundlePath);
        return Create();
    }

    public void PreloadAsset(AssetUri uri) => loader.PreloadAsset(uri);

    public T? LoadAssetSync<T>(AssetUri uri)
        where T : class => loader.LoadAssetSync<T>(uri);

    public T? LoadAssetSync<T>(AssetUri uri, string extensionName)
        where T : class => loader.LoadAssetSync<T>(uri, extensionName);

    public void LoadAssetAsync<T>(AssetUri uri, Action<T?>? callback)
        where T : class => loader.LoadAsset(uri, callback);

    public void UnloadAsset<T>(T asset)
        where T : class => loader.UnloadAsset(asset);

    public void UnloadUnusedBundles() => loader.UnloadUnusedBundles();
}
