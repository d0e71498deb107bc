/*
 * Extracts a zip archive into a folder, refusing oversized archives, paths that lead outside and
 * damaged data. The overload that takes a path opens the archive and passes it to the other, which
 * checks the totals before it writes anything and then hands each file to ExtractToFile. Later
 * checks run entry by entry, so an exception leaves the earlier files in place for the caller to
 * remove.
 */
using System.IO.Compression;
using System.IO.Hashing;
using System.Text;

namespace Game.Events.Packs;

/// <summary>Extracts archives that come from outside.</summary>
public static class ZipUtil
{
    /// <summary>
    /// Equals 268,435,456 bytes for all entries together; a sum of exactly that still passes.
    /// </summary>
    public const long MaxBytes = 256 << 20;
    public const int MaxEntries = 10_000;
    const int BufferSize = 4096;

    public static void ExtractToDirectory(
        string sourceArchiveFileName,
        string destinationDirectoryName,
        Encoding? entryNameEncoding,
        bool overwrite
    )
    {
        ArgumentNullException.ThrowIfNull(sourceArchiveFileName);
        using var archive = ZipFile.Open(sourceArchiveFileName, ZipArchiveMode.Read, entryNameEncoding);
        ExtractToDirectory(archive, destinationDirectoryName, overwrite);
    }

    /// <summary>Throws for an archive of absurd size and at an entry that leads out of the folder.</summary>
    public static void ExtractToDirectory(ZipArchive source, string destinationDirectoryName, bool overwrite)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(destinationDirectoryName);
        // An entry never yields more than the lengths that it states, so these can be trusted as a bound.
        var bytes = source.Entries.Sum(static entry => Math.Max(entry.Length, entry.CompressedLength));
        if (source.Entries.Count > MaxEntries || bytes > MaxBytes)
            throw new IOException($"The archive is too large: {source.Entries.Count} entries, {bytes} bytes.");
        Directory.CreateDirectory(destinationDirectoryName);
        foreach (var entry in source.Entries)
        {
            var path =
                SafePath.Resolve(destinationDirectoryName, entry.FullName)
                ?? throw new IOException(
                    "Extracting Zip entry would have resulted in a file outside the specified destination directory."
                );
            // An entry "a/b/" resolves to a path that ends in a separator, so its file name is
            // empty.
            var isFolder = Path.GetFileName(path) == "";
            if (isFolder && entry.Length != 0)
                throw new IOException("Zip entry name ends in directory separator character but contains data.");
            // For "a/b/" this creates the folder itself, for "a/b.txt" its parent, which the
            // archive need not list.
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            if (!isFolder)
                ExtractToFile(entry, path, overwrite);
        }
    }

    /// <summary>Throws for an entry that is damaged.</summary>
    public static void ExtractToFile(ZipArchiveEntry entry, string destinationFileName, bool overwrite)
    {
        // Without overwrite, CreateNew throws if the file exists, also when two entries share a
        // path.
        var mode = overwrite ? FileMode.Create : FileMode.CreateNew;
        using var file = new FileStream(destinationFileName, mode, FileAccess.Write, FileShare.None, BufferSize);
        using var data = entry.Open();
        var checksum = new Crc32();
        var buffer = new byte[BufferSize];
        while (data.Read(buffer) is > 0 and var count)
        {
            checksum.Append(buffer.AsSpan(0, count));
            file.Write(buffer, 0, count);
        }
        // The checksum is complete only after the last byte is written, so a damaged file is
        // already on disk when this throws.
        if (checksum.GetCurrentHashAsUInt32() != entry.Crc32)
            throw new InvalidDataException($"{entry.FullName} is damaged.");
    }
}
