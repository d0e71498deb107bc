/*
 * Finds, opens and tracks bundle files, with one AssetBundleCache per bundle name. Init must read
 * the manifest first, because an entry takes its dependency list from it when it is added.
 * LoadAsync waits for the dependencies, then queues a request that OnUpdate carries out in a later
 * frame; LoadSync does the same work before it returns. Both store the result in the shared entry,
 * where the reference count decides what UnloadUnusedAssetBundles may dispose.
 */
namespace Game.Shell.Assets;

/// <summary>Loads each bundle once, after its dependencies, and counts references to it.</summary>
public sealed class AssetBundleManager : Manager<AssetBundleManager>
{
    public const string GameObjectName = "AssetBundleManager";
    public const string ManifestFileName = "assetbundlemanifest";
    public const string BUNDLE_SUFFIX = ".ab";

    readonly record struct Request(AssetBundleCache Cache, int Frame);

    readonly Dictionary<string, AssetBundleCache> caches = [];
    readonly Queue<Request> requesting = [];
    CustomAssetBundleManifest manifest = new([]);
    string mainBundleRoot = Path.GetDirectoryName(Bundle.MainBundlePath)!;

    public static void Create(string mainBundle) => Create().Init(mainBundle);

    public void Init(string mainBundlePath)
    {
        mainBundleRoot = Path.GetDirectoryName(mainBundlePath)!;
        // Opened outside the caches and disposed when Init ends; the manifest is a deserialized
        // dictionary and outlives it. Without one the empty manifest stays, and only names given
        // to AddExternDeps have dependencies.
        using var main = Open(Path.GetFileName(mainBundlePath), null);
        if (main?.LoadAsset<Dictionary<string, string[]>>(ManifestFileName) is { } dependencies)
            manifest = new(dependencies);
        else
            App.Log.Error($"[AssetBundleManager] There is no manifest in {mainBundlePath}");
    }

    public string[] GetDependencies(string name) => manifest.GetAllDependencies(name);

    public void AddExternDeps(string name, string[] names) => manifest.AddExternDependency(name, names);

    public void LoadAsync(string name, Action<AssetBundle?>? callback) => LoadAsync(name, null, callback);

    /// <summary>
    /// Calls back at once if the bundle is loaded, otherwise in a later frame; with null if it does not exist.
    /// </summary>
    public void LoadAsync(string name, string? variant, Action<AssetBundle?>? callback)
    {
        // The key is the name alone, so the first load fixes the variant until the bundle is
        // unloaded. A Failed entry calls back with null and is not retried until
        // UnloadAssetBundles removes it.
        if (caches.TryGetValue(name, out var cache))
        {
            if (cache.State == AssetBundleLoadState.Loading)
                cache.AddLoadCallback(callback);
            else
                callback?.Invoke(cache.AssetBundle);
            return;
        }
        cache = Add(name, variant, AssetBundleLoadState.Loading);
        cache.AddLoadCallback(callback);
        foreach (var dependency in cache.Dependencies)
        {
            App.Log.Info("LoadDependency: " + dependency);
            LoadAsync(
                dependency,
                variant,
                _ =>
                {
                    // Runs inside the loop if the dependency is already loaded. The full count was
                    // set by Add, so two dependencies go 2, 1, 0 and only the last one makes the
                    // request. A dependency that failed counts as done too.
                    cache.OnDependencyLoaded();
                    if (cache.IsDependenciesDone)
                        CreateRequest(cache);
                }
            );
        }
        // Without dependencies no callback comes to make the request.
        if (cache.Dependencies.Count == 0)
            CreateRequest(cache);
    }

    void CreateRequest(AssetBundleCache cache)
    {
        App.Log.Info("LoadAB: " + cache.PackageName);
        requesting.Enqueue(new(cache, App.Clock.Frame));
    }

