/*
 * Keeps the rows of one table both as a list and as an index by id. The constructor gets the path
 * from ConfigManager, Load fills the list and InitData indexes it, in that order. Variants are
 * further tables of the same row type, held by the table they were asked from.
 */
namespace Game.Foundation.Config;

/// <summary>
/// A table, loaded when first asked for. A type of row without a path has an empty one.
/// <code>Config&lt;ScoreRulesConfig&gt;.Instance[CgVariant.AhaPlus].GetData(3)</code>
/// </summary>
public sealed class Config<T>
    where T : TableVO
{
    static readonly PerRun<Config<T>> instance = new(() => new(ConfigManager.PathOf(typeof(T))));

    List<T> rows = [];
    readonly Dictionary<int, T> byId = [];
    readonly Dictionary<string, Config<T>> variants = [];

    internal Config(string? path)
    {
        if (path == null)
            return;
        Load(path);
        InitData();
    }

    public static Config<T> Instance => instance.Value;

    public T? GetData(int id) => byId.GetValueOrDefault(id);

    public Dictionary<int, T> GetDataSet() => byId;

    public List<T> GetDataList() => rows;

    public Config<T> this[string variant]
    {
        // A variant that is already held, whether loaded or set, is returned without reading
        // again, while LoadVariant replaces it.
        get => variants.TryGetValue(variant, out var table) ? table : LoadVariant(variant);
        set => variants[variant] = value;
    }

    public Config<T> LoadVariant(string variant) => variants[variant] = new(ConfigManager.PathOf(typeof(T), variant));

    public void Load(string path) => rows = ConfigLoadManager.LoadConfigList<T>(path);

    /// <summary>Indexes the rows by id.</summary>
    public void InitData()
    {
        // An id may occur once: TryAdd refuses a second row with id 3, and the exception stops the
        // load.
        foreach (var row in rows)
            if (!byId.TryAdd(row.id, row))
                throw new InvalidDataException($"The table of {typeof(T).Name} has two rows with the id {row.id}.");
    }
}
