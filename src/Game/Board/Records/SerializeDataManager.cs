namespace Game.Board.Records;

[Unbuilt]
public sealed class SerializeDataManager : Manager<SerializeDataManager>
{
    /// <summary>This frame has worked enough: nothing is saved in it.</summary>
    public void RecordHighCostFrame() { }
}
