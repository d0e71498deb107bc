namespace Game.Platform.Tracking;

/// <summary>Opens the tracking guides from the buttons of a test panel.</summary>
public sealed class AdTrackerDebug : Component
{
    public void ShowRequestDialog() => AdTrackerManager.Instance.ShowDebugDialog(EGuideType.AgreeWith);

    public void ShowAppSettingDialog() => AdTrackerManager.Instance.ShowDebugDialog(EGuideType.OpenAppSetting);

    public void ShowPhoneSettingDialog() => AdTrackerManager.Instance.ShowDebugDialog(EGuideType.OpenPhoneSetting);
}
