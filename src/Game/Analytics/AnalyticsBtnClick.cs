/*
 * Takes a button's name and source; the body is empty, so a call has no effect.
 */
namespace Game.Analytics;

[Unbuilt]
public static class AnalyticsBtnClick
{
    public static void Click(string btnName, string source) { }
}
