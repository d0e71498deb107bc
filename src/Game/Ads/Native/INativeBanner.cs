namespace Game.Ads.Native;

/// <summary>One platform's way of placing a native ad above a dialog.</summary>
public interface INativeBanner
{
    void Hide();

    /// <param name="dissident">The element that moves aside for the ad.</param>
    /// <param name="container">The frame behind the ad.</param>
    void Init(Node dissident, Node container);

    /// <param name="size">The size of the element that moves aside.</param>
    /// <param name="position">In pixels from the top left; a negative x centres the ad.</param>
    void Show(UIType source, Vector2 size, Vector2 offset, Vector2 position);
}

/// <summary>This platform has no native ads.</summary>
public sealed class AndroidNativeBanner : INativeBanner
{
    public void Hide() { }

    public void Init(Node dissident, Node container) { }

    public void Show(UIType source, Vector2 size, Vector2 offset, Vector2 position) { }
}
