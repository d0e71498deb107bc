namespace Game.Events.LevelPages.Climb;

/// <summary>The scenery that a climb's template names.</summary>
public sealed class ClimbArt
{
    /// <summary>From the foot of the path to its top, spread evenly over the levels.</summary>
    public Sprite?[] Terraces = [];

    /// <summary>Take turns where a terrace starts.</summary>
    public Sprite?[] Trees = [];

    /// <summary>Take turns where a terrace ends.</summary>
    public Sprite?[] Ornaments = [];
    public Sprite? Waterfall;
    public Sprite? Foam;
    public Sprite? LilyPad;
    public Sprite? Summit;

    /// <summary>Not part of the backdrop, which a wide window repeats.</summary>
    public Sprite? Sun;
    public Sprite? Crane;
    public Sprite? Mist;
}

/// <summary>A pack's level nodes by reward type, each the name of one of the app's sprites.</summary>
public sealed class OrrivaneLevelSprites
{
    public List<LevelSprites> Data = [];
    public LevelSprites defaultSprites = new(0, "node-hint", "node-locked", "node-current", "node-won");

    public sealed record LevelSprites(int id, string hint, string locked, string achieve, string complete);

    public LevelSprites GetLevelSprite(int type) => Data.FindLast(entry => entry?.id == type) ?? defaultSprites;
}
