using System.Text.Json.Serialization;
using Game.Props.Markers;
using Game.Props.Rotate;
using static Game.Modes.Puzzle.PuzzleDefine;

namespace Game.Modes.Puzzle;

/// <summary>
/// A puzzle on the player's list. Its board is not saved: every run, also a resumed one, begins on the level's board.
/// The order of the fields is the order in the file.
/// </summary>
public sealed class PuzzleData : ICheckedRecord
{
    /// <summary>Identifies the puzzle in the list; <see cref="cfg_id"/> identifies its level.</summary>
    public int id;
    public int cfg_id;
    public int create_day;

    /// <summary>The last puzzle day on which it is listed; 0 stands for <see cref="create_day"/>.</summary>
    public int expired_day;

    /// <summary>1 for the first puzzle added on its day, 2 for the second, and so on.</summary>
    public int create_index;
    public int cost_key;
    public bool isUnlocked = true;

    /// <summary>The ids of the boxes from which the chests are made.</summary>
    public List<int>? chests;
    public int display_min_rotate;
    public int display_max_rotate;
    public int running_state;
    public bool hint_enabled;

    /// <summary>The hint's video was watched, and hints are free from then on.</summary>
    public bool has_rv_reward;
    public int play_count;
    public int win_count;

    /// <summary>The number of plays that the first win took.</summary>
    public int win_cost;
    public List<PuzzleChestData> chest_list = [];

    /// <summary>Every opening lowers it, so videos take it below zero.</summary>
    public int chest_free_count;

    [JsonIgnore]
    public int puzzle_type;

    [JsonIgnore]
    public int difficulty;

    [JsonIgnore]
    public string cfg_file_name = "";

    [JsonIgnore]
    public int end_type;

    [JsonIgnore]
    public int drop_count;

    /// <summary>The seconds of this run.</summary>
    [JsonIgnore]
    public int time_cost;

    [JsonIgnore]
    public int current_block_count;

    /// <summary>The level's filled cells and those of every piece placed since.</summary>
    [JsonIgnore]
    public int clear_total;

    [JsonIgnore]
    public int collect_total;

    internal readonly List<int> grid = [];
    internal readonly List<int> slots = [];
    internal readonly List<PuzzleConfig.Pos> collected = [];
    internal readonly List<PuzzleConfig.Pos> to_collects = [];

    [JsonIgnore]
    public bool IsRunning => running_state == PUZZLE_STATE_RUNNING;

    [JsonIgnore]
    public EPuzzleType Type => (EPuzzleType)puzzle_type;

    [JsonIgnore]
    public PuzzleConfig.BoardData Board => PuzzleConfig.Get(cfg_id)!.board_data!;

    public bool IsValid() => id >= 0 && cost_key >= 0 && play_count >= 0 && win_count >= 0;

    /// <summary>Completes the record from its level. Returns false when there is no such level.</summary>
    public bool OnCreate()
    {
        if (PuzzleConfig.Get(cfg_id) is not { } level)
        {
            D.Error("Find Error Config Id:" + cfg_id);
            return false;
        }
        puzzle_type = level.type;
        difficulty = level.difficulty;
        cfg_file_name = level.board_file;
        clear_total = Board.board.Length;
        collect_total = Board.targets.Length;
        if (chest_list.Count == 0)
            chest_free_count = 0;
        return true;
    }

    /// <summary>Returns false when it resumes a run that the last session left, which is not counted again.</summary>
    public bool Start()
    {
        var isNewRun = !IsRunning;
        if (isNewRun)
            Restart(soft: false);
        else
            LoadGridFromCfg();
        return isNewRun;
    }

    /// <param name="soft">The run does not count as a play.</param>
    public void Restart(bool soft)
    {
        running_state = PUZZLE_STATE_RUNNING;
        if (!soft)
            play_count++;
        drop_count = 0;
        time_cost = 0;
        ClearChest();
        LoadGridFromCfg();
    }

    /// <summary>Returns whether a run was in progress. Chests that are still closed are lost.</summary>
    public bool Exit(int exitType)
    {
        var wasRunning = IsRunning;
        running_state = PUZZLE_STATE_IDLE;
        if (wasRunning)
            end_type = exitType;
        ClearChest();
        ClearGrid();
        return wasRunning;
    }

