namespace Dev;

/// <summary>An empty data folder for a game, deleted on disposal.</summary>
sealed class TempFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("vorlet-dev").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
