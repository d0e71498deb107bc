namespace Game.Foundation;

/// <summary>The game's logging facade. Info and Warn write nothing unless they are given a colour.</summary>
public static class D
{
    public static void Info(string message, params ReadOnlySpan<object?> args) { }

    public static void Warn(string message, params ReadOnlySpan<object?> args) { }

    /// <summary>The message is a format string only when there are arguments.</summary>
    public static void Error(string message, params ReadOnlySpan<object?> args) =>
        App.Current.Log.Error(WithArguments(message, args));

    // The colour is an SKColorF because an integer argument would convert implicitly to SKColor.
    public static void Info(string message, SKColorF color, params ReadOnlySpan<object?> args) =>
        App.Current.Log.Info(WithArguments(Format(message, color), args));

    public static void Warn(string message, SKColorF color, params ReadOnlySpan<object?> args) =>
        App.Current.Log.Warn(WithArguments(Format(message, color), args));

    public static void Error(string message, SKColorF color, params ReadOnlySpan<object?> args) =>
        App.Current.Log.Error(WithArguments(Format(message, color), args));

    /// <summary>Returns the message unchanged, because the log has no colours.</summary>
    public static string Format(string message, SKColorF color) => message;

    static string WithArguments(string message, ReadOnlySpan<object?> args) =>
        args.IsEmpty ? message : string.Format(message, args);
}
