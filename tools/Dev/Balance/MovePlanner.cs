namespace Dev.Balance;

/// <summary>Chooses a simulated player's next move by beam search.</summary>
sealed class MovePlanner(PlayerSkill skill, Random chance)
{
    /// <summary>A board some moves ahead, and the first move on the way there.</summary>
    readonly record struct Plan(UInt128 Board, int UsedSlots, int Points, float Rating, PlannedMove First);

    List<Plan> plans = [];
    List<Plan> next = [];

    /// <summary>Looks as many moves ahead as pieces can be placed.</summary>
    /// <param name="placements">For each offered piece, all its placements on an empty board.</param>
    /// <returns>Null when nothing fits.</returns>
    public PlannedMove? Choose(UInt128 board, ReadOnlySpan<Placement[]> placements, LevelAim aim = default)
    {
        plans.Clear();
        plans.Add(new(board, 0, 0, 0, default));
        for (var ahead = 0; ahead < placements.Length; ahead++)
        {
            next.Clear();
            foreach (var plan in plans)
                for (var slot = 0; slot < placements.Length; slot++)
                    if ((plan.UsedSlots & 1 << slot) == 0)
                        Expand(plan, slot, placements[slot], aim);
            if (next.Count == 0)
                break;
            (plans, next) = (next, plans);
        }
        return plans[0].UsedSlots == 0 ? null : plans[0].First;
    }

    void Expand(in Plan plan, int slot, Placement[] placements, in LevelAim aim)
    {
        var used = plan.UsedSlots | 1 << slot;
        foreach (var placement in placements)
        {
            if ((plan.Board & placement.Cells) != 0)
                continue;
            var board = BoardHeuristic.ClearLines(plan.Board | placement.Cells, out var lines);
            var hit = (plan.Board | placement.Cells) & ~board;
            board |= hit & aim.Lasting;
            var points = plan.Points + Math.Max(1, lines - 1) * lines + aim.PointsFor(hit);
            var rating = 2 * points + aim.Nearness(board) - BoardHeuristic.Penalty(board) + Noise();
            var first = plan.UsedSlots == 0 ? new(slot, placement) : plan.First;
            KeepIfAmongBest(new(board, used, points, rating, first));
        }
    }

    /// <summary>Keeps the beam sorted best first, and drops a second way to the same board.</summary>
    void KeepIfAmongBest(in Plan plan)
    {
        if (next.Count == skill.BeamWidth && plan.Rating <= next[^1].Rating)
            return;
        var rank = next.Count;
        for (var i = next.Count - 1; i >= 0; i--)
        {
            if (next[i].Board == plan.Board && next[i].UsedSlots == plan.UsedSlots)
                return;
            if (next[i].Rating < plan.Rating)
                rank = i;
        }
        next.Insert(rank, plan);
        if (next.Count > skill.BeamWidth)
            next.RemoveAt(skill.BeamWidth);
    }

    /// <summary>The sum of three uniform numbers is close to a normal distribution.</summary>
    float Noise() =>
        skill.Error == 0
            ? 0
            : (chance.NextSingle() + chance.NextSingle() + chance.NextSingle() - 1.5f) * 2 * skill.Error;
}
