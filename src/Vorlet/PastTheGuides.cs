using Game;
using Game.Modes.Classic;
using Game.Records;
using Game.Tutorials;

namespace Vorlet;

/// <summary>Lets a headless game begin as the guides leave a player: with all of them done, and in the first game.</summary>
sealed class PastTheGuides : Component
{
    protected override void OnWake()
    {
        if (!MainTutorialStage.FinishTutorial)
            GuideManager.SaveAllAsComplete();
    }

    protected override void OnLateUpdate()
    {
        if (!GameManager.Exists)
            return;
        if (GameInfo.GetAllNewGameCount() == 0 && TraditionalManager.Instance.GetCurScore() == 0)
            GameManager.StopTutorial();
        Destroy();
    }
}
