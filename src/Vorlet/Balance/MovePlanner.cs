namespace Vorlet.Balance;

/// <summary>Chooses the next step of a simulated player.</summary>
sealed class MovePlanner(PlayerSkill player, Random chance)
{
    /// <summary>A board some steps ahead, and the step that leads there.</summary>
    readonly record struct Plan(UInt128 Board, int Used, int Points, float Worth, PlannedMove First);

    List<Plan> plans = [];
    List<Plan> next = [];

    /// <summary>Looks as many steps ahead as pieces can be placed.</summary>
    /// <param name="places">For each offered piece, all its places on an empty board.</param>
    /// <returns>Null when nothing fits.</returns>
    public PlannedMove? Choose(UInt128 board, ReadOnlySpan<Placement[]> places)
    {
        plans.Clear();
        plans.Add(new(board, 0, 0, 0, default));
        for (var ahead = 0; ahead < places.Length; ahead++)
        {
            next.Clear();
            foreach (var plan in plans)
                for (var slot = 0; slot < places.Length; slot++)
                    if ((plan.Used & 1 << slot) == 0)
                        Expand(plan, slot, places[slot]);
            if (next.Count == 0)
                break;
            (plans, next) = (next, plans);
        }
        return plans[0].Used == 0 ? null : plans[0].First;
    }

    void Expand(in Plan plan, int slot, Placement[] places)
    {
        var used = plan.Used | 1 << slot;
        foreach (var place in places)
        {
            if ((plan.Board & place.Cells) != 0)
                continue;
            var board = BoardHeuristic.ClearLines(plan.Board | place.Cells, out var lines);
            var points = plan.Points + Math.Max(1, lines - 1) * lines;
            KeepIfAmongBest(
                new(
                    board,
                    used,
                    points,
                    2 * points - BoardHeuristic.Penalty(board) + Noise(),
                    plan.Used == 0 ? new(slot, place) : plan.First
                )
            );
        }
    }

    /// <summary>The best few, best first. Two ways to the same board are one.</summary>
    void KeepIfAmongBest(in Plan plan)
    {
        if (next.Count == player.Sight && plan.Worth <= next[^1].Worth)
            return;
        var place = next.Count;
        for (var i = next.Count - 1; i >= 0; i--)
        {
            if (next[i].Board == plan.Board && next[i].Used == plan.Used)
                return;
            if (next[i].Worth < plan.Worth)
                place = i;
        }
        next.Insert(place, plan);
        if (next.Count > player.Sight)
            next.RemoveAt(player.Sight);
    }

    /// <summary>Bell-shaped.</summary>
    float Noise() =>
        player.Error == 0
            ? 0
            : (chance.NextSingle() + chance.NextSingle() + chance.NextSingle() - 1.5f) * 2 * player.Error;
}
