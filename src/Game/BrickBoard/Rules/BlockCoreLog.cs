/*
 * Forwards log messages from the rules to D, marking errors with a common prefix.
 */
namespace Game.BrickBoard.Rules;

public static class BlockCoreLog
{
    public static void Error(string message, params ReadOnlySpan<object?> args) =>
        D.Error("[GameCore]:" + message, args);

    public static void Info(string message, params ReadOnlySpan<object?> args) => D.Info(message, args);
}
