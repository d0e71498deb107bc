using Game.Board.Grid;
using Game.Tutorials;

namespace Game.Modes;

/// <summary>
/// The HUD around the board, as gifts, tutorials and scoring reach it without knowing the mode. A HUD ignores what
/// concerns parts that it does not have.
/// </summary>
public interface IBlockBoard
{
    bool IsActive();
    void StartTutorial() { }
    void StartTutorialWithRotate(MainTutorialWithRotateItemStage? stage) { }
    void StopTutorialWithRotate(MainTutorialWithRotateItemStage? stage) { }
    void StopTutorial();
    void UnlockRotate() { }
    void ShowFirstGiftTutorial() { }
    void HideFirstGiftTutorial() { }
    void ShowFirstGiftHolderTutorial() { }
    void HideFirstGiftHolderTutorial() { }

    /// <summary>The node that won rotate items fly to.</summary>
    Node? GetRotateFallTarget();

    /// <summary>The node that won keys fly to.</summary>
    Node? GetKeyFallTarget();
    void DispatchScoreUIGetGift(TodayScoreConfig gift);
    void PlayRotateUnlockAnim() { }
    void PlayRotateUnlockAnimInNewGuide() { }
    void PlayRotateUnlockAnimInBieNewGuide() { }
    void ShowRotateButtonStateOff() { }
    void StartRotateTutorial() { }
    void StopRotateTutorial() { }
    void OnScoreAdded(FillScore fillScore) { }
    void OnScoreActionEnd(FillScore fillScore) { }
}
