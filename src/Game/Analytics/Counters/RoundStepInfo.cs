using System.Globalization;
using System.Text.Json.Serialization;
using Game.Board.Pieces;
using Game.Modes;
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

/// <summary>What became of one piece of the round.</summary>
public sealed class RoundStepInfoData
{
    [JsonPropertyName("_infoDict")]
    public Dictionary<RoundStepInfoType, float> Values = [];

    /// <summary>What is not known is 0 for numbers of steps and pieces, -1 for measures.</summary>
    public float this[RoundStepInfoType fact] =>
        Values.GetValueOrDefault(fact, fact is PlaceNum or PreBlockId or PostBlockId ? 0 : -1);
}

/// <summary>A round in progress. It is kept through a restart.</summary>
public sealed class RoundStepData
{
    public List<RoundStepInfoData> SlotStepInfos = [new(), new(), new()];
    public RoundStepInfoData HolderStepInfo = new();

    /// <summary>The number of the next move.</summary>
    public int CurStep = 1;

    /// <summary>The slot whose piece went to the holder in this round and is still there; -1 when there is none.</summary>
    public int HolderPreIndex = -1;
    public List<int> GrayBlockCount = [];
}

/// <summary>Writes down for each piece of a classic round when it was placed, what it cleared and how the board had looked before.</summary>
public static class RoundStepInfo
{
    sealed class Memory
    {
        public RoundStepData Round = Json.LoadFromPrefs<RoundStepData>(PlayerPrefsKeys.RoundStepInfoKey)
            is { SlotStepInfos.Count: 3 } saved
            ? saved
            : new();
        public Dictionary<RoundStepInfoType, string> Told = [];
        public bool Unsaved;
        public bool Untold = true;
    }

    static readonly PerRun<Memory> run = new(static () => new());

    static RoundStepData Round => run.Value.Round;

    public static void LoadRound() => _ = run.Value;

    public static void SaveData()
    {
        if (!run.Value.Unsaved)
            return;
        run.Value.Unsaved = false;
        Json.SaveToPrefs(PlayerPrefsKeys.RoundStepInfoKey, Round, JsonForm.DecimalPoint);
    }

    public static void OnRoundStart(BlockSlot[] slots, BlockSlot holder)
    {
        for (var i = 0; i < slots.Length; i++)
            RecordOffer(slots[i], Round.SlotStepInfos[i]);
        RecordOffer(holder, Round.HolderStepInfo);
        SetChanged();
    }

    static void RecordOffer(BlockSlot slot, RoundStepInfoData info)
    {
        if (!slot.IsEmpty)
            info.Values[PreBlockId] = info.Values[PostBlockId] = slot.OriginBlockId;
    }

    public static void OnSlotDragEnd(int index, int postBlockId, int crushRow, in BoardMetrics board, bool isToHolder)
    {
        var info = Round.SlotStepInfos[index];
        if (isToHolder)
        {
            Round.HolderPreIndex = index;
            Round.HolderStepInfo.Values[PostBlockId] = info[PreBlockId];
            postBlockId = 0;
        }
        RecordMove(info, postBlockId, crushRow, board);
    }

    /// <summary>A piece that was parked in the same round counts for the slot that it came from.</summary>
    public static void OnHolderDragEnd(int postBlockId, int crushRow, in BoardMetrics board)
    {
        var from = Round.HolderPreIndex;
        if (from >= 0)
            Round.HolderStepInfo.Values[PostBlockId] = 0;
        RecordMove(from < 0 ? Round.HolderStepInfo : Round.SlotStepInfos[from], postBlockId, crushRow, board);
        Round.HolderPreIndex = -1;
    }

    static void RecordMove(RoundStepInfoData info, int postBlockId, int crushRow, in BoardMetrics board)
    {
        var facts = info.Values;
        (facts[CrushRow], facts[FillRate], facts[PlaceNum], facts[PostBlockId]) = (
            crushRow,
            board.FillRate,
            Round.CurStep++,
            postBlockId
        );
        (facts[GrayBlock], facts[LineCount], facts[RoundStepInfoType.Complex]) = (
            board.GreySlots,
            board.Lines,
            board.Complexity
        );
        SetChanged();
    }

    static void SetChanged() => run.Value.Unsaved = run.Value.Untold = true;

    /// <summary>The round that has ended, in texts of four numbers each. The next one begins with an empty sheet.</summary>
    public static Dictionary<RoundStepInfoType, string> GetAnalyzeData()
    {
        var memory = run.Value;
        if (!memory.Untold)
            return memory.Told;
        RoundStepInfoData[] pieces = [.. Round.SlotStepInfos, Round.HolderStepInfo];
        RoundStepInfoData[] placed =
        [
            .. pieces.Where(static piece => piece[PlaceNum] > 0).OrderBy(static piece => piece[PlaceNum]),
        ];
        // By slot, the holder last; and by the order of the moves.
        foreach (var fact in (ReadOnlySpan<RoundStepInfoType>)[PlaceNum, CrushRow, PreBlockId, PostBlockId])
            memory.Told[fact] = FormatValues(pieces, fact);
        foreach (
            var fact in (ReadOnlySpan<RoundStepInfoType>)[FillRate, LineCount, RoundStepInfoType.Complex, GrayBlock]
        )
            memory.Told[fact] = FormatValues(placed, fact);
        memory.Round = new();
        memory.Untold = false;
        return memory.Told;
    }

    static string FormatValues(RoundStepInfoData[] pieces, RoundStepInfoType fact) =>
        string.Join(
            ',',
            Enumerable
                .Range(0, 4)
                .Select(i => (i < pieces.Length ? pieces[i][fact] : -1).ToString(CultureInfo.InvariantCulture))
        );
}
