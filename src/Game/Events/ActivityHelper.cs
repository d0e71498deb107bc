using System.Text;
using System.Text.Json;
using Game.BrickBoard.Rules;
using Game.Events.Packs;
using Game.Shell.Assets;

namespace Game.Events;

/// <summary>Loads from the events' files and packs. A variant is the folder in which bundles are looked for first.</summary>
public static class ActivityHelper
{
    const int Hour = 3600;
    const int Day = 24 * Hour;

    static FileStore Files => App.Current.Files;

    public static void Error(object message) => D.Error("[Activity]:{0}", message);

    /// <summary>Formats the time that an event has left.</summary>
    public static string GetTimeText(float seconds)
    {
        var left = (long)Math.Max(0, seconds);
        return left >= Day ? $"{left / Day}d {left % Day / Hour}h" : $"{left / Hour}h {left % Hour / 60}m";
    }

    public static string? LoadTextFromFile(string path) => Files.Read(path, Encoding.UTF8.GetString);

    public static T LoadStorageFromPath<T>(string path)
        where T : class, new() => Json.Load<T>(path) ?? new();

    public static void SaveStorageToPath(string path, object storage)
    {
        try
        {
            Json.Save(path, storage);
        }
        catch (Exception e) when (e is JsonException or NotSupportedException)
        {
            D.Error("SaveStorageToPath Error {0}", e.Message);
        }
    }

    /// <summary>
    /// A folder that cannot be deleted is left for the next run, and so is all that belongs to another game.
    /// </summary>
    public static void DeleteDirectory(string dir, bool withChildDir = true)
    {
        if (!Directory.Exists(dir) || Files.HoldsAnotherGame)
            return;
        Files.DropWritesTo(dir);
        try
        {
            Directory.Delete(dir, withChildDir);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            App.Current.Log.Warn($"[Activity] {dir} could not be deleted: {e.Message}");
        }
    }

    public static void UnzipFileToPath(string zip, string dir)
    {
        if (File.Exists(zip))
            ZipUtil.ExtractToDirectory(zip, dir, entryNameEncoding: null, overwrite: true);
    }

    public static T? LoadAssetSync<T>(
        string path,
        string fileName,
        string searchRoot,
        bool fileInBundle,
        string? variant
    )
        where T : class =>
        AssetManager.Instance.LoadAssetSync<T>(new(path, fileName, searchRoot, fileInBundle, variant));

    /// <summary>Loads an asset that is a bundle by itself, as all of a pack's tables and templates are.</summary>
    public static T? LoadScriptObject<T>(string path, string? variant)
        where T : class =>
        LoadAssetSync<T>(path, Path.GetFileName(path), Bundle.EDITOR_PREFAB_PATH, fileInBundle: true, variant);

    public static string LoadTextFromBundle(string path, string? variant) =>
        LoadScriptObject<TextAsset>(path, variant)?.Text ?? "";

    /// <summary>Returns null when the text is absent, and an empty record when it is broken.</summary>
    public static T? LoadDataFromBundle<T>(string path, string? variant)
        where T : class, new()
    {
        try
        {
            return LoadTextFromBundle(path, variant) is { Length: > 0 } text ? Json.Read<T>(text) : null;
        }
        catch (JsonException e)
        {
            Error(e);
            return new();
        }
    }

    public static LevelMapCfg LoadLevelMap(string mapPath, string? variant) =>
        LoadDataFromBundle<LevelMapCfg>(mapPath, variant) ?? new();

    public static Sprite? LoadSprite(string path, string? variant) =>
        AssetManager.Instance.LoadAssetSync<Sprite>(AssetUri.Of(path, Bundle.EDITOR_PREFAB_PATH, variant));

    public static Template? LoadGameObject(string path, string? variant) => LoadTemplate(path, path, variant);

    public static Node? CreateGameObject(string path, string? variant, Node parent) =>
        LoadGameObject(path, variant)?.Create(parent);

    public static Node? CreateGameObject(string path, string fallback, string? variant, Node parent) =>
        LoadTemplate(path, fallback, variant)?.Create(parent);

    static Template? LoadTemplate(string path, string fallback, string? variant)
    {
        var template = LoadScriptObject<Template>(path, variant) ?? LoadScriptObject<Template>(fallback, variant);
        if (template == null)
            App.Current.Log.Warn("[Activity] Create GameObject Failed:" + path);
        return template;
    }
}
