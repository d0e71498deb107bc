/*
 * Gives static access to the console and holds what its parts share: settings, build info and
 * custom infos. DebugConsoleMono calls Init before it initialises its pages, and Release after it
 * has released them; both calls go on to the cheat and system info managers. Showing and hiding
 * are passed to the current DebugConsoleMono and do nothing without one.
 */
using Game.Debugging.Commands;
using Game.Debugging.Settings;
using Game.Debugging.SysInfo;

namespace Game.Debugging;

/// <summary>The game's way to the console. It is safe to call while there is none.</summary>
public static class DebugConsoleManager
{
    sealed class State
    {
        public readonly Dictionary<string, string> CustomInfos = [];
        public DebugConsoleSettings? Settings;
        public DebugConsoleBuildInfoObject? BuildInfo;
        public Action? CustomInfoUpdated;
    }

    static readonly PerRun<State> state = new(() => new());

    /// <summary>Invoke it after changing <see cref="GetCustomInfos"/>, so that the system page shows the change.</summary>
    public static Action? OnCustomInfoUpdate
    {
        get => state.Value.CustomInfoUpdated;
        set => state.Value.CustomInfoUpdated = value;
    }

    public static void Init(DebugConsoleSettings settings, DebugConsoleBuildInfoObject? buildObject)
    {
        state.Value.Settings = settings;
        state.Value.BuildInfo = buildObject;
        DebugConsoleCheatManager.Init();
        DebugConsoleSysInfoManager.Init();
    }

    /// <summary>
    /// Does not clear the state itself: GetSettings still returns the last settings afterwards.
    /// </summary>
    public static void Release()
    {
        DebugConsoleCheatManager.Release();
        DebugConsoleSysInfoManager.Release();
    }

    public static void AddCheatButton(string name, string cmd, DebugConsoleDefine.CheatPage page) =>
        DebugConsoleCheatManager.AddCheatButton(name, cmd, (int)page);

    public static void ShowMainPage() => DebugConsoleMono.Instance?.ShowMainPage();

    public static void HideMainPage() => DebugConsoleMono.Instance?.HideMainPage();

    /// <summary>
    /// Null until Init has run, so code that uses the result unchecked must run later than that.
    /// </summary>
    public static DebugConsoleSettings? GetSettings() => state.Value.Settings;

    public static DebugConsoleBuildInfoObject? GetBuildInfo() => state.Value.BuildInfo;

    /// <summary>
    /// The live dictionary, which callers change directly.
    /// </summary>
    public static Dictionary<string, string> GetCustomInfos() => state.Value.CustomInfos;
}
