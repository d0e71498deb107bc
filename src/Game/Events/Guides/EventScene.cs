namespace Game.Events.Guides;

/// <summary>A small scene under a sky, which a pack's template fills with its own pictures.</summary>
public sealed class EventScene : Box
{
    const float Corner = 40;

    static readonly Gradient day = Gradient.Vertical(new(0xff6a5ca8), new(0xffc982b0), new(0xfffbb99a));
    static readonly Gradient night = Gradient.Vertical(new(0xff282447), new(0xff4a4386), new(0xff7564a6));

    // From back to front
    public readonly Prop Back = new();
    public readonly Prop Left = new();
    public readonly Prop Right = new();
    public readonly Prop Main = new();
    public readonly Prop Front = new();

    public EventScene()
        : base(SKColors.White, Corner)
    {
        Size = new(744, 440);
        Gradient = day;
        this.With(new Mask(Corner), Back, Left, Right, Main, Front);
    }

    public bool Night
    {
        set => Gradient = value ? night : day;
    }

    public sealed class Prop() : Image(null)
    {
        /// <summary>Sizes the picture, so a template gives it after the sprite.</summary>
        public float Zoom
        {
            set => Size = NaturalSize * value;
        }

        /// <summary>How far the picture floats up and down.</summary>
        public float Bob { get; set; }

        protected override void OnStart()
        {
            if (Bob > 0)
                this.MoveYTo(Position.Y + Bob, 2, Ease.InOutSine, from: Position.Y).Loop(-1, yoyo: true);
        }
    }
}
