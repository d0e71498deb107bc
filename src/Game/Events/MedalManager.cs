/*
 * Answers with constants: no new medal, zero collected, nothing stored.
 */
namespace Game.Events;

[Unbuilt]
public sealed class MedalManager : Manager<MedalManager>
{
    public void Init() { }

    public bool HasNewMedal() => false;

    public int CollectedMedals => 0;
}
