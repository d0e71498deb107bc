using System.IO.Compression;
using System.IO.Hashing;

namespace Engine.Storage;

/// <summary>
/// An asset bundle: a zip file whose entries are read on demand. The file stays open until this is disposed.
/// </summary>
public sealed class BundleFile : IDisposable
{
    // A hostile or damaged entry can state gigabytes. The longest music needs 15 MB, and is never compressed.
    const int MaxAssetBytes = 16 << 20;
    const int MaxCompressedAssetBytes = 4 << 20;

    readonly FileStream file;
    readonly ZipArchive archive;

    /// <summary>
    /// Opens a bundle. Throws <see cref="IOException"/> if the file cannot be opened, and
    /// <see cref="InvalidDataException"/> if it is not a zip file.
    /// </summary>
    public BundleFile(string path)
    {
        file = OpenFile(path);
        archive = new(file);
    }

    /// <summary>Whether the file is a bundle in which every asset is as it was written. Reads all of it.</summary>
    public static bool IsSound(string? path)
    {
        if (!File.Exists(path))
            return false;
        try
        {
            using var bundle = new BundleFile(path);
            return bundle.archive.Entries.All(static entry => Crc32.HashToUInt32(Read(entry)) == entry.Crc32);
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            return false;
        }
    }

    public IEnumerable<string> Names => archive.Entries.Select(static e => e.FullName);

    /// <summary>Returns the asset's bytes, or null if the bundle has no such asset.</summary>
    public byte[]? Read(string name) => archive.GetEntry(name) is { } entry ? Read(entry) : null;

    static byte[] Read(ZipArchiveEntry entry)
    {
        using var stream = entry.Open();
        var bytes = new byte[LengthOf(entry)];
        stream.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>Like <see cref="Read(string)"/>, but straight into Skia's memory, which spares a large picture a copy.</summary>
    public SKData? ReadPicture(string name)
    {
        if (archive.GetEntry(name) is not { } entry)
            return null;
        using var stream = entry.Open();
        var bytes = SKData.Create(LengthOf(entry));
        stream.ReadExactly(bytes.Span);
        return bytes;
    }

    static int LengthOf(ZipArchiveEntry entry) =>
        entry.Length <= Math.Clamp(entry.CompressedLength, MaxCompressedAssetBytes, MaxAssetBytes)
            ? (int)entry.Length
            : throw new InvalidDataException($"{entry.FullName} is too large");

    /// <summary>
    /// Returns a stream positioned at the asset's first byte, or null if the bundle has no such asset. The stream can
    /// seek, outlives the bundle, and may go on past the asset's end.
    /// </summary>
    public Stream? Open(string name)
    {
        if (archive.GetEntry(name) is not { } entry)
            return null;
        if (entry.CompressedLength != entry.Length)
            return new MemoryStream(Read(name)!);
        // The archive does not tell where an entry lies, but reading its first byte moves the file there.
        using (var asset = entry.Open())
            asset.ReadByte();
        var own = OpenFile(file.Name);
        own.Position = file.Position - 1;
        return own;
    }

    static FileStream OpenFile(string path) =>
        new(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);

    public static void Write(string path, IEnumerable<(string Name, byte[] Bytes)> assets)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        Write(File.Create(path), assets);
    }

    /// <summary>Closes the stream.</summary>
    public static void Write(Stream file, IEnumerable<(string Name, byte[] Bytes)> assets)
    {
        using var archive = new ZipArchive(file, ZipArchiveMode.Create);
        foreach (var (name, bytes) in assets)
        {
            var uncompressed = Path.GetExtension(name) is ".png" or ".wav" or ".ab"; // these hardly compress
            var entry = archive.CreateEntry(
                name,
                uncompressed ? CompressionLevel.NoCompression : CompressionLevel.Optimal
            );
            entry.LastWriteTime = new(1980, 1, 1, 0, 0, 0, default); // keeps builds reproducible
            using var stream = entry.Open();
            stream.Write(bytes);
        }
    }

    public void Dispose() => archive.Dispose();
}
