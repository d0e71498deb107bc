/*
 * Shows no guide: StartAgreeGuide runs its callback synchronously, before returning.
 */
namespace Game.Platform;

[Unbuilt]
public sealed class AdTrackerManager : Manager<AdTrackerManager>
{
    public void Init() { }

    public void StartAgreeGuide(Action complete) => complete();
}
