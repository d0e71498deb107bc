using Game.Foundation.Rolls;

namespace Game.Foundation.Config.Tables;

/// <summary>All puzzles, and which of them are still available to the player.</summary>
public sealed class PuzzleConfig
{
    public const string PUZZLE_FOLDER = "GameConfig/Puzzles";

    static readonly PerRun<PuzzleConfig> instance = new(() => new());

    readonly Dictionary<int, PuzzleConfigData> all = [];
    readonly Dictionary<int, List<PuzzleConfigData>> byDifficulty = [];
    readonly Dictionary<int, List<PuzzleConfigData>> available = [];

    PuzzleConfig()
    {
        foreach (var puzzle in ConfigLoadManager.LoadConfigList<PuzzleConfigData>("GameConfig/puzzle"))
        {
            all.Add(puzzle.id, puzzle);
            Bucket(byDifficulty, puzzle.difficulty).Add(puzzle);
        }
    }

    static PuzzleConfig Puzzles => instance.Value;

    public static void Create() => _ = Puzzles;

    public static Dictionary<int, PuzzleConfigData> GetDataSet() => Puzzles.all;

    /// <summary>The puzzle with its board, or null.</summary>
    public static PuzzleConfigData? Get(int cfgId)
    {
        if (!Puzzles.all.TryGetValue(cfgId, out var puzzle))
            return null;
        puzzle.PrepareBoardData();
        return puzzle;
    }

    /// <summary>Makes available every puzzle for which the filter returns false.</summary>
    public static void FilterPuzzle(Func<int, bool> filter)
    {
        foreach (var puzzle in Puzzles.all.Values)
            if (!filter(puzzle.id))
                Bucket(Puzzles.available, puzzle.difficulty).Add(puzzle);
    }

    public static List<PuzzleConfigData>? GetPuzzleConfigByDifficult(int difficult, bool usingOut) =>
        (usingOut ? Puzzles.byDifficulty : Puzzles.available).GetValueOrDefault(difficult);

    /// <summary>The available puzzles of the other rows in this row's group.</summary>
    public static List<PuzzleConfigData>? GetPuzzleInSameDifficultGroup(PuzzleDifficultConfig? difficultConfig)
    {
        if (difficultConfig == null)
            return null;
        var result = new List<PuzzleConfigData>();
        foreach (var row in Config<PuzzleDifficultConfig>.Instance.GetDataList())
            if (row.group_id == difficultConfig.group_id && row.id != difficultConfig.id)
                result.AddRange(GetPuzzleConfigByDifficult(row.difficulty, false) ?? []);
        return result;
    }

    /// <summary>
    /// Fills the result with the puzzles of a type, skipping those for which the filter returns true.
    /// </summary>
    public static void GetPuzzleByType(
        int type,
        List<PuzzleConfigData>? src,
        List<PuzzleConfigData> result,
        Func<int, bool>? filter
    )
    {
        result.Clear();
        foreach (var puzzle in src ?? [])
            if (puzzle.type == type && filter?.Invoke(puzzle.id) != true)
                result.Add(puzzle);
    }

    /// <summary>
    /// Picks a random puzzle for the row, preferring available ones and skipping those for which the filter returns
    /// true.
    /// </summary>
    public static PuzzleConfigData? GetPuzzleByDiffConf(PuzzleDifficultConfig difficult, Func<int, bool>? filter)
    {
        var found = new List<PuzzleConfigData>();
        GetPuzzleByType(difficult.type, GetPuzzleConfigByDifficult(difficult.difficulty, false), found, filter);
        if (found.Count == 0)
            GetPuzzleByType(difficult.type, GetPuzzleInSameDifficultGroup(difficult), found, filter);
        if (found.Count == 0)
            GetPuzzleByType(difficult.type, GetPuzzleConfigByDifficult(difficult.difficulty, true), found, filter);
        return Draw(found);
    }

    /// <summary>
    /// Picks a random puzzle of this difficulty and type among those for which the filter returns true.
    /// </summary>
    public static PuzzleConfigData? GetPuzzleByDiffAndType(int difficult, int type, Func<int, bool>? filter)
    {
        var found = new List<PuzzleConfigData>();
        Func<int, bool>? exclude = filter == null ? null : id => !filter(id);
        GetPuzzleByType(type, GetPuzzleConfigByDifficult(difficult, true), found, exclude);
        return Draw(found);
    }

    public static void RemoveFromUsingBucket(int id)
    {
        if (!Puzzles.all.TryGetValue(id, out var puzzle))
            return;
        if (!Puzzles.available.TryGetValue(puzzle.difficulty, out var bucket))
            return;
        var index = bucket.IndexOf(puzzle);
        if (index < 0)
            return;
        bucket[index] = bucket[^1];
        bucket.RemoveAt(bucket.Count - 1);
    }

    static PuzzleConfigData? Draw(List<PuzzleConfigData> puzzles) =>
        puzzles.Count == 0 ? null : IntVector2Roll.Roll<PuzzleConfigData>(puzzles);

    static List<PuzzleConfigData> Bucket(Dictionary<int, List<PuzzleConfigData>> buckets, int difficulty)
    {
        if (!buckets.TryGetValue(difficulty, out var bucket))
            buckets.Add(difficulty, bucket = []);
        return bucket;
    }

    [ConfigBin]
    public sealed class PuzzleConfigData : Packable
    {
        public required int id;

        /// <summary>1 to clear the board, 2 to collect.</summary>
        public required int type;
        public required int difficulty;
        public required string board_file;

        [NonPack]
        public BoardData? board_data;

        public void PrepareBoardData() =>
            board_data ??= ConfigLoadManager.LoadConfig<BoardData>($"{PUZZLE_FOLDER}/{board_file}");

        /// <summary>Logs every character of the board that is no digit.</summary>
        public void Check()
        {
            PrepareBoardData();
            foreach (var cell in board_data!.board)
                if (!char.IsAsciiDigit(cell))
                    D.Error("Find wrong grid num in:" + id);
        }
    }

    [ConfigBin]
    public sealed class BoardData : Packable
    {
        /// <summary>A digit for each cell: how many clears it needs.</summary>
        public required string board;

        /// <summary>The pieces, in the order in which they are offered.</summary>
        public required int[] shapes;
        public required Pos[] targets;
        public required Answer[] answer;
    }

    /// <summary>A cell to collect.</summary>
    [ConfigBin]
    public sealed class Pos : Packable
    {
        public required int x;
        public required int y;
    }

    /// <summary>A step of the solution: a piece and where its first cell goes.</summary>
    [ConfigBin]
    public sealed class Answer : Packable
    {
        public required string sid;
        public required int x;
        public required int y;
    }
}
