namespace Game.Tutorials.Overlay;

static class FingerTypeExtensions
{
    static readonly Vector2 approach = new(0, -70);

    /// <summary>Shows a finger that taps a node, or one that slides up to a point of it.</summary>
    public static void ShowOn(this FingerType type, Node target, Vector2 offset, float speed)
    {
        if (type == FingerType.Click)
            TutorialUI.Instance.ShowClickFinger(target, offset, showLight: false, sortOrder: 0);
        else
            TutorialUI.Instance.ShowFinger(
                target,
                offset + approach,
                offset,
                speed,
                showLight: false,
                sortOrder: 0,
                smallSize: false
            );
    }
}
