using Game.BrickBoard.Rules;

namespace Game.BrickBoard.Saves;

/// <summary>An event level in progress, as it is saved.</summary>
public sealed class ActivityGameData
{
    public const int SlotCount = 3;

    /// <summary>A new GUID for every attempt.</summary>
    public string Id = "";
    public bool InGame;
    public bool Success;

    /// <summary>Since the level was last won.</summary>
    public int FailTimes;

    /// <summary>Seconds since the attempt was started or resumed.</summary>
    public float UsingTime;
    public int Score;
    public int BestScore;

    /// <summary>The best score before it was last raised.</summary>
    public int PreBestScore;
    public int CatchScore;
    public int FillCount;
    public int BlankCount;
    public RoundData RoundData = new();
    public BoardInfo Board = new();
    public SlotData[] Slots = EmptySlots();
    public SlotData Holder = new();
    public List<Collection> Collections = [];

    /// <summary>Repairs a loaded record. Members that the file lacks have kept their initial values.</summary>
    public void Check()
    {
        if (Slots.Length != SlotCount)
            Slots = EmptySlots();
    }

    static SlotData[] EmptySlots() => [new(), new(), new()];
}

/// <summary>A collection target of an event level, with the player's progress.</summary>
public sealed class Collection
{
    public int Id;
    public int Collected;

    /// <summary>0 on a clear level, whose targets are only shown.</summary>
    public int NeedCount;
    public bool IsClearType;
}
