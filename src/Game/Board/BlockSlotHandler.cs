/*
 * Declares an empty class marked Unbuilt, with no state or behaviour.
 */
namespace Game.Board;

[Unbuilt]
public class BlockSlotHandler;
