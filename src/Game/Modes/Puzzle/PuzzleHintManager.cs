/*
 * Supplies the singleton that PuzzleManager creates in OnWake; its Tick does nothing.
 */
namespace Game.Modes.Puzzle;

[Unbuilt]
public sealed class PuzzleHintManager : Manager<PuzzleHintManager>
{
    public void Tick() { }
}
