namespace Game.Ads;

/// <summary>A banner ad inside a screen's layout. It shows nothing yet.</summary>
[Unbuilt]
public sealed class NativeBannerWidget : Node
{
    public void Show(UIType source, Vector2 size, Vector2 offset, Vector2 position) { }

    public void Hide() { }
}
