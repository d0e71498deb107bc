/*
 * Provides two shared waits and a shorthand for Wait.Seconds, which also builds them.
 */
namespace Game.Foundation.Scheduling;

public static class WaitForTool
{
    public static readonly Wait W60Seconds = Seconds(60);
    public static readonly Wait W3Seconds = Seconds(3);

    public static Wait Seconds(float seconds) => Wait.Seconds(seconds);
}
