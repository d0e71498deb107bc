namespace Game.Modes.Puzzle.Dialogs;

/// <summary>A dialog that can fold away into the button under which the player finds its offer again.</summary>
public abstract class FoldingDialog : Dialog
{
    readonly HotArea inputBlocker = new() { Anchor = Anchor.Fill, Active = false };
    readonly Vector2 restPosition;
    Tween? fold;

    protected FoldingDialog(string title, Sprite picture)
        : base(title, picture)
    {
        restPosition = Panel.Position;
        Add(inputBlocker);
    }

    public Node AniContent => Panel;
    public bool IsFolding => inputBlocker.Active;

    public void FoldInto(Node target, float degrees, Action folded)
    {
        inputBlocker.Active = true;
        fold = new Sequence(this)
            .Append(Panel.ScaleTo(1.08f, .4f, Ease.InBack))
            .Append(Panel.ScaleTo(1, .2f, Ease.InExpo))
            .Append(Panel.ScaleTo(0, .5f))
            .Join(Panel.MoveTo(target.WorldCenter, .4f, world: true))
            .Join(Panel.RotateTo(degrees, .4f))
            .Join(this.ColorTo(Theme.Scrim.Faded(0), .4f))
            .Then(folded);
    }

    /// <summary>Stops the fold and puts the panel back, for the next time the dialog is shown.</summary>
    public void Unfold()
    {
        fold?.Kill();
        inputBlocker.Active = false;
        Color = Theme.Scrim;
        Panel.Position = restPosition;
        Panel.Rotation = 0;
    }
}
