/*
 * Joins the loaded tables so that a rule can check the rows of one against another. Faults hands
 * each rule the tables whose row type it accepts, together with this set for lookups, and turns
 * its findings into exceptions of the table concerned. The query is lazy, so nothing is checked
 * until the result is enumerated.
 */
using Game.Foundation.Config;

namespace ContentBuilder.Tables;

/// <summary>All tables, for the rules that look from one into another.</summary>
sealed class TableSet(IReadOnlyList<Table> tables, HashSet<string> terms)
{
    /// <summary>
    /// Of several rows with the same id the first is kept, as ToDictionary would throw on a
    /// duplicate.
    /// </summary>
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

    /// <summary>
    /// Throws for a path whose rows are not TableVO, as only those tables are indexed.
    /// </summary>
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
