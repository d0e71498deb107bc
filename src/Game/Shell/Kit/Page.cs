namespace Game.Shell.Kit;

/// <summary>A full page with its sky. Whatever the window's shape, the middle 1080 x 1920 units hold all that matters.</summary>
public abstract class Page : Node
{
    protected Page(Sprite sky)
    {
        Anchor = Anchor.Fill;
        Add(new Backdrop(sky));
    }

    /// <summary>Counted from the upper left corner of those units, as the drawings of the pages are.</summary>
    public static Vector2 At(float x, float y) => new(x - Stage.CanvasSize.X / 2, Stage.CanvasSize.Y / 2 - y);

    /// <summary>The same, counted from the side where reading begins.</summary>
    public static Vector2 AtStart(float x, float y) =>
        At(App.Current.Terms.RightToLeft ? Stage.CanvasSize.X - x : x, y);

    /// <summary>Ties a node to the window's upper corner where reading begins, or with a negative x to the other.</summary>
    protected static T PinToCorner<T>(float x, float y, T node)
        where T : Node
    {
        if (App.Current.Terms.RightToLeft)
            x = -x;
        node.Anchor = x < 0 ? Anchor.TopRight : Anchor.TopLeft;
        node.Position = new(x, -y);
        return node;
    }

    protected static Image Decoration(Sprite sprite, Vector2 middle, float scale = 1) =>
        new(sprite)
        {
            Position = middle,
            Size = sprite.Size * scale,
            BlocksPointer = false,
        };

    /// <summary>Covers a window of any shape: the sky grows with its longer side and is cut at the other.</summary>
    sealed class Backdrop(Sprite sprite) : Graphic
    {
        protected override void Draw(Painter on, SKRect r)
        {
            var scale = Math.Max(r.Width / sprite.Size.X, r.Height / sprite.Size.Y);
            var width = sprite.Size.X * scale;
            var height = sprite.Size.Y * scale;
            on.Sprite(sprite, SKRect.Create(r.MidX - width / 2, r.MidY - height / 2, width, height));
        }

        protected override void OnWake() => Anchor = Anchor.Fill;
    }
}
