namespace Game.Shell.Assets;

/// <summary>The paths of the shipped bundles and of their source folders.</summary>
public static class Bundle
{
    const string Folder = "gameresources";

    public const string EDITOR_ASSET = "Assets";
    public const string EDITOR_PREFAB_ROOT = "GameResources";
    public const string EDITOR_PREFAB_PATH = "Assets/GameResources";
    public const string EDITOR_ART_PATH = "Assets/Art";
    public const string EDITOR_TEXTURE_PATH = "Assets/Art/Texture";
    public const string EDITOR_ART_ATLAS = "Assets/Art/Texture/Atlas";
    public const string EDITOR_ART_THEME_ROOT = "Assets/Art/Themes";
    public const string ATLAS_SUB = "Texture/Atlas";

    public static string DistPath => Folder;
    public static string OutPath => Path.Combine(App.Current.Setup.ContentFolder, Folder);
    public static string PlatformDistPath => OutPath;

    /// <summary>The bundle that holds the dependency manifest.</summary>
    public static string MainBundlePath => Path.Combine(PlatformDistPath, Folder);

    /// <summary>The bundles to load before the first screen.</summary>
    public static IReadOnlyList<string> PrefabBundles => [];
}
