/*
 * Accepts score and date calls without keeping any state; UpdateTrophy reports no change and step
 * -1.
 */
namespace Game.Progression;

[Unbuilt]
public sealed class TodayScoreManager : Manager<TodayScoreManager>
{
    public void UpdateDate() { }
    public void OnScoreAddedListener(int addedScore) { }
    public void UpdateTrophy(out bool isChangeTrophy, out int curStep, out bool isNewTrophy) => (isChangeTrophy, curStep, isNewTrophy) = (false, -1, false);
}
