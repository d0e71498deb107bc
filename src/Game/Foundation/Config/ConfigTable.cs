namespace Game.Foundation.Config;

/// <summary>A table of the configuration file, or a folder of such tables.</summary>
/// <param name="Single">It is one record, not a list of rows.</param>
public sealed record ConfigTable(Type Row, string Path, bool Single = false, string? Variant = null);
