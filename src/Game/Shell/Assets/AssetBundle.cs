namespace Game.Shell.Assets;

/// <summary>
/// The assets of one folder: those in its bundle file and the templates that the app builds in code. Assets are loaded
/// by type and name, with or without the file extension.
/// </summary>
public sealed class AssetBundle(string name, BundleFile? file, string? variant = null) : IDisposable
{
    // Weak, so that an asset is the same object while it is in use and is freed afterwards.
    readonly Dictionary<(string, Type), WeakReference<object>> loaded = [];

    public T? LoadAsset<T>(string asset)
        where T : class
    {
        if (loaded.TryGetValue((asset, typeof(T)), out var known) && known.TryGetTarget(out var same))
            return (T)same;
        try
        {
            if (Read<T>(asset) is not T found)
                return null;
            loaded[(asset, typeof(T))] = new(found);
            return found;
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            App.Current.Log.Warn($"[AssetBundle] {asset} in {name} could not be read: {e.Message}");
            return null;
        }
    }

    object? Read<T>(string asset) =>
        typeof(T) == typeof(Template) ? ReadTemplate(asset)
        : typeof(T) == typeof(Sprite) ? ReadSprite(asset)
        : typeof(T) == typeof(Sound) ? ReadSound(asset)
        : typeof(T) == typeof(TextAsset)
            ? ReadBytes(asset, ".json", ".txt", ".bytes") is { } text ? new TextAsset(asset, text)
                : null
        : ReadBytes(asset, ".json") is { } json ? Json.Read<T>(json)
        : null;

    byte[]? ReadBytes(string asset, params ReadOnlySpan<string> extensions)
    {
        if (file?.Read(asset) is { } exact)
            return exact;
        foreach (var extension in extensions)
            if (file?.Read(Path.ChangeExtension(asset, extension)) is { } bytes)
                return bytes;
        return null;
    }

    Sound? ReadSound(string asset) =>
        file?.Open(Path.ChangeExtension(asset, ".wav")) is { } wav ? Sound.FromWav(wav) : null;

    Template? ReadTemplate(string asset)
    {
        if (ReadBytes(asset, ".template") is { } packed)
            return PackedTemplate.Read(asset, packed, this);
        return Templates.Find(name, asset) is { } build ? new(asset, build) : null;
    }

    /// <summary>
    /// A sprite is a PNG, with an optional "@2" version, or a file that names one of the app's own sprites.
    /// </summary>
    Sprite? ReadSprite(string asset)
    {
        if (ReadBytes(asset, ".sprite") is { } shipped)
            return Sprites.All.Find(System.Text.Encoding.UTF8.GetString(shipped));
        return Sprite.FromPng(ReadPng(asset), doubleDensity: ReadPng(asset + "@2"));
    }

    SKData? ReadPng(string asset) => file?.ReadPicture(asset) ?? file?.ReadPicture(Path.ChangeExtension(asset, ".png"));

    /// <summary>
    /// A path without a folder means this bundle, or else one of the app's own sprites; any other means the bundle of
    /// its folder. One that begins with "../" starts from the folder of this bundle's file, for a pack that does not
    /// know where it is installed.
    /// </summary>
    internal Sprite? SpriteFor(string path)
    {
        if (!path.Contains('/'))
            return LoadAsset<Sprite>(path.ToLowerInvariant()) ?? Sprites.All.Find(path);
        if (path.StartsWith("../", StringComparison.Ordinal))
            path = new Uri(new Uri("file:///" + name), path).LocalPath.TrimStart('/');
        return AssetManager.Instance.LoadAssetSync<Sprite>(AssetUri.Of(path, Bundle.EDITOR_TEXTURE_PATH, variant));
    }

    /// <summary>Sprites and sounds that are still in use stay valid; templates can no longer be instantiated.</summary>
    public void Dispose()
    {
        foreach (var asset in loaded.Values)
            if (asset.TryGetTarget(out var target) && target is Template template)
                template.Destroy();
        loaded.Clear();
        file?.Dispose();
    }
}
