namespace Game.Shell.Assets;

/// <summary>
/// The assets of one folder: those in its file and the templates that the app itself builds. An asset is asked for by name, with or without
/// the ending of its file, and by what it should be.
/// </summary>
public sealed class AssetBundle(string name, BundleFile? file, string? variant = null) : IDisposable
{
    // The same asset is the same object for as long as somebody uses it.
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
        : typeof(T) == typeof(Sound)
            ? ReadBytes(asset, ".wav") is { } wav ? Sound.FromWav(wav)
                : null
        : typeof(T) == typeof(TextAsset)
            ? ReadBytes(asset, ".json", ".txt", ".bytes") is { } text ? new TextAsset(asset, text)
                : null
        : ReadBytes(asset, ".json") is { } json ? Json.Read<T>(json)
        : null;

    byte[]? ReadBytes(string asset, params ReadOnlySpan<string> endings)
    {
        if (file?.Read(asset) is { } exact)
            return exact;
        foreach (var ending in endings)
            if (file?.Read(Path.ChangeExtension(asset, ending)) is { } bytes)
                return bytes;
        return null;
    }

    Template? ReadTemplate(string asset)
    {
        if (ReadBytes(asset, ".template") is { } packed)
            return PackedTemplate.Read(asset, packed, this);
        return Templates.Find(name, asset) is { } build ? new(asset, build) : null;
    }

    /// <summary>Either a picture of its own, perhaps in two densities, or the name of one that comes with the app.</summary>
    Sprite? ReadSprite(string asset)
    {
        if (ReadBytes(asset, ".sprite") is { } shipped)
            return Sprites.All.Find(System.Text.Encoding.UTF8.GetString(shipped));
        if (Decode(ReadBytes(asset, ".png")) is not { } picture)
            return null;
        var fine = Decode(ReadBytes(asset + "@2", ".png"));
        return new(
            fine == null ? new(picture) : new(() => picture, () => fine),
            SKRect.Create(picture.Width, picture.Height)
        );
    }

    static SKImage? Decode(byte[]? bytes)
    {
        using var encoded = bytes == null ? null : SKImage.FromEncodedData(bytes);
        return encoded?.ToRasterImage(ensurePixelData: true);
    }

    /// <summary>A picture that is written without a folder lies in this bundle, any other in the bundle of its folder.</summary>
    internal Sprite? SpriteFor(string path) =>
        path.Contains('/')
            ? AssetManager.Instance.LoadAssetSync<Sprite>(
                AssetUri.Of(path, Bundle.EDITOR_TEXTURE_PATH, variant: variant)
            )
            : LoadAsset<Sprite>(path.ToLowerInvariant());

    /// <summary>Pictures and sounds that are still in use stay whole; templates build nothing more.</summary>
    public void Dispose()
    {
        foreach (var asset in loaded.Values)
            if (asset.TryGetTarget(out var target) && target is Template template)
                template.Destroy();
        loaded.Clear();
        file?.Dispose();
    }
}
