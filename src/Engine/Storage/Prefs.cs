using System.Globalization;
using System.Text.Json;

namespace Engine.Storage;

/// <summary>
/// A key-value store for integers and strings. Changes are saved automatically at the end of the frame.
/// </summary>
public sealed class Prefs(FileStore files, string fileName = Prefs.GameFile)
{
    public const string GameFile = "prefs.json";

    // What the file keeps of the changes that are held back: the old value, or null where there was none.
    readonly Dictionary<string, string?> heldBack = [];
    Dictionary<string, string>? loaded;
    bool dirty;
    bool isHoldingBack;

    // Loaded on first use, when the log already has a listener for a warning about an unreadable file.
    Dictionary<string, string> Values => loaded ??= files.Read(fileName, Parse) ?? [];

    // A key whose value is null counts as missing, and a file without any value as damaged.
    static Dictionary<string, string>? Parse(byte[] bytes)
    {
        var values = JsonSerializer
            .Deserialize<Dictionary<string, string>>(bytes)
            ?.Where(static entry => entry.Value != null)
            .ToDictionary();
        return values is { Count: > 0 } ? values : null;
    }

    public bool Has(string key) => Values.ContainsKey(key);

    public string GetText(string key, string otherwise = "") => Values.GetValueOrDefault(key, otherwise);

    public int GetInt(string key, int otherwise = 0) =>
        Values.TryGetValue(key, out var text) && int.TryParse(text, CultureInfo.InvariantCulture, out var value)
            ? value
            : otherwise;

    /// <summary>For amounts that cannot be negative: a negative one is damage and counts as missing.</summary>
    public int GetCount(string key, int otherwise = 0) => GetInt(key, -1) is >= 0 and var count ? count : otherwise;

    public long GetLong(string key, long otherwise = 0) =>
        Values.TryGetValue(key, out var text) && long.TryParse(text, CultureInfo.InvariantCulture, out var value)
            ? value
            : otherwise;

    public void SetInt(string key, int value)
    {
        if (!Has(key) || GetInt(key, ~value) != value)
            SetText(key, value.ToString(CultureInfo.InvariantCulture));
    }

    public void SetLong(string key, long value) => SetText(key, value.ToString(CultureInfo.InvariantCulture));

    public void SetText(string key, string value)
    {
        if (Values.TryGetValue(key, out var old) && old == value)
            return;
        BeforeChange(key);
        Values[key] = value;
    }

    public void Delete(string key)
    {
        if (!Has(key))
            return;
        BeforeChange(key);
        Values.Remove(key);
    }

    void BeforeChange(string key)
    {
        if (isHoldingBack)
        {
            heldBack.TryAdd(key, Values.GetValueOrDefault(key));
            return;
        }
        heldBack.Remove(key);
        dirty = true;
    }

    /// <summary>
    /// Keeps what <paramref name="change"/> sets out of the file until <see cref="Release"/>. It can be read at once.
    /// </summary>
    public void HoldBack(Action change)
    {
        isHoldingBack = true;
        try
        {
            change();
        }
        finally
        {
            isHoldingBack = false;
        }
    }

    /// <summary>Whether changes wait for <see cref="Release"/>.</summary>
    public bool HasHeldBackChanges => heldBack.Count > 0;

    /// <summary>Lets the file have all that was held back, and what is set from now on.</summary>
    public void Release()
    {
        isHoldingBack = false;
        dirty |= heldBack.Count > 0;
        heldBack.Clear();
    }

    /// <summary>Queues a write if anything has changed. Called at the end of every frame.</summary>
    internal void Save()
    {
        if (!dirty)
            return;
        dirty = false;
        var saved = new Dictionary<string, string?>(Values!);
        foreach (var (key, old) in heldBack)
            saved[key] = old;
        files.Write(fileName, JsonSerializer.SerializeToUtf8Bytes(saved));
    }
}
