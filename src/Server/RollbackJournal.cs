using System.Buffers.Binary;
using Microsoft.Win32.SafeHandles;

namespace Server;

/// <summary>
/// The file beside a database in which SQLite keeps the pages that a change replaces. After a kill in the middle of the
/// change, the next start puts them back.
/// </summary>
static class RollbackJournal
{
    // Places in the two files, from https://sqlite.org/fileformat2.html
    const int RecordCount = 8;
    const int HeaderSize = 20;
    const int PageSize = 24;
    const int ChangeCount = 24;

    /// <summary>
    /// Deletes a journal that is newer than the database. Then an older copy has been put in the database's place, and the
    /// journal's pages would damage it.
    /// </summary>
    public static void DeleteIfNewer(string database)
    {
        var journal = database + "-journal";
        if (File.Exists(journal) && IsNewer(journal, database))
            File.Delete(journal);
    }

    static bool IsNewer(string journal, string database)
    {
        using var pages = Open(journal);
        var countBefore = ChangesBefore(pages); // read first, because another server may be changing the database
        using var file = Open(database);
        return NumberAt(file, ChangeCount) is not 0 and var count && count < countBefore;
    }

    // Every commit replaces the first page too, because the changes are counted there.
    static uint ChangesBefore(SafeFileHandle journal)
    {
        long record = NumberAt(journal, HeaderSize);
        var recordSize = 4L + NumberAt(journal, PageSize) + 4;
        var end = Math.Min(record + NumberAt(journal, RecordCount) * recordSize, RandomAccess.GetLength(journal));
        for (; record < end; record += recordSize)
            if (NumberAt(journal, record) == 1)
                return NumberAt(journal, record + 4 + ChangeCount);
        return 0;
    }

    static SafeFileHandle Open(string path) => File.OpenHandle(path, share: FileShare.ReadWrite | FileShare.Delete);

    static uint NumberAt(SafeFileHandle file, long place)
    {
        Span<byte> number = stackalloc byte[4];
        RandomAccess.Read(file, number, place);
        return BinaryPrimitives.ReadUInt32BigEndian(number);
    }
}
