namespace Dev;

/// <summary>An empty folder, deleted on disposal.</summary>
public sealed class TempFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("vorlet").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
