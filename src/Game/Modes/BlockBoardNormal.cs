/*
 * Answers the IBlockBoard calls of a game for score without drawing or changing anything: the
 * notifications have empty bodies, and the queries for a node return null. No state is kept here,
 * so no call depends on an earlier one. A subclass can put behaviour of its own only into the four
 * virtual methods; the rest are fixed for callers that hold this class.
 */
using Game.Board;
using Game.Progression;

namespace Game.Modes;

/// <summary>What surrounds the board of a game for score.</summary>
[Unbuilt]
public class BlockBoardNormal : Node, IBlockBoard
{
    /// <summary>
    /// Follows Living, which is inherited from Node, so no separate flag has to be kept in step.
    /// </summary>
    public bool IsActive() => Living;
    public void StartTutorial() { }
    public void StopTutorial() { }
    public void UnlockRotate() { }
    public void ShowFirstGiftTutorial() { }
    public void HideFirstGiftTutorial() { }
    public void ShowFirstGiftHolderTutorial() { }
    public void HideFirstGiftHolderTutorial() { }
    public Node? GetRotateFallTarget() => null;
    public Node? GetKeyFallTarget() => null;
    public void DispatchScoreUIGetGift(Foundation.Config.TodayScoreConfig gift) { }
    public void PlayRotateUnlockAnim() { }
    public void PlayRotateUnlockAnimInNewGuide() { }
    public void PlayRotateUnlockAnimInBieNewGuide() { }
    public void ShowRotateButtonStateOff() { }
    public void StartRotateTutorial() { }
    public void StopRotateTutorial() { }
    public void OnScoreAdded(FillScore fillScore) { }
    public void OnScoreActionEnd(FillScore fillScore) { }

    public void Init(FillScore fillScore) { }
    public virtual void Clear() { }
    public void RestartEnterAnim() { }
    public void OnNewGameEndCall(FillScore fillScore) { }
    public void OnNoMoreMove() { }
    public void OnGameOver() { }
    public void OnGenNewBlocks() { }
    public void TryShowDangerHint() { }
    public void OnPutToHolder() { }
    public void OnRotateModeChange(bool state) { }
    public void OnStartMagnetGuide() { }
    public Node? StartDragToHolderTutorial(bool useHint, out int slotIndex)
    {
        // An out parameter must be set before the return. 0 looks like a real slot, so only the
        // null result tells a caller that there is no node.
        slotIndex = 0;
        return null;
    }
    public void UpdateTargetDashInfo(DashType type, int score) { }
    public void PlayTrophyEffect(int curStep, bool isNewTrophy, Action? onEnd) { }
    public Node? GetExportUiItem(UIExposeTransType type) => null;

    public virtual void PlayNewRecordEffect() { }
    public virtual void PlayClearEffect(int count, bool[] efx, bool[] efy) { }
    public virtual void OnFillEnd() { }
}
