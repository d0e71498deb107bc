/*
 * Provides a manager whose single method has an empty body.
 */
namespace Game.Modes;

[Unbuilt]
public sealed class PuzzleHintManager : Manager<PuzzleHintManager>
{
    public void Tick() { }
}
