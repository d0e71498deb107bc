/*
 * Turns paths into AssetUris, loads them through AssetManager and builds nodes from templates. The
 * Create methods all go through LoadGameObject, whose cache holds templates strongly, whereas a
 * bundle refers to them only weakly. A cached template keeps its bundle retained until
 * UnLoadGameObject releases it, and UnloadUnused then disposes the bundles that nothing retains.
 */
namespace Game.Shell.Assets;

/// <summary>Loads assets by path, such as "Prefab/Dialog/Toast/Toast", and instantiates templates.</summary>
public sealed class ResourceManager : Manager<ResourceManager>
{
    public const string AudioPath = "Art/Audio";

    /// <summary>Also caches null for a path that has no template.</summary>
    readonly Dictionary<string, Template?> templates = new(256);

    static AssetManager Assets => AssetManager.Instance;

    /// <summary>
    /// A cached null is returned until UnLoadGameObject removes it, so a template that becomes
    /// available later is not seen before then. Keys are case-sensitive, although the asset address
    /// is lower-cased.
    /// </summary>
    public Template? LoadGameObject(string path)
    {
        if (!templates.TryGetValue(path, out var template))
            templates[path] = template = LoadGameObjectFromBundleSync(path);
        return template;
    }

    /// <summary>Loads asynchronously and does not cache the result.</summary>
    public void LoadGameObject(string path, Action<Template?> onLoad)
    {
        // The callback runs before this method returns if the template is cached here or its
        // bundle is already loaded.
        if (templates.TryGetValue(path, out var template))
            onLoad(template);
        else
            Assets.LoadAssetAsync(AssetUri.Of(path, Bundle.EDITOR_PREFAB_PATH), onLoad);
    }

    /// <summary>
    /// Loads synchronously and keeps the template cached, unlike AssetManager.PreloadAsset, which
    /// only starts loading the bundle.
    /// </summary>
    public void PreLoadPrefab(string path) => LoadGameObject(path);

    public Node? CreateGameObject(string path, Node parent) => LoadGameObject(path)?.Create(parent);

    /// <summary>Instantiates a template and names the node after the screen type.</summary>
    public Node? CreateUIComponent(UIType type, string path, Node parent)
    {
        var screen = CreateGameObject(path, parent);
        if (screen != null)
            screen.Name = type.ToString();
        return screen;
    }

    public T? CreateComponent<T>(string path, Node parent)
        where T : class => CreateGameObject(path, parent)?.Get<T>();

    public T? CreateUI<T>(string path, Node parent)
        where T : class => CreateComponent<T>(path, parent);

    /// <summary>
    /// "Prefab/Dialog/Toast/Toast" becomes asset "toast" in bundle "prefab/dialog/toast.ab".
    /// </summary>
    public Template? LoadGameObjectFromBundleSync(string path) =>
        Assets.LoadAssetSync<Template>(AssetUri.Of(path, Bundle.EDITOR_PREFAB_PATH));

    /// <summary>
    /// AssetUri.Of drops an extension found in the path, so extensionName is the way to choose
    /// between files that differ only in extension.
    /// </summary>
    public TextAsset? LoadTextAsset(string path, string extensionName = "") =>
        Assets.LoadAssetSync<TextAsset>(AssetUri.Of(path, Bundle.EDITOR_PREFAB_PATH), extensionName);

    public T? LoadScriptableAssets<T>(string path)
        where T : class => Assets.LoadAssetSync<T>(AssetUri.Of(path, Bundle.EDITOR_PREFAB_PATH));

    public Sprite? LoadSpriteFromBundleSync(string path) =>
        Assets.LoadAssetSync<Sprite>(AssetUri.Of(path, Bundle.EDITOR_TEXTURE_PATH));

    public Sound? CreateAudioClip(string fileName, string extensionName) =>
        LoadAudioClipFromBundleSync(AudioPath, fileName, extensionName);

    /// <summary>
    /// The path is not split here: all of "Art/Audio" names the bundle, "art/audio.ab", and the
    /// name is used as given.
    /// </summary>
    public Sound? LoadAudioClipFromBundleSync(string path, string name, string extensionName) =>
        Assets.LoadAssetSync<Sound>(new(path, name, Bundle.EDITOR_ASSET), extensionName);

    public void UnLoadGameObject(string path)
    {
        if (templates.Remove(path, out var template) && template != null)
            Assets.UnloadAsset(template);
    }

    public void UnLoadObByBatch(IReadOnlyList<string> paths)
    {
        // Releases every template before the single UnloadUnused, because a bundle is disposed
        // only once its count has reached zero.
        for (var i = paths.Count - 1; i >= 0; i--)
            UnLoadGameObject(paths[i]);
        UnloadUnused();
    }

    public void UnloadUnused()
    {
        try
        {
            Assets.UnloadUnusedBundles();
        }
        catch (Exception e)
        {
            D.Error("UnloadUnused:{0}", e);
        }
    }
}
