using System.Security.Cryptography;

namespace Server;

/// <summary>A folder of uploaded files. They go by ids, so no name from a request can reach the disk.</summary>
public sealed class FileStorage(ServerOptions options, string folder, string extension)
{
    /// <summary>An id that cannot be guessed.</summary>
    public static Guid NewId() => new(RandomNumberGenerator.GetBytes(16));

    public string PathOf(Guid id) => Path.GetFullPath(Path.Combine(options.Folder, folder, $"{id:N}{extension}"));

    /// <summary>Returns when the file is on the disk.</summary>
    public void Save(Guid id, byte[] bytes) => PrivateFiles.Write(PathOf(id), bytes);

    public IResult Serve(Guid id, string contentType = "application/octet-stream") =>
        File.Exists(PathOf(id)) ? TypedResults.PhysicalFile(PathOf(id), contentType) : throw Refusal.NotFound();
}
