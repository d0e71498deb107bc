namespace Tests;

/// <summary>The checkout that the tests were built from, for those that read authored content.</summary>
static class Repository
{
    public static string Root { get; } = Above(AppContext.BaseDirectory);

    static string Above(string folder) =>
        File.Exists(Path.Combine(folder, "Vorlet.slnx")) ? folder : Above(Path.GetDirectoryName(folder)!);
}
