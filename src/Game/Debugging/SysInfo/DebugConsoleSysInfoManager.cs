/*
 * Holds a table of texts by key, which Init fills from the build info and the frame rate pop-up
 * reads for its version lines.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game.Debugging.SysInfo;

/// <summary>Facts about the build, by key.</summary>
public static class DebugConsoleSysInfoManager
{
    public const string VersionKey = "Build.Version";
    public const string BuildingTimeKey = "Build.BuildingTime";

    static readonly PerRun<Dictionary<string, string>> infos = new(() => []);

    public static void Init()
    {
        // Without build info neither key is added, and TryGetInfo returns false for both.
        if (DebugConsoleManager.GetBuildInfo() is not { } build)
            return;
        AddInfo(VersionKey, build.Version);
        AddInfo(BuildingTimeKey, build.BuildingTime);
    }

    public static void Release() { }

    /// <summary>
    /// Replaces the value of an existing key, so Init may run again.
    /// </summary>
    public static void AddInfo(string key, string value) => infos.Value[key] = value;

    public static bool TryGetInfo(string key, [NotNullWhen(true)] out string? value) =>
        infos.Value.TryGetValue(key, out value);
}
