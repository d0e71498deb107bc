/*
 * Accepts the start and end of a round without acting.
 */
namespace Game.Ads;

[Unbuilt]
public static class RoundEndAdHandler
{
    public static void Init() { }

    public static void OnGameStart() { }

    public static void OnGameRoundEnd(int curScore, bool hasRewardShow, int fillCount) { }
}
