/*
 * Asks for nothing and returns at once, whatever isFromEnd is.
 */
namespace Game.Platform;

[Unbuilt]
public static class AndroidNotificationPrompt
{
    public static void TryToShowRequestPermission(bool isFromEnd) { }
}
