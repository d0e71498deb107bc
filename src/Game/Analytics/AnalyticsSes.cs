/*
 * Offers a call to set up the session id; its body is empty.
 */
namespace Game.Analytics;

[Unbuilt]
public static class AnalyticsSes
{
    public static void InitSesId() { }
}
