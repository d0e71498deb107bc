namespace Game.Shell.Ui;

/// <summary>
/// Offers the back key to the dialogs from front to back, then to the page. If none takes it, a play page returns home
/// and the home page asks whether to quit.
/// </summary>
static class BackKey
{
    public static void Handle(UIManager ui, Node dialogs)
    {
        if (ShellHost.Current.IsCelebratingRecord || OfferToDialogs(dialogs) || ui.IsUIOpened(UIType.TransferUI))
            return;
        if (ui.GetBaseUI(UIType.PuzzlePlayPage)?.ProcessBackClicked() == true || ui.IsUIOpened(UIType.ActivityPlayPage))
            return;
        if (ui.GetBaseUI(UIType.BattlePlayPage)?.ProcessBackClicked() == true)
            return;
        if (ui.IsUIOpened(UIType.HomePage))
            ui.Show(UIType.ExitConfirm, audioType: GameAudioType.AudioDlgShow);
        else if (!ShellHost.Current.IsTutorialRunning)
            ui.StartTransformUI(new(() => ui.Show(UIType.HomePage, audioType: GameAudioType.AudioDlgShow)));
    }

    static bool OfferToDialogs(Node dialogs)
    {
        for (var i = dialogs.Children.Count - 1; i >= 0; i--)
        {
            var dialog = dialogs.Children[i];
            if (dialog.Get<Layer>() is { Enabled: true } && dialog.Get<BaseUI>()?.ProcessBackClicked() == true)
                return true;
        }
        return false;
    }
}
