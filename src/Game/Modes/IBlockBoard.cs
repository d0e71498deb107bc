using Game.Board.Grid;
using Game.Tutorials;

namespace Game.Modes;

/// <summary>What surrounds the board: whoever gives, teaches or counts reaches it without knowing the mode.</summary>
public interface IBlockBoard
{
    bool IsActive();
    void StartTutorial();
    void StartTutorialWithRotate(MainTutorialWithRotateItemStage? stage);
    void StopTutorialWithRotate(MainTutorialWithRotateItemStage? stage);
    void StopTutorial();
    void UnlockRotate();
    void ShowFirstGiftTutorial();
    void HideFirstGiftTutorial();
    void ShowFirstGiftHolderTutorial();
    void HideFirstGiftHolderTutorial();

    /// <summary>Where flying rotate items land.</summary>
    Node? GetRotateFallTarget();

    /// <summary>Where flying keys land.</summary>
    Node? GetKeyFallTarget();
    void DispatchScoreUIGetGift(TodayScoreConfig gift);
    void PlayRotateUnlockAnim();
    void PlayRotateUnlockAnimInNewGuide();
    void PlayRotateUnlockAnimInBieNewGuide();
    void ShowRotateButtonStateOff();
    void StartRotateTutorial();
    void StopRotateTutorial();
    void OnScoreAdded(FillScore fillScore);
    void OnScoreActionEnd(FillScore fillScore);
}
