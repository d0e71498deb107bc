using System.Runtime.CompilerServices;

namespace Game.Ads.Sdk;

/// <summary>The log of the ad layer. It is on until the SDK's settings switch it off.</summary>
public static class AdLog
{
    public const string TAG = "ADSDK";

    static readonly PerRun<StrongBox<bool>> enabled = new(static () => new(true));

    public static bool isDebug => enabled.Value.Value;

    public static void SetLog(bool debug) => enabled.Value.Value = debug;

    /// <summary>The content is a format string only when there are arguments.</summary>
    public static void Log(string content, params ReadOnlySpan<object?> args)
    {
        if (isDebug)
            App.Current.Log.Info($"[{TAG}]: {(args.IsEmpty ? content : string.Format(content, args))}");
    }
}
