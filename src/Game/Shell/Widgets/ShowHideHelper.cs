/*
 * Switches its node's Active flag, with a fade or scale tween around it for the gradual types.
 * isShowing is set by Show and cleared only by Vanish or OnDisable, so it stays true through a
 * gradual hide, and Show is ignored until that hide ends.
 */
namespace Game.Shell.Widgets;

public enum VarietyType
{
    Immediately,
    GraduallyByAlpha,
    GraduallyBySize,
}

/// <summary>Shows and hides its node: at once, fading or growing.</summary>
public sealed class ShowHideHelper : Component
{
    const float FadeSeconds = .5f;
    const float GrowSeconds = .2f;

    Tween? hiding;
    bool isShowing;

    /// <summary>Does nothing while the node is shown, even if it is being hidden.</summary>
    public void Show(VarietyType type)
    {
        if (isShowing)
            return;
        Appear();
        isShowing = true;
        if (type == VarietyType.GraduallyByAlpha)
            Node.FadeTo(1, FadeSeconds, from: 0);
        if (type == VarietyType.GraduallyBySize)
            Node.ScaleTo(1, GrowSeconds, from: 0);
    }

    public void Hide(VarietyType type)
    {
        if (type == VarietyType.Immediately)
            Vanish();
        else
        {
            // Puts the node back to active, opaque and full size, so a gradual hide starts from
            // the full look even if an earlier one was halfway.
            Appear();
            hiding = (
                type == VarietyType.GraduallyByAlpha ? Node.FadeTo(0, FadeSeconds) : Node.ScaleTo(0, GrowSeconds)
            ).Then(Vanish);
        }
    }

    public void ShowAndAutoHide(VarietyType showType, VarietyType hideType, float during)
    {
        // Show's own check would not keep the timer below from starting, so a second call would
        // queue another hide.
        if (isShowing)
            return;
        Show(showType);
        Run(HideAfter(during, hideType));
    }

    IEnumerator<Wait> HideAfter(float seconds, VarietyType type)
    {
        yield return Wait.Seconds(seconds);
        Hide(type);
    }

    void Appear()
    {
        hiding?.Kill();
        Node.Active = true;
        Node.Alpha = 1;
        Node.Scale = Vector2.One;
    }

    void Vanish() => Node.Active = isShowing = false;

    protected override void OnDisable()
    {
        // Without this, a node disabled from outside would still count as shown and the next Show
        // would do nothing.
        isShowing = false;
        hiding?.Kill();
    }
}
