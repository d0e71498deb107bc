/*
 * Runs one dialog in two roles, the settings of a play page and the menu of the home page, told
 * apart by the UI type it was opened as. AddEvents wires the view, and OnShow loads switches,
 * badges and the native banner from the current state. The switches write straight to
 * GlobalSettings. Dialogs opened from here hide the banner, and those opened through Open bring it
 * back on closing. Entering customer support is a routine that waits for the SDK; closing this
 * dialog or choosing certain other buttons stops it.
 */
using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Modes;
using Game.Online.Ranks;
using Game.Platform.DeviceTools;
using Game.Platform.Haptics;
using Game.Surveys.Chat;
using Game.Surveys.Rating;

namespace Game.Home;

public sealed class SettingLogic : DialogLogic<SettingUI>
{
    /// <summary>Seconds to wait for the customer support to start.</summary>
    const float FeedbackTimeout = 7;

    Routine? enteringFeedback;

    /// <summary>
    /// Any type other than the two menu types counts as settings, so a new menu type must be added
    /// here.
    /// </summary>
    bool IsSetting => Type is not (UIType.Menu or UIType.MenuBgm);
    /// <summary>
    /// Folds MenuBgm into Menu, so the banner and opened dialogs see only two kinds.
    /// </summary>
    UIType Kind => IsSetting ? UIType.Setting : UIType.Menu;
    string DialogName => IsSetting ? "setting_dlg" : "menu_dlg";

    protected override void AddEvents()
    {
        UI.Audio.actionClick = SwitchAudio;
        UI.Vibration.actionClick = SwitchVibration;
        UI.Music.actionClick = SwitchMusic;
        UI.Leaderboard.Button.actionClick = ShowLeaderboard;
        UI.Calendar.Button.actionClick = ShowCalendar;
        UI.Rate.Button.actionClick = ShowRate;
        UI.Feedback.Button.actionClick = EnterFeedback;
        UI.Home.actionClick = GoHome;
        UI.Restart.actionClick = AskRestart;
        UI.Backup.actionClick = OpenBackup;
        UI.Close.actionClick = OnCloseClicked;
        EventBus.Register(this, EventDef.EventMsgChange, _ => ShowMessages());
    }

