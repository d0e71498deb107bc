namespace Game.Shell.Widgets.Clips;

/// <summary>Shows its node for some seconds; what the node plays when it appears is the animation.</summary>
public sealed class PlayAutomaticallyAnimation : Component
{
    public void Play(float during)
    {
        StopRoutines();
        Node.Active = true;
        Run(HideAfter(during));
    }

    IEnumerator<Wait> HideAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Node.Active = false;
    }
}
