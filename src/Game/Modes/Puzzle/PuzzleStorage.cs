using System.Text.Json.Serialization;

namespace Game.Modes.Puzzle;

/// <summary>The content of the puzzle file. The order of the fields is the order in the file.</summary>
public sealed class PuzzleStorage : ICheckedRecord
{
    public const string FileName = "puzzle.bat";

    /// <summary>The id of the puzzle last started; -1 once the mode has been left.</summary>
    public int last_puzzle;
    public List<PuzzleData> puzzle_list = [];
    public int process_count;

    /// <summary>The last puzzle day of the current period.</summary>
    public int process_day;
    public int today_play_count;
    public int today_win_count;

    /// <summary>The current period is the one in which the mode was unlocked.</summary>
    public bool is_first_unlock_puzzle;

    /// <summary>The id of every level ever added, ascending.</summary>
    public List<int> unlocked_puzzle = [];
    public bool is_guided;

    /// <summary>False while a daily puzzle waits to be announced.</summary>
    public bool is_daily_first_guided = true;

    /// <summary>The Unix second until which the puzzle button does not draw attention to itself.</summary>
    public long guide_button_cd;

    /// <summary>A puzzle has been listed at some time, so the mode's buttons stay.</summary>
    public bool is_actived;

    /// <summary>The points of this period that count towards further puzzles.</summary>
    public int score;

    /// <summary>Expired puzzles that were won, with their free chest still closed.</summary>
    public List<PuzzleData> unpaid_puzzles = [];

    [JsonIgnore]
    public bool isDirty;

    /// <summary>Drops the puzzles whose level no longer exists.</summary>
    public static PuzzleStorage Load()
    {
        var storage = Json.Load<PuzzleStorage>(FileName) ?? new();
        storage.puzzle_list.RemoveAll(static puzzle => !puzzle.OnCreate());
        storage.unpaid_puzzles.RemoveAll(static puzzle => !puzzle.OnCreate() || !puzzle.HasFreeBoxToOpen());
        return storage;
    }

    public void Save()
    {
        if (!isDirty)
            return;
        isDirty = false;
        Json.Save(FileName, this, written => isDirty |= !written);
    }

    public bool IsValid() =>
        process_day is >= 0 and < 2_900_000 && score >= 0 && today_play_count >= 0 && today_win_count >= 0;
}
