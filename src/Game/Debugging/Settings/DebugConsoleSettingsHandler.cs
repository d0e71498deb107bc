namespace Game.Debugging.Settings;

/// <summary>Changes the live settings.</summary>
public static class DebugConsoleSettingsHandler
{
    static DebugConsoleSettings LiveSettings => DebugConsoleManager.GetSettings()!;

    /// <summary>The size is saved later, at the latest when the window closes.</summary>
    public static void UpdateWindowSize(Vector2 size)
    {
        LiveSettings.windowSize = size;
        LiveSettings.DispatchWindowResize();
    }

    public static void UpdatePopupFpsOffset(Vector2 pos)
    {
        LiveSettings.PopupFpsOffset = pos;
        LiveSettings.SaveToCache();
    }

    /// <summary>Moves the log pop-up.</summary>
    public static void UpdateLogFpsOffset(Vector2 pos)
    {
        LiveSettings.PopupLogOffset = pos;
        LiveSettings.SaveToCache();
    }
}
