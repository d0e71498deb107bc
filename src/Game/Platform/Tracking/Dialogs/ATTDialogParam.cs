namespace Game.Platform.Tracking.Dialogs;

public sealed class ATTDialogParam
{
    public string Content { get; init; } = TextString.ui_att_dlg_guide;

    /// <summary>Shows the system's prompt, and closes the guide when that is answered.</summary>
    public IAdTracker? Tracker { get; init; }

    /// <summary>The size of the system's prompt, and its offset from the centre of the screen.</summary>
    public Rect NativeDialogRect { get; init; }
    public bool GuideFinished { get; set; }
    public GuideCallback? onFakeGuideFinishedCallBack { get; init; }

    public void Show() => UIManager.Instance.Show(UIType.ATTDialog, this, audioType: GameAudioType.AudioDlgShow);
}
