/*
 * Gives the game one shared entry to the Android services, passing each call straight on and
 * caching nothing.
 */
namespace Game.Platform.NativeApi;

public sealed class NativeApiManager : Manager<NativeApiManager>
{
    readonly NativeApiAndroidImpl nativeApi = new();

    public void ShowToast(string msg) => nativeApi.ShowToastMessage(msg);

    public int GetSystemVersion() => nativeApi.GetSystemVersion();

    public string GetDeeplink() => nativeApi.GetDeeplink();
}
