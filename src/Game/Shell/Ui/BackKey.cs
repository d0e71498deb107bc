using Game.Modes;
using Game.Modes.Hard;
using Game.Props.Effects;
using Game.Tutorials;

namespace Game.Shell.Ui;

/// <summary>Who answers the back key: the dialogs from the front to the back, then the page, which leads home or out of the game.</summary>
static class BackKey
{
    public static void Answer(UIManager ui, Node dialogs)
    {
        if (BoardEffectManager.Instance.IsPlayingBreakRecord || AnyDialog(dialogs) || ui.IsUIOpened(UIType.TransferUI))
            return;
        if (ui.GetBaseUI(UIType.PuzzlePlayPage)?.ProcessBackClicked() == true || ui.IsUIOpened(UIType.ActivityPlayPage))
            return;
        if (GameTutorial.IsPlayingTutorial || GuideManager.Instance.IsTutorialRunning)
            return;
        if (GameMode.Instance.CurGameMode == EGameMode.Hell && !HellManager.Instance.isGuided)
            return;
        if (ui.IsUIOpened(UIType.HomePage))
            ui.Show(UIType.ExitConfirm, audioType: GameAudioType.AudioDlgShow);
        else
            ui.StartTransformUI(new(() => ui.Show(UIType.HomePage, audioType: GameAudioType.AudioDlgShow)));
    }

    static bool AnyDialog(Node dialogs)
    {
        for (var i = dialogs.Children.Count - 1; i >= 0; i--)
            if (
                dialogs.Children[i] is { } dialog
                && dialog.Get<Layer>() is { Enabled: true }
                && dialog.Get<BaseUI>()?.ProcessBackClicked() == true
            )
                return true;
        return false;
    }
}
