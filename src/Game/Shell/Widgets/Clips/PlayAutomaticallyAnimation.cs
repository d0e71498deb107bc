namespace Game.Shell.Widgets.Clips;

/// <summary>Activates its node for some seconds; the node plays its own animation when it appears.</summary>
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
