/*
 * Holds what AssetBundleManager knows of one bundle but loads nothing itself. The manager calls
 * SetupDependencies first, counts the dependencies down with OnDependencyLoaded, stores the result
 * with Loaded and then hands it out with InvokeLoadCallback. Loaded runs no callback, so waiting
 * callers hear nothing until InvokeLoadCallback follows.
 */
namespace Game.Shell.Assets;

public enum AssetBundleLoadState
{
    Loading,
    /// <summary>
    /// Set while LoadSync is at work on a new entry; a nested LoadSync that meets it returns null
    /// instead of recursing.
    /// </summary>
    SyncLoading,
    Loaded,
    Failed,
}

/// <summary>The load state, callbacks and reference count of one bundle.</summary>
public sealed class AssetBundleCache(string packageName, string? variant, AssetBundleLoadState state)
{
    Action<AssetBundle?>? callbacks;
    int dependenciesLoading;

    public string PackageName => packageName;
    public string? Variant => variant;
    public AssetBundleLoadState State { get; private set; } = state;
    public AssetBundle? AssetBundle { get; private set; }
    public IReadOnlyList<string> Dependencies { get; private set; } = [];
    public int RefCount { get; private set; }

    public void AddLoadCallback(Action<AssetBundle?>? callback) => callbacks += callback;

    public void Loaded(AssetBundle? bundle)
    {
        AssetBundle = bundle;
        State = bundle == null ? AssetBundleLoadState.Failed : AssetBundleLoadState.Loaded;
    }

    public void InvokeLoadCallback()
    {
        // Cleared before the call, so a callback is not run again by a later InvokeLoadCallback.
        var waiting = callbacks;
        callbacks = null;
        waiting?.Invoke(AssetBundle);
    }

    public void SetupDependencies(IReadOnlyList<string> names)
    {
        Dependencies = names;
        dependenciesLoading = names.Count;
    }

    public void OnDependencyLoaded() => dependenciesLoading--;

    public bool IsDependenciesDone => dependenciesLoading <= 0;

    public int GetLoadingCount() => dependenciesLoading;

    public bool IsUsing => RefCount > 0;

    public void Retain() => RefCount++;

    public void Release() => RefCount--;
}
