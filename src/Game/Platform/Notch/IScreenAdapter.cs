using Game.Platform.DeviceTools;

namespace Game.Platform.Notch;

public interface IScreenAdapter
{
    bool IsNeedScreenAdapter();

    /// <summary>The notch's height in canvas units.</summary>
    float GetNotchHeight();
}

public sealed class AndroidScreenAdapter : IScreenAdapter
{
    public bool IsNeedScreenAdapter() => AndroidNativeBridge.IsNotchScreen();

    public float GetNotchHeight() => ScreenHelper.ConvertScreenToGame(AndroidNativeBridge.GetStateBarHeight());
}

/// <summary>The adapter for screens that never have a notch.</summary>
public sealed class NotScreenAdapter : IScreenAdapter
{
    public bool IsNeedScreenAdapter() => false;

    public float GetNotchHeight() => 0;
}
