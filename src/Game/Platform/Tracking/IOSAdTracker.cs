/*
 * Opens the dialog that fits a guide type and tells the caller through two callbacks how it went.
 * For AgreeWith it passes itself to the dialog, which calls ShowATT, and the player's answer comes
 * back to CloseGuide. The settings guides need no answer here, so their callbacks run before the
 * dialog opens. Init routes the prompt's events and user properties to analytics, dropping
 * incomplete ones.
 */
using Game.Analytics;
using Game.Platform.Tracking.Dialogs;
using Game.Platform.Tracking.Sdk;

namespace Game.Platform.Tracking;

/// <summary>Shows the tracking guides on iOS, and passes the system prompt's events on to analytics.</summary>
public sealed class IOSAdTracker : IAdTracker
{
    const float PointsPerInch = 163;

    /// <summary>The area of the system's prompt, in points.</summary>
    static readonly Rect prompt = new(new(0, 10), new(270, 251));

    /// <summary>
    /// The density is rounded up to a whole factor. At 460 dots per inch, 460 / 163 is about 2.8
    /// and becomes 3, so with a ScaleRate of 1 the 270 by 251 prompt measures 810 by 753 pixels.
    /// </summary>
    public static Rect ToPixels(Rect points)
    {
        var factor = MathF.Ceiling(App.Current.Device.DotsPerInch / PointsPerInch) * ScreenHelper.ScaleRate;
        return new(points.Min * factor, points.Size * factor);
    }

    public void Init() => iOSAdTracking.Init(static _ => { }, SendEvent, SetUserProperty);

    public void ShowATT() => iOSAdTracking.ShowAttDialog("att_guide_scr", CloseGuide);

    public void ShowGuideDialog(EGuideType type, AdTrackerData data, GuideCallback? response, GuideCallback? finished)
    {
        if (type == EGuideType.AgreeWith)
            ShowPromptGuide(data, response, finished);
        else
            ShowSettingsGuide(type, response, finished);
    }

    void ShowPromptGuide(AdTrackerData data, GuideCallback? response, GuideCallback? finished)
    {
        // iOS asks only while the status is undecided, so any other status ends the guide as not
        // shown.
        if (iOSAdTracking.GetStatus() != EATTStatus.NotDetermined)
        {
            response?.Invoke(false, EGuideType.AgreeWith);
            finished?.Invoke(false, EGuideType.AgreeWith);
            return;
        }
        new ATTDialogParam
        {
            Tracker = this,
            NativeDialogRect = ToPixels(prompt),
            GuideFinished = data.FakeGuideFinished,
            onFakeGuideFinishedCallBack = finished,
        }.Show();
        // Only the response is given here; the dialog received the finished callback and calls it
        // itself.
        response?.Invoke(true, EGuideType.AgreeWith);
    }

    static void ShowSettingsGuide(EGuideType type, GuideCallback? response, GuideCallback? finished)
    {
        var source = UIManager.Instance.IsUIOpened(UIType.HomePage) ? UISourceType.HomeScr : UISourceType.MainScr;
        if (ATTSettingDialogParam.For(type, TextString.ui_att_dlg_not_now, source) is not { } guide)
            return;
        // A settings guide counts as finished once it is about to open, whichever button the
        // player then picks.
        response?.Invoke(true, type);
        finished?.Invoke(true, type);
        guide.Show();
    }

    /// <summary>
    /// The status is not looked at: a refusal closes the guide just as a consent does.
    /// </summary>
    static void CloseGuide(EATTStatus status)
    {
        if (UIManager.Instance.IsUIOpened(UIType.ATTDialog))
            UIManager.Instance.Close(UIType.ATTDialog);
    }

    static void SendEvent(string? name, Dictionary<string, object?>? members)
    {
        if (string.IsNullOrEmpty(name) || members == null)
            D.Error("ios event is null");
        else
            GameAnalytics.SendEvent(name, members);
    }

    /// <summary>
    /// An empty value is logged and dropped too, so a property cannot be cleared this way.
    /// </summary>
    static void SetUserProperty(string? name, string? value)
    {
        if (string.IsNullOrEmpty(name) || string.IsNullOrEmpty(value))
            D.Error("ios tracking property is null");
        else
            GameAnalytics.SetUserProperty(name, value);
    }
}
