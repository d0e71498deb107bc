/*
 * Opens a round, dealing only when every offered slot is empty, and goes to Idle unless the level
 * is already decided. A piece in the holder does not prevent a deal.
 */
using Game.BrickBoard.Control.Slots;

namespace Game.BrickBoard.Control.States;

/// <summary>Deals a new set, unless a resumed level still has pieces.</summary>
public sealed class StateRoundStart : GameState
{
    public override void Enter()
    {
        if (Slots.IsSlotsEmpty())
        {
            Deal();
            RecordSlots();
            // The deal sets only the offered slots, so this also brings the holder's flags up to
            // date.
            Slots.UpdateAll(SlotHandler.UpdateMethod.FreshState);
            if (Record.Round > 1)
                Host.Player.SendRoundEvent();
        }
        Record.OnRoundStart();
        if (!TryEndLevel())
            ChangeState(EGameState.Idle);
    }

    void Deal()
    {
        var data = Record.GameData;
        Host.UpdateState(updateAll: true);
        var set = Host.BlockGenerator.Gen(
            new()
            {
                Round = Record.Round,
                Score = data.Score,
                FillCount = data.FillCount,
                EmptyCount = data.BlankCount,
                PreBestScore = data.PreBestScore,
            }
        );
        // Stays null for other level types, and UpdateSlots then deals plain pieces.
        int[]? elements = null;
        if (Host.LevelType == EActivityLevelType.DynamicCollect)
            Host.BlockGenerator.GenElement(set.Result, Record.GetProcess(), data, out elements);
        Slots.UpdateSlots(set.Result, elements);
        Record.SetGenType(set.Type);
    }
}
