namespace Game.Events.Packs;

/// <summary>A pack's pictures of what levels ask to collect, each the name of one of the app's sprites.</summary>
public sealed class ActivityCollectSprites
{
    public List<CollectSprites> Data = [];
    public string defaultTotem = "";

    public sealed record CollectSprites(int id, string totem);

    public Sprite GetCollectTotem(int type) =>
        Sprites.All.Find(Data.FindLast(entry => entry?.id == type)?.totem ?? defaultTotem) ?? Sprites.Collect[1];
}

public static class ActivitySprites
{
    sealed class RunState
    {
        public ActivityCollectSprites? Icon;
    }

    static readonly PerRun<RunState> state = new(() => new());

    /// <summary>The running event's table while a level is open, else null.</summary>
    public static ActivityCollectSprites? Icon
    {
        get => state.Value.Icon;
        set => state.Value.Icon = value;
    }

    /// <summary>The running event's picture of a collectable.</summary>
    public static Sprite TotemOf(int type) => (Icon ?? new()).GetCollectTotem(type);
}
