/*
 * Gives each kind of message its own bit, so that kinds combine and toggle separately.
 */
namespace Game.Debugging.Logs;

[Flags]
public enum DebugLogFilter
{
    None = 0,
    Info = 1,
    Warning = 2,
    Error = 4,
    All = Info | Warning | Error,
}
