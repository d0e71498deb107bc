namespace Game.Modes.Puzzle;

/// <summary>Draws the level of a new puzzle: first a difficulty by weight, then a level that is not listed.</summary>
public sealed class PuzzleDraw(PuzzleStorage storage)
{
    static IReadOnlyList<PuzzleDifficultConfig> Difficulties => Config<PuzzleDifficultConfig>.Instance.GetDataList();

    public static PuzzleDifficultConfig? FindDifficulty(int type, int difficulty) =>
        Difficulties.FirstOrDefault(row => row.type == type && row.difficulty == difficulty);

    /// <summary>From this call on, levels that the player has never had are preferred.</summary>
    public void BuildPools() => PuzzleConfig.FilterPuzzle(PuzzleUnlocked);

    public bool PuzzleUnlocked(int cfgId) => storage.unlocked_puzzle.BinarySearch(cfgId) >= 0;

    public bool PuzzleInPlaying(int cfgId) => storage.puzzle_list.Exists(puzzle => puzzle.cfg_id == cfgId);

    /// <summary>Returns a level's id, or -1 when none is left.</summary>
    /// <param name="times">1 for the first puzzle of a period, 2 for the second, and so on.</param>
    public int RandomPuzzleByTimes(int times, out int difficultId)
    {
        var difficulty = GetDifficultConfig(times, storage.is_first_unlock_puzzle);
        difficultId = difficulty.id;
        return PuzzleConfig.GetPuzzleByDiffConf(difficulty, PuzzleInPlaying)?.id ?? -1;
    }

    /// <param name="isFirst">The period is the one in which the mode was unlocked.</param>
    public static PuzzleDifficultConfig GetDifficultConfig(int times, bool isFirst)
    {
        if (times < 1)
            D.Error("Puzzle Time Error:{0}", times - 1);
        var column = Math.Max(0, times - 1) % PuzzleCommonConfig.Instance.challeng_limit;
        var roll = App.Current.Random.Next(Difficulties.Sum(Weight));
        foreach (var row in Difficulties)
        {
            roll -= Weight(row);
            if (roll < 0)
                return row;
        }
        return Difficulties[0];

        int Weight(PuzzleDifficultConfig row) => isFirst && column == 0 ? row.new_user_d1 : row.daily_percent[column];
    }
}
