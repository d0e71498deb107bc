/*
 * Receives the load, save, round and drag-end notifications of a game; the bodies are empty, so a
 * call here records and saves nothing.
 */
using Game.Modes;
using Game.Board;

namespace Game.Analytics;

[Unbuilt]
public static class RoundStepInfo
{
    public static void LoadRound() { }
    public static void SaveData() { }
    public static void OnRoundEnd() { }
    public static void OnRoundStart(BlockSlot[] slots, BlockSlot holder) { }
    public static void OnSlotDragEnd(int index, int postBlockId, int crushRow, in BoardFigures board, bool isToHolder) { }
    public static void OnHolderDragEnd(int postBlockId, int crushRow, in BoardFigures board) { }
}
