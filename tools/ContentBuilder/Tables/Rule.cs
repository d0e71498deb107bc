namespace ContentBuilder.Tables;

/// <summary>A validation rule for every table with the given row type. The game relies on these rules.</summary>
/// <param name="Faults">Returns the offending rows with reasons; a null row stands for the whole table.</param>
sealed record Rule(Type Rows, Func<Table, TableSet, IEnumerable<(object? Row, string Reason)>> Faults)
{
    public static Rule Each<T>(string message, Func<T, bool> isValid) => Each<T>(message, (row, _) => isValid(row));

    public static Rule Each<T>(string message, Func<T, TableSet, bool> isValid) =>
        new(
            typeof(T),
            (table, all) =>
                table
                    .Rows.Cast<T>()
                    .Where(row => !Holds(() => isValid(row, all)))
                    .Select(row => ((object?)row, message))
        );

    /// <summary>Checks each row against the one before it.</summary>
    public static Rule Consecutive<T>(string message, Func<T, T, bool> isValid) =>
        new(
            typeof(T),
            (table, _) =>
                table
                    .Rows.Cast<T>()
                    .Zip(table.Rows.Cast<T>().Skip(1))
                    .Where(pair => !isValid(pair.First, pair.Second))
                    .Select(pair => ((object?)pair.Second, message))
        );

    public static Rule All<T>(string message, Func<T[], TableSet, bool> isValid) =>
        new(typeof(T), (table, all) => isValid([.. table.Rows.Cast<T>()], all) ? [] : [(null, message)]);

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
    static bool Holds(Func<bool> check)
    {
        try
        {
            return check();
        }
        catch (Exception e) when (e is FormatException or ArgumentException or OverflowException)
        {
            return false;
        }
    }
}
