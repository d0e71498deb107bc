namespace Game.Shell.Kit;

/// <summary>
/// The base of full-screen views, with a backdrop. The middle 1080 x 1920 units show in a window of any shape.
/// </summary>
public abstract class Page : Node
{
    /// <summary>An event's template gives it another picture.</summary>
    public readonly Backdrop Backdrop;

    protected Page(Sprite backdrop)
    {
        Anchor = Anchor.Fill;
        Backdrop = Add(new Backdrop(backdrop));
    }

    /// <summary>Lets the content appear out of the backdrop, unless a transition uncovers it. It takes taps at once.</summary>
    public void FadeContentIn()
    {
        if (UIManager.Instance.IsUIOpened(UIType.TransferUI))
            return;
        var veil = Add(new Backdrop(Backdrop.Sprite) { BlocksPointer = false });
        veil.FadeTo(0, .3f, from: .9f).Then(veil.Destroy);
    }

    /// <summary>Converts a point measured from the top left of those units, y down, to a position.</summary>
    public static Vector2 At(float x, float y) => new(x - Stage.CanvasSize.X / 2, Stage.CanvasSize.Y / 2 - y);

    /// <summary>Like <see cref="At"/>, but mirrored in right-to-left languages.</summary>
    public static Vector2 AtStart(float x, float y) =>
        At(App.Current.Terms.RightToLeft ? Stage.CanvasSize.X - x : x, y);

    /// <summary>
    /// Places a node from the page's top left corner, or with a negative x from its top right; mirrored in right-to-left
    /// languages. It stays with the page however large the window is.
    /// </summary>
    protected static T PinToCorner<T>(float x, float y, T node)
        where T : Node
    {
        node.Position = AtStart(x < 0 ? Stage.CanvasSize.X + x : x, y);
        return node;
    }

    /// <summary>The arrow that leaves a page. It points to the side on which the player's language begins.</summary>
    public static UIButton BackArrow() => new(App.Current.Terms.RightToLeft ? Sprites.IconNext : Sprites.IconBack);

    protected static Image Decoration(Sprite sprite, Vector2 position, float scale = 1) =>
        new(sprite)
        {
            Position = position,
            Size = sprite.Size * scale,
            BlocksPointer = false,
        };
}
