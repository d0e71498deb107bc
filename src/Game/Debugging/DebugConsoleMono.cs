/*
 * Ties the console together. The constructor builds the hidden window and two pop-ups; Init
 * prepares the settings, starts DebugConsoleManager and then the pages. From then on OnUpdate
 * checks the hot key, the gesture and the back key in each frame and shows or hides the window.
 * Hiding also saves the settings.
 */
using System.Runtime.CompilerServices;
using Game.Debugging.Popups;
using Game.Debugging.Settings;

namespace Game.Debugging;

/// <summary>The root of the console: it owns the window and the pop-ups, and watches for the hot key and the gesture.</summary>
public sealed class DebugConsoleMono : Node
{
    /// <summary>
    /// The box stays the same while OnWake and OnDestroy replace its content.
    /// </summary>
    static readonly PerRun<StrongBox<DebugConsoleMono?>> instance = new(() => new());

    readonly ConsoleWindow pageRoot = new() { Active = false };
    readonly BaseDebugConsolePage[] pages;
    DebugConsoleSettings? settings;
    DebugConsoleGesture? gesture;

    public DebugConsoleMono()
    {
        Anchor = Anchor.Fill;
        Add(pageRoot);
        pages = [.. pageRoot.Pages, Add(new DebugConsolePopupFps()), Add(new DebugConsolePopupLog())];
    }

    public static DebugConsoleMono? Instance => instance.Value.Value;

    public DebugConsoleSettingsObject? SettingObject { get; set; }
    public DebugConsoleBuildInfoObject? BuildObject { get; set; }

    public void Init()
    {
        settings = new(SettingObject!.settings);
        if (settings.loadFromCache)
            settings.LoadFromCache();
        // Must precede the pages' Init, so that they find the settings and the registered cheats.
        DebugConsoleManager.Init(settings, BuildObject);
        foreach (var page in pages)
            page.Init();
        gesture = new(settings);
    }

    public void ShowMainPage()
    {
        pageRoot.Active = true;
        pageRoot.EntryToggle.Set(true);
    }

    public void HideMainPage()
    {
        pageRoot.Active = false;
        settings?.SaveToCache();
    }

    public bool IsMainPageShowing() => pageRoot.Active;

    protected override void OnWake()
    {
        instance.Value.Value = this;
        // Without a SettingObject, or with initOnAwake off, nothing is initialised here and the
        // owner has to call Init.
        if (SettingObject is { settings.initOnAwake: true })
            Init();
    }

    protected override void OnUpdate()
    {
        // A HotKey of 0 switches the key off. If the window is open and CloseOnHotKey is off, the
        // key leads back to the log tab.
        if (settings is { HotKey: not 0 } && App.Keyboard.WentUp(settings.HotKey))
        {
            if (IsMainPageShowing() && settings.CloseOnHotKey)
                HideMainPage();
            else
                ShowMainPage();
        }
        if (gesture?.IsGestureDone() == true)
            ShowMainPage();
        if (App.Pointer.BackKey && IsMainPageShowing())
        {
            App.Pointer.BackKey = false; // the game behind the console must not go back too
            HideMainPage();
        }
    }

    protected override void OnDestroy()
    {
        foreach (var page in pages)
            page.Release();
        DebugConsoleManager.Release();
        // Cleared only while it still refers to this node, so that a console that woke later stays
        // registered.
        if (Instance == this)
            instance.Value.Value = null;
    }
}
