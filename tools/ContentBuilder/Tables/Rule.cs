using Game.Foundation.Config;

namespace ContentBuilder.Tables;

/// <summary>A validation rule for every table with the given row type. The game relies on these rules.</summary>
/// <param name="Faults">Returns the offending rows with reasons; a null row stands for the whole table.</param>
sealed record Rule(Type Rows, Func<Table, TableSet, IEnumerable<(object? Row, string Reason)>> Faults)
{
    public static Rule Each<T>(string law, Func<T, bool> keeps) => Each<T>(law, (row, _) => keeps(row));

    public static Rule Each<T>(string law, Func<T, TableSet, bool> keeps) =>
        new(
            typeof(T),
            (table, all) =>
                table.Rows.Cast<T>().Where(row => !Holds(() => keeps(row, all))).Select(row => ((object?)row, law))
        );

    /// <summary>Checks each row against the one before it.</summary>
    public static Rule Consecutive<T>(string law, Func<T, T, bool> keeps) =>
        new(
            typeof(T),
            (table, _) =>
                table
                    .Rows.Cast<T>()
                    .Zip(table.Rows.Cast<T>().Skip(1))
                    .Where(pair => !keeps(pair.First, pair.Second))
                    .Select(pair => ((object?)pair.Second, law))
        );

    public static Rule All<T>(string law, Func<T[], TableSet, bool> keeps) =>
        new(typeof(T), (table, all) => keeps([.. table.Rows.Cast<T>()], all) ? [] : [(null, law)]);

    public static Rule UniqueIds<T>(Func<T, int> id) =>
        new(
            typeof(T),
            (table, _) =>
                table
                    .Rows.Cast<T>()
                    .GroupBy(id)
                    .Where(same => same.Key <= 0 || same.Count() > 1)
                    .Select(same =>
                        ((object?)same.Last(), same.Key <= 0 ? "An id must be above 0" : $"The id {same.Key} is taken")
                    )
        );

    /// <summary>Checks that the ids which a row refers to exist in the table at <paramref name="path"/>.</summary>
    public static Rule References<T>(string path, Func<T, IEnumerable<int>> ids) =>
        new(
            typeof(T),
            (table, all) =>
                from row in table.Rows.Cast<T>()
                from id in ids(row)
                where !all.Has(path, id)
                select ((object?)row, $"{path} has no row {id}")
        );

    public static Rule Terms<T>(Func<T, IEnumerable<string>> keys) =>
        new(
            typeof(T),
            (table, all) =>
                from row in table.Rows.Cast<T>()
                from key in keys(row)
                where key != "" && !all.Terms.Contains(key)
                select ((object?)row, $"No language has the text '{key}'")
        );

    // A value that cannot be parsed breaks the rule as well.
    static bool Holds(Func<bool> law)
    {
        try
        {
            return law();
        }
        catch (Exception e) when (e is FormatException or ArgumentException or OverflowException)
        {
            return false;
        }
    }
}

/// <summary>All tables, for the rules that look from one into another.</summary>
sealed class TableSet(IReadOnlyList<Table> tables, HashSet<string> terms)
{
    readonly Dictionary<string, Dictionary<int, TableVO>> ids = tables
        .Where(table => table.Rows is TableVO[])
        .ToDictionary(
            table => table.Path,
            table => ((TableVO[])table.Rows).DistinctBy(row => row.id).ToDictionary(row => row.id)
        );

    /// <summary>The keys of all texts.</summary>
    public HashSet<string> Terms => terms;

    public IEnumerable<T> Rows<T>() => tables.SelectMany(table => table.Rows.OfType<T>());

    public bool HasTable(string path) => tables.Any(table => table.Path == path);

    public bool Has(string path, int id) => ids[path].ContainsKey(id);

    public T Row<T>(string path, int id)
        where T : TableVO => (T)ids[path][id];

    public IEnumerable<ContentException> Faults(IEnumerable<Rule> rules) =>
        from rule in rules
        from table in tables
        where table.Kind.Row.IsAssignableTo(rule.Rows)
        from fault in rule.Faults(table, this)
        select table.Fault(fault.Row, fault.Reason);
}
