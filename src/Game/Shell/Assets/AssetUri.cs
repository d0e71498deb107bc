namespace Game.Shell.Assets;

/// <summary>The address of an asset. Its folder names the bundle; the search root is only the source folder.</summary>
public struct AssetUri
{
    readonly string? directory;
    readonly string? name;
    readonly bool fileInBundle;

    /// <param name="fileInBundle">The path names a file that is a bundle by itself.</param>
    /// <param name="variant">A folder whose copy of the bundle is preferred to the shipped one.</param>
    public AssetUri(
        string? assetPath,
        string? assetName,
        string searchRoot = "",
        bool fileInBundle = false,
        string? variant = null
    )
    {
        directory = assetPath;
        name = assetName;
        this.fileInBundle = fileInBundle;
        AssetPath = assetPath?.ToLowerInvariant() + AssetBundleManager.BUNDLE_SUFFIX;
        AssetName = assetName?.ToLowerInvariant();
        SearchRoot = searchRoot;
        Variant = variant;
    }

    public string AssetPath { get; }
    public string? AssetName { get; }
    public string SearchRoot { get; private set; }
    public string? Variant { get; }

    public readonly string EditorUrl
    {
        get
        {
            var url = fileInBundle ? directory ?? "" : $"{directory}/{name}";
            return string.IsNullOrEmpty(SearchRoot) ? url : $"{SearchRoot}/{url}";
        }
    }

    public void ChangeSearchRoot(string root) => SearchRoot = root;

    /// <summary>Splits a path: "Prefab/Dialog/Toast/Toast" is the asset "Toast" in "Prefab/Dialog/Toast".</summary>
    public static AssetUri Of(string path, string searchRoot, string? variant = null) =>
        new(
            Path.GetDirectoryName(path)?.Replace('\\', '/'),
            Path.GetFileNameWithoutExtension(path),
            searchRoot,
            variant: variant
        );

    public override readonly string ToString() => $"{AssetPath}({AssetName})-{SearchRoot}";

    public static implicit operator string(AssetUri uri) => uri.ToString();
}