    protected override void OnUpdate()
    {
        // Requests are queued in frame order, so the first one that is too new ends the loop. If A
        // depends on B and B is requested in frame 10, B opens in frame 11 at the earliest; its
        // callback requests A in frame 11, and A opens in frame 12 or later.
        while (requesting.TryPeek(out var next) && next.Frame < App.Clock.Frame)
        {
            var cache = requesting.Dequeue().Cache;
            // LoadSync or UnloadAssetBundles may have settled the entry while it was queued. The
            // file is then not opened again, and the callbacks get that outcome.
            if (cache.State == AssetBundleLoadState.Loading)
                cache.Loaded(Open(cache.PackageName, cache.Variant));
            cache.InvokeLoadCallback();
        }
    }

    public AssetBundle? LoadSync(string name, string? variant)
    {
        // A new or Loading entry is opened here; any other state returns what the entry holds,
        // which is null after a failure. Callbacks of an interrupted asynchronous load still run
        // later, from OnUpdate, with the bundle opened here.
        if (!caches.TryGetValue(name, out var cache))
            cache = Add(name, variant, AssetBundleLoadState.SyncLoading);
        else if (cache.State != AssetBundleLoadState.Loading)
            return cache.AssetBundle;
        else
            D.Error("正在尝试同步加载一个正在异步加载中的资源，异步加载将被抛弃：" + name);

        foreach (var dependency in cache.Dependencies)
            LoadSync(dependency, cache.Variant);
        cache.Loaded(Open(name, cache.Variant));
        return cache.AssetBundle;
    }

    AssetBundleCache Add(string name, string? variant, AssetBundleLoadState state)
    {
        var cache = new AssetBundleCache(name, variant, state);
        cache.SetupDependencies(manifest.GetAllDependencies(name));
        return caches[name] = cache;
    }

    /// <summary>
    /// Prefers the variant's file to the shipped one. A folder whose templates are all built in code needs no file.
    /// </summary>
    AssetBundle? Open(string name, string? variant)
    {
        // Without a variant the path is null, for which File.Exists is false, so the shipped
        // folder is used.
        var path = string.IsNullOrEmpty(variant) ? null : SafePath.Resolve(variant, name);
        if (!File.Exists(path))
            path = SafePath.Resolve(mainBundleRoot, name);
        BundleFile? file = null;
        if (File.Exists(path))
            try
            {
                file = new(path);
            }
            catch (Exception e) when (e is IOException or InvalidDataException)
            {
                App.Log.Warn($"[AssetBundleManager] {path} could not be read: {e.Message}");
            }
        return file != null || Templates.AnyIn(name) ? new(name, file, variant) : null;
    }

    public void RetainAssetBundle(string name)
    {
        if (!caches.TryGetValue(name, out var cache))
            return;
        // The manifest lists indirect dependencies as well, so one level is enough.
        // ReleaseAssetBundle must walk the same list to keep the counts matched.
        foreach (var dependency in cache.Dependencies)
            caches.GetValueOrDefault(dependency)?.Retain();
        cache.Retain();
    }

    public void ReleaseAssetBundle(string name)
    {
        if (!caches.TryGetValue(name, out var cache))
            return;
        cache.Release();
        foreach (var dependency in cache.Dependencies)
            caches.GetValueOrDefault(dependency)?.Release();
    }

    public void UnloadAssetBundles(string name)
    {
        if (!caches.Remove(name, out var cache))
            return;
        cache.AssetBundle?.Dispose();
        // Marks the removed entry Failed, so a request still queued for it calls back with null
        // instead of opening the file.
        cache.Loaded(null);
    }

    /// <summary>Forgets the bundles of a folder whose files are about to change.</summary>
    public void UnloadAssetBundlesUnder(string folder)
    {
        foreach (var name in caches.Keys.Where(name => name.StartsWith(folder, StringComparison.Ordinal)).ToList())
            UnloadAssetBundles(name);
    }

    public void UnloadUnusedAssetBundles()
    {
        // Current .NET lets a Dictionary be enumerated while entries are removed, so no copy is
        // made. Loading entries are kept for their pending callbacks.
        foreach (var (name, cache) in caches)
            if (!cache.IsUsing && cache.State == AssetBundleLoadState.Loaded)
                UnloadAssetBundles(name);
    }
}
