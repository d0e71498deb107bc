namespace Dev.ThirtyDays;

/// <summary>What the game holds at the end of an evening, on the home page.</summary>
/// <param name="Components">All nodes and their components, also those of closed and cached screens.</param>
/// <param name="Megabytes">What is alive on the managed heap of the whole process.</param>
/// <param name="ProcessMegabytes">All that the process holds, with the pictures, which lie outside that heap.</param>
public sealed record Footprint(int Day, int Components, double Megabytes, double ProcessMegabytes)
{
    const int FirstWeek = 7;

    /// <summary>Allows for pools that are still filling with the rarer pieces.</summary>
    const double Tolerance = 1.04;

    /// <summary>What the runtime and the C library keep in reserve comes and goes.</summary>
    const double ProcessTolerance = 1.1;

    public static Footprint Of(App app, int day)
    {
        var all = new List<Component>();
        app.Root.FindAll(all);
        return new(day, all.Count, GC.GetTotalMemory(forceFullCollection: true) / 1e6, Environment.WorkingSet / 1e6);
    }

    /// <summary>Holds the last week against the peak of the days between the first week and it.</summary>
    public static IEnumerable<string> Growth(List<Footprint> evenings)
    {
        var lastWeek = evenings[^FirstWeek..];
        var before = evenings[FirstWeek..^FirstWeek];
        return new (string Name, Func<Footprint, double> Of, double Tolerance)[]
        {
            ("Nodes and components", static each => each.Components, Tolerance),
            ("Megabytes of live objects", static each => each.Megabytes, Tolerance),
            ("Megabytes of the process", static each => each.ProcessMegabytes, ProcessTolerance),
        }
            .Where(measure => lastWeek.Max(measure.Of) > before.Max(measure.Of) * measure.Tolerance)
            .Select(measure => $"{measure.Name} grew from {before.Max(measure.Of):0} to {lastWeek.Max(measure.Of):0}.");
    }
}
