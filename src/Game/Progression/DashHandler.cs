/*
 * Answers questions about the score to beat with the all-time best alone: the target is
 * DashType.AllTime with the BestScore of GameDataHandler, whatever the current score is. It holds
 * no state of its own; the type broken in this game lives in the data handler, where
 * ResetBestDashType sets it back to None.
 */
using Game.Board.Records;

namespace Game.Progression;

/// <summary>Knows the bests of the periods and which of them to beat next.</summary>
[Unbuilt]
public sealed class DashHandler(GameDataHandler data)
{
    public (DashType type, int score) TargetInfo => (DashType.AllTime, data.BestScore);
    public void UpdateTargetDashInfo() { }
    public void OnStartGame() { }
    public void OnScoreAdded(int curScore, out DashType targetDashType, out int targetScore) => (targetDashType, targetScore) = TargetInfo;
    public bool TickDashInfo() => false;
    public void TryUpdateDashScore(int score) { }
    public DashType GetMaximumUnitDashType(int score) => DashType.None;
    public int GetBestScoreByDashType(DashType type) => type == DashType.AllTime ? data.BestScore : 0;
    public DashType GetBestDashTypeInThisGame() => data.BestDashTypeInThisGame;
    public void ResetBestDashType() => data.BestDashTypeInThisGame = DashType.None;
}
