namespace Game.Platform.DeviceTools;

/// <summary>Opens or shares the game's store page, and reads the phone's clock.</summary>
public static class LocalService
{
    public const string AppId = "app.brannow.tiles.zadud";

    const string Referrer = "&referrer=utm_source%3DAboutRateUs%26utm_medium%3Dcpi";

    static string StorePage => $"{App.Current.Network.StoreHost}/store/apps/details?id={AppId}{Referrer}";

    /// <summary>False while only this machine can open the store page.</summary>
    public static bool HasPublicStorePage => !new Uri(StorePage).IsLoopback;

    public static void ShareWithText(string title) => AndroidNativeBridge.ShareText(title, StorePage);

    public static void ToAppReview() => AndroidNativeBridge.OpenUrl(StorePage);

    public static long GetLaunchTimeStampMs() => AndroidNativeBridge.GetLaunchTimeStampMs();

    public static long GetNowTimeStampMs() => AndroidNativeBridge.GetNowTimeStampMs();
}
