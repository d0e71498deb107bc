/*
 * Turns an AssetUri into an object: AssetBundleManager loads the bundle named by AssetPath, and
 * that bundle is asked for AssetName. The synchronous and the callback route both end in Take,
 * which records where the asset came from and retains its bundle. UnloadAsset uses that record to
 * find the bundle to release.
 */
using System.Runtime.CompilerServices;

namespace Game.Shell.Assets;

/// <summary>Loads assets from bundles and retains a bundle for each asset loaded.</summary>
public sealed class AssetBundleLoader : IAssetLoader
{
    /// <summary>
    /// Compares keys by reference and holds them weakly, so the record does not keep an asset
    /// alive.
    /// </summary>
    readonly ConditionalWeakTable<object, object> origins = [];

    static AssetBundleManager Bundles => AssetBundleManager.Instance;

    /// <summary>
    /// Takes no asset and so retains nothing: UnloadUnusedBundles disposes a preloaded bundle that
    /// nothing else has retained.
    /// </summary>
    public void PreloadAsset(AssetUri uri) => Bundles.LoadAsync(uri.AssetPath, uri.Variant, null);

    public T? LoadAssetSync<T>(AssetUri uri)
        where T : class => LoadAssetSync<T>(uri, "");

    public T? LoadAssetSync<T>(AssetUri uri, string extensionName)
        where T : class => Take<T>(Bundles.LoadSync(uri.AssetPath, uri.Variant), uri, extensionName);

    public void LoadAsset<T>(AssetUri uri, Action<T?>? callback)
        where T : class =>
        Bundles.LoadAsync(
            uri.AssetPath,
            uri.Variant,
            bundle =>
            {
                var asset = Take<T>(bundle, uri, "");
                callback?.Invoke(asset);
            }
        );

    T? Take<T>(AssetBundle? bundle, AssetUri uri, string extensionName)
        where T : class
    {
        if (uri.AssetName == null || bundle?.LoadAsset<T>(uri.AssetName + extensionName) is not { } asset)
            return null;
        // A bundle returns the same object while it is alive; TryAdd then keeps the first address,
        // where Add would throw.
        origins.TryAdd(asset, uri);
        Bundles.RetainAssetBundle(uri.AssetPath);
        return asset;
    }

    /// <summary>Releases the asset's bundle once, however often the asset was loaded.</summary>
    public void UnloadAsset<T>(T asset)
        where T : class
    {
        if (!origins.TryGetValue(asset, out var uri))
            return;
        origins.Remove(asset);
        Bundles.ReleaseAssetBundle(((AssetUri)uri).AssetPath);
    }

    public void UnloadUnusedBundles() => Bundles.UnloadUnusedAssetBundles();
}
