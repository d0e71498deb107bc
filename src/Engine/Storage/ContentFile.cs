using System.Text.Json;

namespace Engine.Storage;

/// <summary>Reads the files that were installed with the game.</summary>
public static class ContentFile
{
    /// <summary>In English only, because the texts may be what is damaged.</summary>
    public const string Advice = "Vorlet's own files are damaged; installing it again will help.";

    /// <exception cref="InvalidDataException">The file is missing or damaged; the message names it.</exception>
    public static T ReadJson<T>(string path)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(File.ReadAllBytes(path)) ?? throw new JsonException();
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            throw Damaged(path);
        }
    }

    /// <summary>
    /// Returns the path if the picture has its last chunk. The decoder takes one that is cut short without a word, and
    /// leaves the rest transparent.
    /// </summary>
    /// <inheritdoc cref="ReadJson" path="/exception"/>
    public static string RequireWholePng(string path)
    {
        try
        {
            using var file = File.OpenRead(path);
            Span<byte> lastChunk = stackalloc byte[8]; // its name and its checksum
            file.Seek(-lastChunk.Length, SeekOrigin.End);
            file.ReadExactly(lastChunk);
            return lastChunk.StartsWith("IEND"u8) ? path : throw Damaged(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw Damaged(path);
        }
    }

    static InvalidDataException Damaged(string path) =>
        new($"{path} {(File.Exists(path) ? "cannot be read" : "is missing")}.");
}
