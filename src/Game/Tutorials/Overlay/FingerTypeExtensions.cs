namespace Game.Tutorials.Overlay;

static class FingerTypeExtensions
{
    static readonly Vector2 approach = new(0, -70);

    /// <summary>Below this, the banner would hide a hand that points up.</summary>
    static float LowestUprightTip => Page.At(0, 1640).Y;

    /// <summary>Shows a finger that taps a node, or one that slides to a point of it.</summary>
    public static void ShowOn(this FingerType type, Node target, Vector2 offset, float speed)
    {
        var ui = TutorialUI.Instance;
        var finger =
            type == FingerType.Click
                ? ui.ShowClickFinger(target, offset, showLight: false, sortOrder: 0)
                : ui.ShowFinger(
                    target,
                    offset + approach,
                    offset,
                    speed,
                    showLight: false,
                    sortOrder: 0,
                    smallSize: false
                );
        if (target.WorldCenter.Y < LowestUprightTip)
            finger.Rotation = 90;
    }
}
