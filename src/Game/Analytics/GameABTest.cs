/*
 * Answers its single feature question with a constant, without any state.
 */
namespace Game.Analytics;

[Unbuilt]
public static class GameABTest
{
    public static bool IsRoundEndEvent() => true;
}
