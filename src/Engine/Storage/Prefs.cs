using System.Globalization;
using System.Text.Json;

namespace Engine.Storage;

/// <summary>Small values by name: whole numbers and texts. They are on their way to the disk by the end of the frame.</summary>
public sealed class Prefs(FileStore files)
{
    const string FileName = "prefs.json";

    Dictionary<string, string>? loaded;
    bool dirty;
    bool writeFailed;

    // Not before the first question: by then somebody hears the log say that the file was unreadable.
    Dictionary<string, string> Values =>
        loaded ??=
            files.Read(FileName, static bytes => JsonSerializer.Deserialize<Dictionary<string, string>>(bytes)) ?? [];

    public bool Has(string key) => Values.ContainsKey(key);

    public string GetText(string key, string otherwise = "") => Values.GetValueOrDefault(key, otherwise);

    public int GetInt(string key, int otherwise = 0) =>
        Values.TryGetValue(key, out var text) && int.TryParse(text, CultureInfo.InvariantCulture, out var value)
            ? value
            : otherwise;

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
        Values[key] = value;
        dirty = true;
    }

    public void Delete(string key) => dirty |= Values.Remove(key);

    /// <summary>Called at the end of every frame.</summary>
    internal void Save()
    {
        if (!dirty)
            return;
        dirty = false;
        files.Write(FileName, JsonSerializer.SerializeToUtf8Bytes(Values), written => writeFailed = !written);
    }

    /// <summary>What the disk refused goes along with the next change, and at the latest when the game is left.</summary>
    internal void SaveBeforeExit()
    {
        dirty |= writeFailed;
        Save();
    }
}
