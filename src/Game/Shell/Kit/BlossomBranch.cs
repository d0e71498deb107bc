namespace Game.Shell.Kit;

/// <summary>The blossoming branch that reaches into a page where reading ends. The wind has it.</summary>
public sealed class BlossomBranch : Image
{
    public BlossomBranch(float scale)
        : base(Sprites.Branch)
    {
        var leftwards = App.Current.Terms.RightToLeft;
        Anchor = leftwards ? Anchor.TopLeft : Anchor.TopRight;
        Pivot = Vector2.One;
        Position = new(leftwards ? -20 : 20, 6);
        Size = Sprites.Branch.Size * scale;
        Scale = new(leftwards ? -1 : 1, 1);
        BlocksPointer = false;
    }

    protected override void OnEnable() => this.RotateTo(2, 3, Ease.InOutSine, from: -1).Loop(-1, yoyo: true);
}
