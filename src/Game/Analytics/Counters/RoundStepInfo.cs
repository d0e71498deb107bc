/*
 * Keeps one record per slot and one for the holder in the per-run Memory, which loads the saved
 * round on first use. OnRoundStart notes the offered pieces, and the two drag-end methods pass
 * each move through RecordMove, which numbers it from CurStep. SetChanged then marks the record as
 * unsaved and the report as out of date. SaveData writes it to the preferences, and GetAnalyzeData
 * turns it into text and replaces it with an empty record, so OnRoundEnd has to run before that
 * call.
 */
using System.Globalization;
using Game.Board.Pieces;
using Game.Modes;
using static Game.Analytics.Counters.RoundStepInfoType;

namespace Game.Analytics.Counters;

/// <summary>Records when each piece of a classic round was placed, what it cleared and the board before it.</summary>
public static class RoundStepInfo
{
    sealed class Memory
    {
        public RoundStepData Round = ReadSavedRound();
        public Dictionary<RoundStepInfoType, string> Report = [];
        public bool Unsaved;
        public bool ReportIsStale = true;
    }

    /// <summary>
    /// These follow the fixed order slot 0, 1, 2, holder. The values in the next array follow the
    /// order of the moves and leave out pieces without a step number.
    /// </summary>
    static readonly RoundStepInfoType[] listedBySlot = [PlaceNum, CrushRow, PreBlockId, PostBlockId];
    static readonly RoundStepInfoType[] listedByMove = [FillRate, LineCount, RoundStepInfoType.Complex, GrayBlock];
    static readonly PerRun<Memory> run = new(static () => new());

    static RoundStepData Round => run.Value.Round;

    /// <summary>
    /// Reading the value is enough to create Memory, which loads the saved round.
    /// </summary>
    public static void LoadRound() => _ = run.Value;

    static RoundStepData ReadSavedRound()
    {
        var saved = Json.LoadFromPrefs<RoundStepData>(PlayerPrefsKeys.RoundStepInfoKey);
        // Slots are indexed 0 to 2 without a check, so a record with another slot count is
        // replaced by a new one, as is a missing one.
        return saved is { SlotStepInfos.Count: 3 } ? saved : new();
    }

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
        // An empty slot stores no ids, and they then read as 0.
        if (!slot.IsEmpty)
            info.Values[PreBlockId] = info.Values[PostBlockId] = slot.OriginBlockId;
    }

    public static void OnSlotDragEnd(int index, int postBlockId, int crushRow, in BoardMetrics board, bool isToHolder)
    {
        var info = Round.SlotStepInfos[index];
        if (isToHolder)
        {
            Round.HolderPreIndex = index;
            // The holder now ends the round with the id that the slot was offered, and the slot
            // itself ends with 0.
            Round.HolderStepInfo.Values[PostBlockId] = info[PreBlockId];
            postBlockId = 0;
        }
        RecordMove(info, postBlockId, crushRow, board);
    }

    /// <summary>A piece that entered the holder in this round is recorded under the slot it came from.</summary>
    public static void OnHolderDragEnd(int postBlockId, int crushRow, in BoardMetrics board)
    {
        var from = Round.HolderPreIndex;
        // The piece has left the holder, and its move goes to its slot. That overwrites the
        // earlier move into the holder: a piece held as move 1 and placed as move 3 leaves 3 as
        // the slot's step number.
        if (from >= 0)
            Round.HolderStepInfo.Values[PostBlockId] = 0;
        RecordMove(from < 0 ? Round.HolderStepInfo : Round.SlotStepInfos[from], postBlockId, crushRow, board);
        Round.HolderPreIndex = -1;
    }

    static void RecordMove(RoundStepInfoData info, int postBlockId, int crushRow, in BoardMetrics board)
    {
        var values = info.Values;
        values[CrushRow] = crushRow;
        values[FillRate] = board.FillRate;
        // The move takes the current number and the next one moves up. Numbers start at 1, so 0
        // can mean that the piece was not moved.
        values[PlaceNum] = Round.CurStep++;
        values[PostBlockId] = postBlockId;
        values[GrayBlock] = board.GreySlots;
        values[LineCount] = board.Lines;
        values[RoundStepInfoType.Complex] = board.Complexity;
        SetChanged();
    }

    /// <summary>Skips a step number.</summary>
    public static void OnStepEnd() => Round.CurStep++;

    /// <summary>Writes down the values that were not recorded, as <see cref="RoundStepInfoData"/> reads them.</summary>
    public static void OnRoundEnd()
    {
        foreach (var piece in Round.SlotStepInfos.Append(Round.HolderStepInfo))
        foreach (var type in Enum.GetValues<RoundStepInfoType>())
            piece.Values[type] = piece[type];
    }

    static void SetChanged() => run.Value.Unsaved = run.Value.ReportIsStale = true;

    /// <summary>
    /// Returns the finished round as four comma-separated numbers per value and starts a new record. The holder comes
    /// last in the values that are listed by slot.
    /// </summary>
    public static Dictionary<RoundStepInfoType, string> GetAnalyzeData()
    {
        var memory = run.Value;
        // Without a change since the last report, the same dictionary is returned, because the
        // round it came from is already gone. A later report overwrites that dictionary in place.
        if (!memory.ReportIsStale)
            return memory.Report;
        RoundStepInfoData[] pieces = [.. Round.SlotStepInfos, Round.HolderStepInfo];
        RoundStepInfoData[] placed =
        [
            .. pieces.Where(static piece => piece[PlaceNum] > 0).OrderBy(static piece => piece[PlaceNum]),
        ];
        foreach (var type in listedBySlot)
            memory.Report[type] = FormatValues(pieces, type);
        foreach (var type in listedByMove)
            memory.Report[type] = FormatValues(placed, type);
        memory.Round = new();
        memory.ReportIsStale = false;
        return memory.Report;
    }

    /// <summary>
    /// Pads with -1 up to four numbers: two moves that cleared 3 and 0 lines give "3,0,-1,-1". The
    /// invariant culture keeps a decimal comma from being mistaken for the separator.
    /// </summary>
    static string FormatValues(RoundStepInfoData[] pieces, RoundStepInfoType type) =>
        string.Join(
            ',',
            Enumerable
                .Range(0, 4)
                .Select(i => (i < pieces.Length ? pieces[i][type] : -1).ToString(CultureInfo.InvariantCulture))
        );
}
