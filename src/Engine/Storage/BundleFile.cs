using System.IO.Compression;

namespace Engine.Storage;

/// <summary>The assets of one folder in one file, which any zip tool opens. Each is read when it is asked for.</summary>
public sealed class BundleFile : IDisposable
{
    readonly ZipArchive archive;

    /// <summary>Throws <see cref="IOException"/> or <see cref="InvalidDataException"/> when there is no such bundle there.</summary>
    public BundleFile(string path) =>
        archive = new(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete));

    public IEnumerable<string> Names => archive.Entries.Select(static e => e.FullName);

    public byte[]? Read(string name)
    {
        if (archive.GetEntry(name) is not { } entry)
            return null;
        using var stream = entry.Open();
        // Packing shrinks a thousandfold at most. A damaged length would otherwise ask for gigabytes.
        if (entry.Length / 1100 > entry.CompressedLength)
            throw new InvalidDataException($"The length of {name} is damaged");
        var bytes = new byte[entry.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    public static void Write(string path, IEnumerable<(string Name, byte[] Bytes)> assets)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var archive = new ZipArchive(File.Create(path), ZipArchiveMode.Create);
        foreach (var (name, bytes) in assets)
        {
            var packed = Path.GetExtension(name) is ".png" or ".wav"; // pictures are packed already, sounds hardly shrink
            var entry = archive.CreateEntry(name, packed ? CompressionLevel.NoCompression : CompressionLevel.Optimal);
            entry.LastWriteTime = new(1980, 1, 1, 0, 0, 0, default); // the same assets make the same file
            using var stream = entry.Open();
            stream.Write(bytes);
        }
    }

    public void Dispose() => archive.Dispose();
}
