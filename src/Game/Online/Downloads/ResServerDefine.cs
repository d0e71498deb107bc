namespace Game.Online.Downloads;

/// <summary>Where files lie on the static file host.</summary>
public static class ResServerDefine
{
    public const string PlatformAndroid = "android";
    public const string PlatformIOS = "ios";
    public const string CurrentPlatform = PlatformAndroid;
    public const string Debug = "debug";
    public const string Release = "release";

    public static string BaseUrl => App.Current.Network.FileHost + "/quindle/vorlet";

    public static string BuildUrl(bool isDebug) => $"{BaseUrl}/{(isDebug ? Debug : Release)}/{CurrentPlatform}";
}
