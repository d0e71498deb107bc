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
            throw new InvalidDataException($"{path} {(File.Exists(path) ? "cannot be read" : "is missing")}.");
        }
    }
}
