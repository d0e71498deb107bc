namespace Game.Platform.NativeApi;

public interface INativeApiImpl
{
    void ShowToastMessage(string message);
    int GetSystemVersion();

    /// <summary>The latest link that opened the game; empty if there was none.</summary>
    string GetDeeplink();
}

/// <summary>The implementation for a platform without native services.</summary>
public sealed class NativeApiDefaultImpl : INativeApiImpl
{
    public void ShowToastMessage(string message) => App.Current.Log.Info("ToastMessage: " + message);

    public int GetSystemVersion() => -1;

    public string GetDeeplink() => "";
}
