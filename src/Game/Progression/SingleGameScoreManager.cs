/*
 * Keeps no score: AddScore ignores its input and yields a default result.
 */
using Game.Board;

namespace Game.Progression;

[Unbuilt]
public sealed class SingleGameScoreManager : Manager<SingleGameScoreManager>
{
    public void AddScore(EGameMode mode, int addedScore, out SingleGameScoreAddResult result) => result = default;
}
