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
