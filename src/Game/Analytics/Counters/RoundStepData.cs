using System.Text.Json.Serialization;
using static Game.Analytics.Counters.RoundStepInfoType;

namespace Game.Analytics.Counters;

public enum RoundStepInfoType
{
    PlaceNum,
    CrushRow,
    FillRate,
    PreBlockId,
    PostBlockId,
    GrayBlock,
    LineCount,
    Complex,
}

/// <summary>The recorded values of one piece of the round.</summary>
public sealed class RoundStepInfoData
{
    [JsonPropertyName("_infoDict")]
    public Dictionary<RoundStepInfoType, float> Values = [];

    /// <summary>A missing value is 0 for step numbers and piece ids, and -1 for measurements.</summary>
    public float this[RoundStepInfoType type] =>
        Values.GetValueOrDefault(type, type is PlaceNum or PreBlockId or PostBlockId ? 0 : -1);
}

/// <summary>The record of the current round. It survives a restart.</summary>
public sealed class RoundStepData
{
    public List<RoundStepInfoData> SlotStepInfos = [new(), new(), new()];
    public RoundStepInfoData HolderStepInfo = new();

    /// <summary>The number of the next move.</summary>
    public int CurStep = 1;

    /// <summary>
    /// The slot whose piece went to the holder in this round and is still there; -1 when there is none.
    /// </summary>
    public int HolderPreIndex = -1;
    public List<int> GrayBlockCount = [];
}
