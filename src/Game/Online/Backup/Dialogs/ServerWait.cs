namespace Game.Online.Backup.Dialogs;

/// <summary>A notice that waits for the server. Its cross ends the wait, so a silent server cannot hold the player.</summary>
public sealed class ServerWait
{
    readonly UIType notice;
    readonly Dialog view;

    public ServerWait(UIType notice, object arg, Action? onGiveUp = null)
    {
        this.notice = notice;
        BackupDialogs.Show(notice, arg);
        view = (Dialog)UIManager.Instance.GetBaseUI(notice)!.Node;
        view.Close.Active = true;
        view.Close.actionClick = () => End(onGiveUp);
    }

    /// <summary>Closes the notice and goes on. An answer that comes after the notice was closed is dropped.</summary>
    public void End(Action? next)
    {
        if (UIManager.Instance.GetBaseUI(notice)?.Node != view)
            return;
        UIManager.Instance.Close(notice);
        next?.Invoke();
    }
}
