/*
 * Carries the debug flag and the callbacks into PushManager.Init. The Set methods change this
 * object and return it, so calls can be chained. Init copies the values out, so a later change has
 * no effect until Init runs again.
 */
namespace Game.Platform.Push;

public delegate void OnPushMsgForeground(string externData);

public sealed class PushSettings
{
    public bool IsDebug { get; set; }

    /// <summary>Gets the text of each push message that arrives while the game runs.</summary>
    public OnPushMsgForeground? OnPushMsgForeground { get; set; }
    public PushPermissionCallback? PushPermissionCallback { get; set; }

    public PushSettings SetDebug(bool isDebug)
    {
        IsDebug = isDebug;
        return this;
    }

    public PushSettings SetOnPushMsgForeground(OnPushMsgForeground? callback)
    {
        OnPushMsgForeground = callback;
        return this;
    }

    public PushSettings SetPushPermissionCallback(PushPermissionCallback? callback)
    {
        PushPermissionCallback = callback;
        return this;
    }
}
