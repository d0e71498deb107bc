namespace Game.Foundation;

/// <summary>The game's own way to the log. Plain information and warnings are silent; the forms that take a colour always speak.</summary>
public static class D
{
    public static void Info(string message, params ReadOnlySpan<object?> args) { }

    public static void Warn(string message, params ReadOnlySpan<object?> args) { }

    /// <summary>Braces in the message are places for the arguments, or just braces when there are none.</summary>
    public static void Error(string message, params ReadOnlySpan<object?> args) =>
        App.Current.Log.Error(WithArguments(message, args));

    // Not SKColor: a plain number would pass for one.
    public static void Info(string message, SKColorF color, params ReadOnlySpan<object?> args) =>
        App.Current.Log.Info(WithArguments(Format(message, color), args));

    public static void Warn(string message, SKColorF color, params ReadOnlySpan<object?> args) =>
        App.Current.Log.Warn(WithArguments(Format(message, color), args));

    public static void Error(string message, SKColorF color, params ReadOnlySpan<object?> args) =>
        App.Current.Log.Error(WithArguments(Format(message, color), args));

    /// <summary>The log has one colour only.</summary>
    public static string Format(string message, SKColorF color) => message;

    static string WithArguments(string message, ReadOnlySpan<object?> args) =>
        args.IsEmpty ? message : string.Format(message, args);
}
