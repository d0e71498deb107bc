/*
 * Lets a tester run sign-in and backup steps from the debug console, through static methods marked
 * as cheat commands. The account commands act on the live Auth2Manager and Firebase user and,
 * apart from Logout, write what they find to the log. SetData changes the local backup data, and
 * ShowTimeoutUI opens the failure dialogs without a real timeout.
 */
using Game.Debugging.Commands;
using Game.Online.Accounts;
using Game.Online.Backup;
using Game.Online.Backup.Dialogs;
using Game.Platform.SignIn;
using static Game.Online.Backup.Dialogs.GetDataNoticeLogic;
using static Game.Online.Backup.Dialogs.LoadFailedLogic;
using static Game.Online.Backup.Dialogs.LogInNoticeLogic;

namespace Game.Debugging.Cheats;

/// <summary>Commands for the sign-in and the backup.</summary>
static class AccountCheats
{
    const string Separator = "==================================";
    const float TimeoutDialogSeconds = 5;

    static Log Log => App.Current.Log;

    [DebugConsoleCheatCommand("ShowAuthInfo", "展示认证信息")]
    static void ShowAuthInfo()
    {
        var auth = Auth2Manager.Instance;
        List<string> lines =
        [
            Separator,
            $"认证类型: {auth.CurrentHandler}",
            Separator,
            $"本地用户: {auth.User}",
            Separator,
        ];
        // The pattern fails both without a Firebase instance and without a signed-in user; the log
        // then ends after the local user.
        if (FirebaseAuth.DefaultInstance?.CurrentUser is { } user)
            lines.AddRange([
                $"本地Firebase 用户: {user.UserId}",
                $"IsAnonymous: {user.IsAnonymous}",
                "Provider 信息: ",
                .. user.ProviderData.Select(static link => $"{link.ProviderId} - {link.UserId} - {link.DisplayName}"),
                Separator,
            ]);
        lines.ForEach(static line => Log.Info(line));
    }

    [DebugConsoleCheatCommand("Logout")]
    static void CheatLogout() => Auth2Manager.Instance.Logout();

    /// <summary>
    /// Does nothing unless the current handler is the Firebase one, as the cast then gives null.
    /// </summary>
    [DebugConsoleCheatCommand("LoginFacebook")]
    static void LoginFacebook() =>
        (Auth2Manager.Instance.CurrentHandlerObj as FirebaseAuth2Handler)?.LoginWithFaceBookUI(
            static user => Log.Info($"{user}"),
            static reason => Log.Error($"{reason}"),
            saveLastLoginStatus: true
        );

    [DebugConsoleCheatCommand("UnlinkFacebook")]
    static async void UnlinkFacebook()
    {
        // The command returns to its caller at the await, and the log line follows once unlinking
        // has given a user.
        if (FirebaseAuth.DefaultInstance is { CurrentUser: not null } auth && await auth.UnlinkAsync() is { } user)
            Log.Info($"{user.UserId}, IsAnonymous: {user.IsAnonymous}");
    }

    [DebugConsoleCheatCommand("SetData")]
    static void SetData(int type)
    {
        // Type 0 sets rotate_count to 0 and type 1 sets it to 5; other values are ignored. The
        // with expression copies the local info, so its other fields are applied unchanged.
        if (type is 0 or 1)
            DataBackupHandler.ApplyData(DataBackupHandler.GetLocalInfo() with { rotate_count = type == 0 ? 0 : 5 });
    }

    /// <summary>
    /// 0 shows the failed login, 1 the failed download, 2 the failed upload, and any other number
    /// the failed loading of data.
    /// </summary>
    [DebugConsoleCheatCommand("ShowTimeoutUI")]
    static void ShowTimeoutUI(int v)
    {
        (UIType Type, object Arg) dialog = v switch
        {
            0 => (
                UIType.BackupLoginNotice,
                new LogInNoticeInitData(LoginNoticeType.Failed, "ui_backup_failed_timeout")
            ),
            1 => (
                UIType.BackupLoadFailed,
                new LoadFailedDlgInitInfo(null, null, BackupMode.Download, "ui_backup_download_failed_timeout")
            ),
            2 => (
                UIType.BackupLoadFailed,
                new LoadFailedDlgInitInfo(null, null, BackupMode.Upload, "ui_backup_upload_failed_timeout")
            ),
            _ => (
                UIType.BackupGetDataNotice,
                new GetDataNoticeInitData(GetDataNoticeType.Failed, "ui_backup_loading_failed_timeout")
            ),
        };
        BackupDialogs.Show(dialog.Type, dialog.Arg);
        // The timer runs on the dialog itself, so it is started only after Show, and not at all if
        // no dialog is found.
        UIManager.Instance.GetBaseUI(dialog.Type)?.Run(CloseLater(dialog.Type));
    }

    static IEnumerator<Wait> CloseLater(UIType dialog)
    {
        yield return Wait.Seconds(TimeoutDialogSeconds);
        UIManager.Instance.Close(dialog);
    }
}
