namespace Game.Shell.Kit.Decor;

/// <summary>The swaying branch in a page's top right corner (top left in right-to-left languages).</summary>
public sealed class BlossomBranch : Image
{
    /// <summary>The tip moves less than half a pixel in a step, and between steps nothing has to be drawn.</summary>
    const float StepDegrees = .1f;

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

    protected override void OnEnable()
    {
        App.Tweens.Kill(this);
        this.TweenFloat(-1, 2, 3, Sway, Ease.InOutSine).Loop(-1, yoyo: true);
    }

    void Sway(float degrees) => Rotation = MathF.Round(degrees / StepDegrees) * StepDegrees;
}
