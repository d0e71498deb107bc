/*
 * Holds the rules that tie an event's level table, its maps and its crops together, as pure
 * functions that return a message or null. EventLevels calls TableFault for the whole table,
 * LevelFault for each level and CropFault last. In each switch the arms are tried from top to
 * bottom, so a later rule can count on the earlier ones having passed.
 */
using Game.Foundation.Config.Tables;

namespace ContentBuilder.Events;

/// <summary>What the levels and crops of an event must keep. Each check gives the first broken rule, or null.</summary>
static class LevelRules
{
    /// <summary>
    /// The first three constants are values of a level's type, the next two of its reward_type.
    /// </summary>
    const int Collect = 1;
    const int Catcher = 3;
    const int Clear = 4;
    const int RotateReward = 1;
    const int FirstPackMedal = 13;
    const int LevelsPerClimbGroup = 6;

    /// <summary>So many rounds without a point must pass before the catcher can reach the player.</summary>
    const int HeadStartRounds = 3;

    // Logic ids of the entity table
    const int Spreads = 203;
    /// <summary>
    /// One entity with such a logic id is enough for any number to collect, but rules out a level
    /// of type Clear.
    /// </summary>
    static readonly int[] neverDie = [104, 105, 106, 107, 108];

    /// <summary>
    /// The empty table is caught first, so the later arms have a last level to look at. For a
    /// climb, 12 levels pass and 13 do not.
    /// </summary>
    public static string? TableFault(IReadOnlyList<ActivityLevelConfig> levels, bool isClimb) =>
        levels switch
        {
            [] => "An event needs levels",
            [.., { reward_type: 0 }] => "The last level needs a reward, or the completion dialog never opens",
            _ when isClimb && levels.Count % LevelsPerClimbGroup != 0 => "A climb has a multiple of six levels",
            _ => null,
        };

    /// <summary>
    /// Reward types from 2 to 12 are refused. For a catcher, "100,10,3" passes because 10 is above
    /// 3 * 3, while "100,9,3" fails. The map is searched only for the types Clear and Collect.
    /// </summary>
    public static string? LevelFault(ActivityLevelConfig level, int index, IEnumerable<BlockEntityCfg> map) =>
        level switch
        {
            _ when level.id != index + 1 => "A level's id is its index plus 1",
            { reward_type: > RotateReward and < FirstPackMedal } => $"A pack's medals count from {FirstPackMedal}",
            { reward_type: RotateReward, reward_count: <= 0 } => "The gift holds no rotate items",
            { type: Catcher }
                when Numbers(level.score, ',') is not [_, var start, var speed] || start <= HeadStartRounds * speed =>
                $"A catcher's score is 'target,start,speed', with a start above {HeadStartRounds} times the speed",
            { type: Clear } when !map.Any(static entity => entity.logic_id == Spreads) => "There is nothing to clear",
            { type: Clear } when map.Any(NeverDies) => "Moss could spread to a brick from which it cannot be cleared",
            { type: Collect } when !level.collection.Split(',').All(target => Holds(map, Numbers(target, ':'))) =>
                "The map holds less than the level asks to collect",
            _ => null,
        };

    public static string? CropFault(IEnumerable<ActivityCropConfig> table, IReadOnlyList<ActivityLevelConfig> levels)
    {
        // Sorted by id, so the order of rows in the crop file does not matter.
        var crops = table.OrderBy(static crop => crop.id).ToList();
        if (crops is not [{ unlock_level: 0 }, ..])
            return "The first crop unlocks at 0";
        var medals = levels
            .Where(static level => level.reward_type > RotateReward)
            .Select(static level => (level.id, level.reward_type));
        // Compares pairs in order, and the counts must agree. If levels 3 and 6 give medals 13 and
        // 14, the crops after the first must be (3, 13) and (6, 14).
        return crops.Skip(1).Select(static crop => (crop.unlock_level, crop.reward_id)).SequenceEqual(medals)
            ? null
            : "The later crops unlock at exactly the levels with a medal, and name that medal as their reward_id";
    }

    /// <summary>
    /// A target is 'id:count': "5:20" needs 20 entities with target_id 5 on the map, or a single
    /// one that never dies. Text without exactly two parts fails.
    /// </summary>
    static bool Holds(IEnumerable<BlockEntityCfg> map, int[] target)
    {
        if (target is not [var id, var count])
            return false;
        var sources = map.Where(entity => entity.target_id == id).ToList();
        return sources.Count >= count || sources.Exists(NeverDies);
    }

    static bool NeverDies(BlockEntityCfg entity) => neverDie.Contains(entity.logic_id);

    /// <summary>
    /// A part that is no number becomes 0 and keeps its place, so the patterns of the callers still
    /// count the parts: "100,,3" gives 100, 0 and 3, and fails the catcher rule through its start
    /// of 0.
    /// </summary>
    static int[] Numbers(string text, char separator) =>
        Array.ConvertAll(text.Split(separator), static part => int.TryParse(part, out var number) ? number : 0);
}
