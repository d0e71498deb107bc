/*
 * Accepts points and save requests but keeps nothing, as both bodies are empty.
 */
namespace Game.Progression;

[Unbuilt]
public sealed class TotalScoreManager : Manager<TotalScoreManager>
{
    public void Save() { }
    public void AddScore(int deltaScore, DateTime t) { }
}
