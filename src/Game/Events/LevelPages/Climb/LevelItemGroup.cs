/*
 * Builds one block of the climb's path and sets the look of its levels. The constructor fills
 * LevelItems from the lower terrace to the upper, so a level's index modulo six finds its item.
 * The update methods choose a state for each level of a row and pass it to Show; callers must give
 * the row the group was built for, as it isn't stored.
 */
using static Game.Events.LevelPages.Climb.LevelItem;

namespace Game.Events.LevelPages.Climb;

/// <summary>Six levels on two terraces. Its origin is level with the lower one.</summary>
public sealed class LevelItemGroup : Node
{
    public const int LevelCount = 6;
    public const float Height = 2 * Terrace.Rise;
    const float LevelSpacing = 224;

    // The three places on a terrace that runs to the right, and the stones that lead to each.
    static readonly (Vector2 Position, Vector2[] Steps)[] places =
    [
        (new(-LevelSpacing, 2), [new(92, -245), new(70, -197), new(48, -150), new(26, -102)]),
        (new(0, -14), [new(-134, -8), new(-90, -14)]),
        (new(LevelSpacing, 2), [new(-134, -30), new(-90, -24)]),
    ];

    /// <summary>In the order of their levels.</summary>
    public readonly List<LevelItem> LevelItems = [];

    public LevelItemGroup(ClimbArt art, OrrivaneLevelSprites sprites, int activityId, int row, int rowCount)
    {
        for (var floor = 0; floor < 2; floor++)
        {
            var terrace = AddTerrace(art, row, floor, rowCount);
            // Puts the upper terrace behind the lower one. The pond, added last, stays in front of
            // both.
            terrace.MoveToBack();
            // The upper terrace has direction -1, so its first level stands at x = 224 and its
            // third at -224, and the path turns back above itself. Heights are unchanged.
            var mirror = new Vector2(terrace.Direction, 1);
            foreach (var (position, steps) in places)
            {
                var item = new LevelItem(sprites, activityId, steps.Select(step => step * mirror));
                item.Position = position * mirror;
                LevelItems.Add(terrace.Add(item));
            }
        }
        if (row == 0)
            AddTerrace(art, row, floor: -1, rowCount);
    }

    public void UpdateLevelItem(int row, IReadOnlyList<ActivityLevelConfig> levels, int current, bool isComplete)
    {
        for (var index = row * LevelCount; index < (row + 1) * LevelCount; index++)
        {
            // With current at 7, level 6 is complete, 7 is next and 8 is locked. Places past the
            // end of the list stay locked, such as 20 to 23 in a climb of 20 levels. isComplete
            // changes only the current level, because later ones are ruled out first.
            var state =
                index >= levels.Count || index > current ? State.Locked
                : index < current || isComplete ? State.Complete
                : State.Achieve;
            Show(index, levels, state);
        }
    }

    /// <summary>Shows the path as far as the level whose reward is still on its way.</summary>
    public void UpdateLevelItemWithReward(int row, IReadOnlyList<ActivityLevelConfig> levels, int rewardIndex)
    {
        for (var index = row * LevelCount; index < (row + 1) * LevelCount; index++)
            Show(index, levels, index < rewardIndex ? State.Complete : State.Locked);
    }

    public void OnRewardAniComplete(int rewardIndex, IReadOnlyList<ActivityLevelConfig> levels) =>
        Show(rewardIndex, levels, State.Complete).Hop();

    public Vector2 GetVisualArch(int rewardIndex) => LevelItems[rewardIndex % LevelCount].VisualArch;

    /// <summary>
    /// A place past the end of the list counts as Reward_None. The label is one higher than the
    /// index.
    /// </summary>
    LevelItem Show(int index, IReadOnlyList<ActivityLevelConfig> levels, State state) =>
        LevelItems[index % LevelCount]
            .SetLevel(
                levels.ElementAtOrDefault(index)?.reward_type ?? ActivityDefine.Reward_None,
                $"{index + 1}",
                state
            )
            .SetHintState(state == State.Achieve)
            .SetPathState(state != State.Locked);

    Terrace AddTerrace(ClimbArt art, int row, int floor, int rowCount)
    {
        var terrace = Add(new Terrace(art, 2 * row + floor, 2 * rowCount));
        // Adds to the position, because the terrace's constructor has already set its sideways
        // shift.
        terrace.Position += new Vector2(0, floor * Terrace.Rise);
        return terrace;
    }
}
