namespace Game.Board.Pieces;

/// <summary>Which of the offered pieces fit somewhere.</summary>
public sealed class SlotState : IPoolObject
{
    /// <summary>One entry per slot; false for an empty slot.</summary>
    public readonly List<bool> SlotsState = [];
    public bool HolderState;

    public void OnSpawn() { }

    public void OnRecycle()
    {
        SlotsState.Clear();
        HolderState = false;
    }
}
