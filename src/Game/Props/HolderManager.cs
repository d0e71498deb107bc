namespace Game.Props;

[Unbuilt]
public sealed class HolderManager : Manager<HolderManager>
{
    public bool IsHolderAvailable { get; set; } = true;
    public int GetKeyCount() => 0;
}
