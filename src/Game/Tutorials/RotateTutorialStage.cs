using Game.Modes;
using Game.Tutorials.Stages;

namespace Game.Tutorials;

/// <summary>The rotate tutorial. It has no steps yet, so it finishes as soon as it starts.</summary>
[Unbuilt]
public sealed class RotateTutorialStage : TutorialStage
{
    public Action? OnStageStart { get; set; }
    public Action? OnStageFinish { get; set; }

    protected override void OnInit(TutorialManager manager) { }

    protected override TutorialConnector NextConnector()
    {
        OnStageStart?.Invoke();
        return new(TutorialConnector.END);
    }

    protected override void OnStateFinish() => OnStageFinish?.Invoke();

    /// <summary>Finds the tray piece that fits the board after the fewest rotations, and its id once rotated.</summary>
    public static bool FindTargetSlot(out int slotIndex, out int targetBlockId)
    {
        slotIndex = 0;
        targetBlockId = 0;
        if (GameMode.Instance.GetCurrentGameController() is not { } game)
            return false;
        var solver = game.GetBlockStateHandler();
        var fewest = int.MaxValue;
        foreach (var slot in game.GetBlockSlotDataManager().Slots)
        {
            var chain = solver.GetRotateChain(slot.BlockId) ?? [];
            for (var turns = 1; turns < Math.Min(chain.Count, fewest); turns++)
                if (solver.GetPossible(chain[turns]).Count > 0)
                {
                    slotIndex = slot.SlotIndex;
                    targetBlockId = chain[turns];
                    fewest = turns;
                }
        }
        return targetBlockId != 0;
    }
}
