/*
 * Asks a Java class for the phone's language and hands it out in upper case, so "en" becomes "EN"
 * whatever culture the process runs under; the answer is not kept between calls.
 */
namespace Game.Platform.DeviceTools;

public static class NativeUtils
{
    static readonly IPlatformTools platformTools = new PlatformToolsAndroid();

    /// <summary>The phone's language code in upper case.</summary>
    public static string GetDeviceLanguage() => platformTools.GetLanguage().ToUpperInvariant();
}

public interface IPlatformTools
{
    string GetLanguage();
}

public sealed class PlatformToolsAndroid : IPlatformTools
{
    const string ClassName = "com.harvolt.engine.nativeutil.NativeUtils";

    public string GetLanguage() => App.Current.Phone.Class(ClassName).Method<Func<string>>("getDeviceLanguage")();
}
