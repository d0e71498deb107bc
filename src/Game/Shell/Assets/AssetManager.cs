namespace Game.Shell.Assets;

public sealed record AssetSettings
{
    public string MainAssetBundlePath { get; private set; } = "";

    /// <summary>For an editor that takes assets from their source folders; the game itself always reads bundles.</summary>
    public bool EnableEditorLoader { get; private set; }

    public AssetSettings SetMainAssetBundlePath(string path)
    {
        MainAssetBundlePath = path;
        return this;
    }

    public AssetSettings SetEnableEditorLoader(bool enable)
    {
        EnableEditorLoader = enable;
        return this;
    }
}

/// <summary>The door to all assets that are known by an address.</summary>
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