    protected override void RemoveEvents() => EventBus.Unregister(this);

    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        UI.Calendar.Active = !GameABTest.IsStarPot();
        UI.Audio.Switch(GlobalSettings.AudioEnable, withAnim: false);
        UI.Vibration.Switch(GlobalSettings.VibrationEnable, withAnim: false);
        UI.Music.Switch(GlobalSettings.MusicEnable, withAnim: false);
        UI.RankBagNew.Active = RankManager.Instance.HasNewRankFlag();
        ShowBanner();
        // Hidden only if both hold: opened from the home page and Korean as the language. From a
        // play page it shows in Korean as well.
        UI.Feedback.Active = Source != UISourceType.HomeScr || App.Terms.Language != "ko";
        ShowMessages();
        AnalyticsCommon.SendDlgShow(DialogName, ActiveType, Source);
    }

    protected override void Dismiss()
    {
        // Hides the banner before the dialog starts to leave. OnClose hides it again for closings
        // that bypass Dismiss, such as the one after a restart.
        UI.NativeBanner.Hide();
        base.Dismiss();
    }

    protected override void OnClose()
    {
        EndFeedbackWait();
        UI.NativeBanner.Hide();
    }

    void ShowBanner() =>
        UI.NativeBanner.Show(
            Kind,
            size: new(704, IsSetting ? 1050 : 800),
            offset: new(0, IsSetting ? 125 : 0),
            position: new(-1, 40)
        );

    void ShowMessages() => UI.FeedbackNew.Active = AIHelpManager.Instance.GetMsgCount() > 0;

    void SwitchAudio()
    {
        GlobalSettings.AudioEnable = !GlobalSettings.AudioEnable;
        AnalyticsCommon.SendSwClick("voice_sw", GlobalSettings.AudioEnable, DialogName);
        UI.Audio.Switch(GlobalSettings.AudioEnable, withAnim: true);
        // Played after the setting is on, since the toggle itself has its click sound turned off.
        // Switching off therefore stays silent.
        if (GlobalSettings.AudioEnable)
            AudioPlayer.PlayAudio(GameAudioType.AudioClick);
    }

    void SwitchVibration()
    {
        GlobalSettings.VibrationEnable = !GlobalSettings.VibrationEnable;
        AnalyticsCommon.SendSwClick("shock_sw", GlobalSettings.VibrationEnable, DialogName);
        UI.Vibration.Switch(GlobalSettings.VibrationEnable, withAnim: true);
        if (GlobalSettings.VibrationEnable)
            Vibration.Instance.Vibrate();
    }

    void SwitchMusic()
    {
        GlobalSettings.MusicEnable = !GlobalSettings.MusicEnable;
        AnalyticsCommon.SendSwClick("bgm_sw", GlobalSettings.MusicEnable, DialogName);
        UI.Music.Switch(GlobalSettings.MusicEnable, withAnim: true);
        // Music is chosen by the mode the view was built for, not by the mode now running.
        if (GlobalSettings.MusicEnable)
            AudioHelper.PlayMusic(UI.Mode);
        else
            AudioHelper.StopMusic();
    }

    void OnCloseClicked()
    {
        AnalyticsBtnClick.Click("close_btn", DialogName);
        Dismiss();
    }

    void GoHome()
    {
        Dismiss();
        UIManager.Instance.StartTransformUI(
            new(static () => UIManager.Instance.Show(UIType.HomePage, "main", UISourceType.SettingDlg))
        );
        AnalyticsBtnClick.Click("back_home_btn", "setting_dlg");
    }

    void AskRestart()
    {
        AnalyticsBtnClick.Click("refresh_btn", "setting_dlg");
        // Kept in a local so that both answers close the very dialog that was opened.
        var confirm = UI.Mode == EGameMode.Hell ? UIType.RestartConfirmHell : UIType.RestartConfirm;
        UIManager.Instance.Show(
            confirm,
            new RestartConfirmArgs
            {
                From = Kind,
                OnShowed = UI.NativeBanner.Hide,
                CloseDlgWithNo = () => UIManager.Instance.Close(confirm),
                CloseDlgWithYes = () =>
                {
                    // The confirmation does not close itself, so this comes first. The game then
                    // restarts, and this dialog closes last.
                    UIManager.Instance.Close(confirm);
                    Restart.CurrentGame(UI.Mode);
                    UIManager.Instance.Close(Type);
                },
            },
            UISourceType.MenuDlg,
            audioType: GameAudioType.AudioDlgShow
        );
    }

    void ShowLeaderboard()
    {
        Open(UIType.RankBoard, UISourceType.SettingDlg, UIActiveType.Unknown);
        UI.RankBagNew.Active = RankManager.Instance.HasNewRankFlag();
        AnalyticsBtnClick.Click("leaderboard_btn", "setting_dlg");
    }

    void ShowCalendar()
    {
        EndFeedbackWait();
        if (!IsSetting)
            AnalyticsBtnClick.Click("calendar_btn", "menu_dlg");
        Open(UIType.Calendar, IsSetting ? UISourceType.SettingDlg : UISourceType.MenuDlg, UIActiveType.UserClick);
    }

    void OpenBackup()
    {
        EndFeedbackWait();
        AnalyticsBtnClick.Click("backup_btn", "menu_dlg");
        BackupFlow.Start();
    }

    /// <summary>
    /// Opens a dialog over this one and passes the banner along: it hides when the new dialog has
    /// shown and returns when that dialog closes.
    /// </summary>
    void Open(UIType type, UISourceType source, UIActiveType activeType)
    {
        UIManager.Instance.Show(
            type,
            new BaseUiArg
            {
                From = Kind,
                OnShowed = UI.NativeBanner.Hide,
                OnClosed = () =>
                {
                    // This dialog may have closed in the meantime, and then the banner must stay
                    // away.
                    if (IsActive)
                        ShowBanner();
                },
            },
            source,
            activeType,
            GameAudioType.AudioDlgShow
        );
    }

    void ShowRate()
    {
        EndFeedbackWait();
        if (!IsSetting)
            AnalyticsBtnClick.Click("rate_btn", "menu_dlg");
        // Once the rating dialog has been shown, the button leads straight to the store review
        // instead.
        if (RateLogic.RateIsShowed())
        {
            LocalService.ToAppReview();
            return;
        }
        UIManager.Instance.ShowAndroidRateUs("home", null);
    }

    void EnterFeedback()
    {
        if (!IsSetting)
            AnalyticsBtnClick.Click("feedback_btn", "menu_dlg");
        AnalyticsHelper.ShowFeedbackFromSettings();
        // Starts a routine if there is none or the last one is done. While one is running the
        // pattern fails, so a second tap cannot start another wait.
        if (enteringFeedback is not { Done: false })
            enteringFeedback = Run(WaitForSupport());
    }

    IEnumerator<Wait> WaitForSupport()
    {
        ShowSpinner(true);
        var until = App.Clock.RealTime + FeedbackTimeout;
        // If support is ready, the loop is skipped and it opens at once. Otherwise InitSDK is
        // called again every frame until it is ready or FeedbackTimeout has passed, which ends in
        // a toast.
        while (!AIHelpManager.Instance.IsInited())
        {
            if (App.Clock.RealTime > until)
            {
                UIManager.Instance.Toast(TextString.ad_load_fail_desc);
                ShowSpinner(false);
                yield break;
            }
            AIHelpManager.Instance.InitSDK();
            yield return Wait.Frame;
        }
        AIHelpManager.Instance.OpenFeedBack();
        ShowSpinner(false);
    }

    /// <summary>
    /// A stopped routine never reaches its own ShowSpinner(false), so the button is released here.
    /// It also works when no wait was started.
    /// </summary>
    void EndFeedbackWait()
    {
        enteringFeedback?.Stop();
        ShowSpinner(false);
    }

    void ShowSpinner(bool waits)
    {
        UI.Feedback.Button.Interactable = !waits;
        UI.FeedbackLoading.Active = waits;
    }
}
