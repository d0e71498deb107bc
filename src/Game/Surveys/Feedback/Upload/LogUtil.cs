/*
 * Joins the parts of a message behind a fixed tag and passes it to the app's log, with Info gated
 * by the flag that Init sets.
 */
using System.Runtime.CompilerServices;

namespace Game.Surveys.Feedback.Upload;

/// <summary>The feedback client's log. Outside debug mode it writes errors only.</summary>
public static class LogUtil
{
    const string Tag = "[Feedback]:";

    /// <summary>
    /// Starts as false, so Info stays silent until Init(true).
    /// </summary>
    static readonly PerRun<StrongBox<bool>> isDebug = new(static () => new());

    public static void Init(bool debug) => isDebug.Value.Value = debug;

    public static void Info(params ReadOnlySpan<object?> parts)
    {
        if (isDebug.Value.Value)
            App.Current.Log.Info(Tag + string.Concat(parts));
    }

    public static void Error(object message) => App.Current.Log.Error(Tag + message);
}