    public void Success()
    {
        EndRun();
        win_count++;
        if (win_cost == 0)
            win_cost = play_count;
        if (win_count > 1)
            ClearChest();
        else if (!HasFreeBoxToOpen())
            CreateChests();
        EventBus.Call(EventDef.OnPuzzleSuccess);
    }

    public void Fail() => EndRun();

    void EndRun()
    {
        running_state = PUZZLE_STATE_IDLE;
        end_type = PUZZLE_END_NORMAL;
    }

    public void LoadGridFromCfg()
    {
        ClearGrid();
        LoadGrid(Board.board);
        slots.AddRange(Board.shapes);
        to_collects.AddRange(Board.targets);
        collect_total = to_collects.Count;
    }

    /// <param name="board">A digit for each cell, row by row: the clears that it needs.</param>
    public void LoadGrid(string board)
    {
        grid.Clear();
        grid.AddRange(board.Select(static digit => digit - '0'));
        current_block_count = clear_total = grid.Count(static clears => clears > 0);
    }

    public void ClearGrid()
    {
        grid.Clear();
        slots.Clear();
        collected.Clear();
        to_collects.Clear();
    }

    /// <summary>Replaces the markers with a flower on every target that is still to be collected.</summary>
    public void ReadCollectInfo(Dictionary<IntVector2, int> markers)
    {
        markers.Clear();
        foreach (var target in to_collects)
            markers[new(target.x, target.y)] = BlockItemRewardManager.Flower;
    }

    public void CollectItem(int x, int y)
    {
        collected.AddRange(to_collects.FindAll(IsOnCell));
        to_collects.RemoveAll(IsOnCell);

        bool IsOnCell(PuzzleConfig.Pos target) => target.x == x && target.y == y;
    }

    public int GetCollectedCount() => collected.Count;

    public bool HasCollectComplete() => collected.Count >= collect_total;

    public int GetProgressMax() =>
        Type switch
        {
            EPuzzleType.Collect => collect_total,
            EPuzzleType.Clean => clear_total,
            _ => LogUnexpectedType(nameof(GetProgressMax)),
        };

    public int GetProgressCurrent() =>
        Type switch
        {
            EPuzzleType.Collect => collected.Count,
            EPuzzleType.Clean => Math.Clamp(clear_total - current_block_count, 0, clear_total),
            _ => LogUnexpectedType(nameof(GetProgressCurrent)),
        };

    int LogUnexpectedType(string query)
    {
        D.Error($"PuzzleData.{query}: Unexpected type - {puzzle_type}");
        return 0;
    }

    public PuzzleDifficultConfig? GetPuzzleDifficultConfig() => PuzzleDraw.FindDifficulty(puzzle_type, difficulty);

    public bool HasFreeBoxToOpen() => chest_free_count > 0 && chest_list.Exists(static chest => !chest.IsOpened);

    public void CreateChests()
    {
        var table = Config<BoxItemConfig>.Instance;
        chests ??= GetPuzzleDifficultConfig()?.item_1.ToList();
        var boxes = chests?.Select(table.GetData).OfType<BoxItemConfig>() ?? table.GetDataList().Take(CHEST_MAX_COUNT);
        chest_list = [.. boxes.Select(PuzzleChestData.Roll)];
        chest_free_count = CHEST_FREE_COUNT;
    }

    public void ReSortChests() => chest_list.Shuffle();

    public void ClearChest()
    {
        chest_list.Clear();
        chest_free_count = 0;
    }

    /// <summary>Pays a chest's rotate items and saves. The caller decides which chests may be opened.</summary>
    public void OpenChest(int index, bool fromAd)
    {
        if (index < 0 || index >= chest_list.Count)
        {
            D.Error("Puzzle.OpenChest failed. Cannot found chest index at " + index);
            return;
        }
        if (!fromAd && chest_free_count <= 0)
        {
            D.Error("Puzzle.OpenChest failed. No enough free open count.");
            return;
        }
        RotateManager.Instance.AddFromPuzzle(chest_list[index].Count, fromAd);
        chest_list[index].IsOpened = true;
        chest_free_count--;
        PuzzleManager.Instance.SaveNow();
    }
}
