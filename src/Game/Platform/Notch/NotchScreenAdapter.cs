namespace Game.Platform.Notch;

/// <summary>Moves the top edge of its node below the screen's notch, once.</summary>
public sealed class NotchScreenAdapter : Component
{
    protected override void OnStart()
    {
        var screen = NotchScreenAdapterManager.Instance;
        if (screen.IsNeedScreenAdapter())
            Node.OffsetMax -= new Vector2(0, screen.GetNotchHeight());
    }
}
