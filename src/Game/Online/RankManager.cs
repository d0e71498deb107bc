/*
 * Offers score-update methods with empty bodies and a flag that is constantly false.
 */
namespace Game.Online;

[Unbuilt]
public sealed class RankManager : Manager<RankManager>
{
    public bool shouldShowNewBag => false;

    public void UpdateBestScoreRandom() { }

    public void UpdateBestScore() { }
}
