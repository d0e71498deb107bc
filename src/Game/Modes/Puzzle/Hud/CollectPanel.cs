namespace Game.Modes.Puzzle.Hud;

/// <summary>The slab above a puzzle's board: a picture of its goal, and how much of it is reached.</summary>
public sealed class CollectPanel : Surface
{
    readonly Text title = new("", 56) { Color = Theme.Ink, Position = new(Direction * 60, 18) };
    readonly ProgressBar bar = new(onPanel: true) { Position = new(Direction * 60, -32), Size = new(296, 32) };

    public CollectPanel()
        : base(Panel.Style(48))
    {
        Size = new(500, 140);
        BlocksPointer = false;
        this.With(Picture, title, bar);
    }

    public Image Picture { get; } =
        new(Sprites.GoalClear)
        {
            Position = new(Direction * -166, 2),
            Size = new(112),
            BlocksPointer = false,
        };

    public string Title => title.Value;

    /// <summary>1 in left-to-right languages, else -1.</summary>
    static int Direction => App.Current.Terms.RightToLeft ? -1 : 1;

    public void SetPuzzleTitle(bool active, bool isCollect, string textStr)
    {
        title.Active = Picture.Active = bar.Active = active;
        if (!active)
            return;
        Picture.Sprite = isCollect ? Sprites.GoalCollect : Sprites.GoalClear;
        title.Value = textStr;
    }

    /// <param name="share">From 0 to 1.</param>
    public void FillBarTo(float share)
    {
        App.Tweens.Kill(bar);
        bar.TweenFloat(bar.Value, share, .3f, value => bar.Value = value);
    }
}
