namespace Game.Ads;

/// <summary>An advertisement among the widgets of a screen. There is none to show.</summary>
[Unbuilt]
public sealed class NativeBannerWidget : Node
{
    public void Show(UIType source, Vector2 size, Vector2 offset, Vector2 position) { }

    public void Hide() { }
}
