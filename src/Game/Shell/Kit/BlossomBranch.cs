namespace Game.Shell.Kit;

/// <summary>The swaying branch in a page's top right corner (top left in right-to-left languages).</summary>
public sealed class BlossomBranch : Image
{
    public BlossomBranch(float scale)
        : base(Sprites.Branch)
    {
        var rightToLeft = App.Current.Terms.RightToLeft;
        Anchor = rightToLeft ? Anchor.TopLeft : Anchor.TopRight;
        Pivot = Vector2.One;
        Position = new(rightToLeft ? -20 : 20, 6);
        Size = Sprites.Branch.Size * scale;
        Scale = new(rightToLeft ? -1 : 1, 1);
        BlocksPointer = false;
    }

    protected override void OnEnable() => this.RotateTo(2, 3, Ease.InOutSine, from: -1).Loop(-1, yoyo: true);
}
