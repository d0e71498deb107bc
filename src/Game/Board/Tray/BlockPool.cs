/*
 * A manager whose Init does nothing when called.
 */
namespace Game.Board.Tray;

[Unbuilt]
public sealed class BlockPool : Manager<BlockPool>
{
    public void Init() { }
}
