/*
 * Exercises the AssetManager, which OnWake creates together with templates for the test images.
 * One button loads three test images, each shown and logged from its callback. The others work on
 * the typed bundle and asset name, and the result of such a load is kept in a single field for
 * Unload.
 */
using Game.Debugging.Widgets;
using Game.Shell.Assets;

namespace Game.Debugging.Panels;

/// <summary>Loads, preloads and unloads assets by hand.</summary>
public sealed class AssetBundleDemo : TestPanel
{
    const string TestAsset = "TestImage";
    const string TestBundle = "testassetbundle/test";

    static readonly (string Bundle, string Message)[] testLoads =
    [
        (TestBundle, $"Load End~ {TestBundle}"),
        (TestBundle + 2, "Load End~"),
        (TestBundle + 3, $"Load End~ {TestBundle}3"),
    ];

    public readonly ConsoleField packageNameInput = new("Bundle") { Color = ConsoleTheme.Bar };
    public readonly ConsoleField assetNameInput = new("Asset") { Color = ConsoleTheme.Bar };

    readonly Row images = NewRow();
    Template? asset;

    public AssetBundleDemo()
        : base("Asset bundles") =>
        AddRows(
            Buttons(("Load the test images", OnClickLoad)),
            NewRow().With(packageNameInput, assetNameInput),
            Buttons(("Load", OnClickLoadAB), ("Unload", OnClickUnloadAB), ("Preload", OnClickPreloadAB)),
            images
        );

    public string Theme { get; set; } = "";

    static AssetManager Assets => AssetManager.Instance;
    /// <summary>
    /// Built anew on each use, so a button acts on what the fields and Theme hold at the moment of
    /// the tap.
    /// </summary>
    AssetUri TypedUri => new(packageNameInput.Input.Value, assetNameInput.Input.Value, variant: GetTheme());

    /// <summary>
    /// Null asks for no variant; otherwise the theme is a folder below the content folder.
    /// </summary>
    public string? GetTheme() => Theme == "" ? null : $"{App.Setup.ContentFolder}/{Theme}";

    public void OnClickLoad()
    {
        foreach (var (bundle, message) in testLoads)
            Assets.LoadAssetAsync<Template>(new(bundle, TestAsset, variant: GetTheme()), image => Show(image, message));
    }

    public void OnClickLoadAB() => Assets.LoadAssetAsync<Template>(TypedUri, loaded => asset = loaded);

    public void OnClickUnloadAB()
    {
        // Unloads the asset kept from the last finished load, whatever the fields now say.
        // Clearing the field makes a second tap do nothing.
        if (asset != null)
            Assets.UnloadAsset(asset);
        asset = null;
    }

    public void OnClickPreloadAB() => Assets.PreloadAsset(TypedUri);

    protected override void OnWake()
    {
        AssetManager.Create(
            new AssetSettings().SetEnableEditorLoader(true).SetMainAssetBundlePath(Bundle.MainBundlePath)
        );
        // The key joins bundle and asset, as in "testassetbundle/test2/TestImage".
        foreach (var (bundle, _) in testLoads)
            Templates.Register($"{bundle}/{TestAsset}", static () => new Image(Sprites.Key));
    }

    void Show(Template? image, string message)
    {
        // The load ends later, when the panel may be gone and its image row with it.
        if (image == null || Destroyed)
            return;
        image.Create(images);
        App.Log.Error(message);
    }
}
