using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Debugging.Settings;

/// <summary>The console's settings. Every public field is stored in the preferences under its name.</summary>
public sealed class DebugConsoleSettings
{
    const string Key = "debugconsole-settings-key";

    static readonly FPSColorCompare fpsColorCompare = new();

    /// <summary>Only for a console without a launcher, which would initialise it a second time.</summary>
    public bool initOnAwake;
    public bool loadFromCache = true;

    // The window, in canvas units from the top left corner.
    [JsonConverter(typeof(VectorConverter))]
    public Vector2 windowOffset;

    [JsonConverter(typeof(VectorConverter))]
    public Vector2 windowSize = new(800, 1140);

    [JsonConverter(typeof(VectorConverter))]
    public Vector2 windowMinSize = new(800, 1140);

    [JsonConverter(typeof(VectorConverter))]
    public Vector2 windowMaxSize = new(2048, 1800);

    public bool PopupFpsDraggable;

    /// <summary>The pop-up's centre in screen pixels.</summary>
    [JsonConverter(typeof(VectorConverter))]
    public Vector2 PopupFpsOffset;
    public bool PopupFpsShow;
    public bool PopupFpsShowFps;
    public bool PopupFpsShowFrameTime;
    public bool PopupFpsShowAverageFPS;
    public bool PopupFpsShowMinMaxFPS;
    public bool PopupFpsShowVersionInfo;

    /// <summary>Ordered from the highest frame rate down.</summary>
    public FPSColor[] PopupFpsColorLadder = [new(25, 71, 255, 110), new(15, 255, 173, 28), new(0, 255, 71, 71)];

    public bool PopupLogDraggable;

    /// <summary>The pop-up's centre in screen pixels.</summary>
    [JsonConverter(typeof(VectorConverter))]
    public Vector2 PopupLogOffset;
    public bool PopupLogShow;

    public bool CloseOnCheatSubmit = true;

    /// <summary>The code of the key that opens the console; 0 is none.</summary>
    public int HotKey = '`';

    /// <summary>0 turns the gesture off.</summary>
    public int NumOfCircleToShow = 5;
    public bool CloseOnHotKey;

    public DebugConsoleSettings() { }

    public DebugConsoleSettings(DebugConsoleSettings other) => Overwrite(Json.Text(other));

    public event Action? OnWindowResize;
    public event Action? OnPopupUpdate;

    /// <summary>Fields that the stored text lacks keep their values; all do if it cannot be read.</summary>
    public void LoadFromCache()
    {
        var stored = App.Current.Prefs.GetText(Key);
        if (stored == "")
            return;
        try
        {
            Overwrite(stored);
        }
        catch (Exception e) when (e is JsonException or ArgumentException)
        {
            App.Current.Log.Info($"The console's settings could not be read: {e.Message}");
        }
    }

    public void SaveToCache() => Json.SaveToPrefs(Key, this);

    public void DispatchChanged()
    {
        OnPopupUpdate?.Invoke();
        SaveToCache();
    }

    internal void DispatchWindowResize() => OnWindowResize?.Invoke();

    public SKColorF GetFPSColor(int fps)
    {
        if (PopupFpsColorLadder is not { Length: > 0 } ladder)
            return SKColors.White;
        var step = ladder.LowerBound(new FPSColor(fps, default), fpsColorCompare);
        var (r, g, b, a) = ladder[Math.Min(step, ladder.Length - 1)].Color;
        return new SKColor(r, g, b, a);
    }

    /// <summary>The colour as RRGGBB, for a colour tag.</summary>
    public string GetFPSHtmlColor(int fps)
    {
        var color = (SKColor)GetFPSColor(fps);
        return $"{color.Red:X2}{color.Green:X2}{color.Blue:X2}";
    }

    void Overwrite(string json)
    {
        var members = Json.ReadMap(json);
        var read = Json.Read<DebugConsoleSettings>(json);
        foreach (var field in typeof(DebugConsoleSettings).GetFields())
            if (members.ContainsKey(field.Name))
                field.SetValue(this, field.GetValue(read));
    }
}
