using Game.Board.Generation;
using Game.BrickBoard.Saves;

namespace Game.BrickBoard.Generation;

/// <summary>Puts something to collect on one of the offered pieces.</summary>
public sealed partial class SlotGenerateHandler
{
    const int WantedWeight = 60;
    const int CompleteWeight = 20;

    readonly List<ActivityBlockRuleConfig> levelRules = Config<ActivityBlockRuleConfig>.Instance.GetDataList();
    readonly WeightedDraw draw = new();
    int difficulty;

    public void SetActivityDifficulty(int difficult) => difficulty = difficult;

    /// <param name="elements">For each slot the id of what its piece carries, 0 for nothing.</param>
    /// <returns>False when the set was to carry nothing.</returns>
    public bool GenElement(int[] slots, float progress, ActivityGameData gameData, out int[] elements)
    {
        elements = new int[slots.Length];
        var rule = GetConfig(progress);
        var roll = App.Current.Random.NextSingle();
        var rate = gameData.FailTimes > 2 ? rule.target_rate * rule.easy_target_rate : rule.target_rate;
        if (rate == 0 || roll > rate)
            return false;

        draw.Clear();
        foreach (var target in gameData.Collections)
            draw.Add(target.Id, target.Collected < target.NeedCount ? WantedWeight : CompleteWeight);
        int[] places = [.. Enumerable.Range(0, slots.Length).Where(i => slots[i] > 0 && solver.CanPut(slots[i]))];
        if (draw.Draw(out var id, out _) && places.Length > 0)
            elements[places[App.Current.Random.Next(places.Length)]] = id;
        return true;
    }

    /// <summary>The rule of this level's difficulty at this progress.</summary>
    public ActivityBlockRuleConfig GetConfig(float progress)
    {
        progress = Math.Min(progress, 1);
        var rules = levelRules.FindAll(rule => rule.difficult == difficulty);
        if (rules.Count == 0)
        {
            D.Error($"can't find activity block rule config:{difficulty}");
            return levelRules[0];
        }
        return rules.Find(rule => rule.min <= progress && progress <= rule.max) ?? rules[0];
    }
}
