namespace Game.Props.Rotate;

/// <summary>A small mark that tells whether a piece can be rotated. It rises into view whenever it is shown.</summary>
public sealed class RotateTipItem : Node
{
    const float AppearSeconds = .24f;

    readonly Node content = new() { Anchor = Anchor.Fill };
    readonly Image valid = new(Sprites.MarkRotate) { Anchor = Anchor.Fill, BlocksPointer = false };
    readonly Image invalid = new(Sprites.SealCross)
    {
        Anchor = Anchor.Fill,
        BlocksPointer = false,
        Active = false,
    };
    Sequence? appearance;

    public RotateTipItem()
    {
        Size = new(64);
        Add(content.With(valid, invalid));
    }

    protected override void OnEnable() =>
        appearance = new Sequence(this)
            .Append(content.FadeTo(1, AppearSeconds, from: 0))
            .Join(content.MoveYTo(0, AppearSeconds, Ease.OutBack, from: -24));

    /// <summary>Does nothing while the tip is hidden.</summary>
    public void SetTipState(bool active)
    {
        if (!Active)
            return;
        valid.Active = active;
        invalid.Active = !active;
    }

    public void SetVisible(bool visible) => Active = visible;

    public void ResetState() => appearance?.Finish();
}
