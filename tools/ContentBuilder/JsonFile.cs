using System.Text.Json;

namespace ContentBuilder;

static class JsonFile
{
    /// <summary>Reads an authored file. A mistake in it fails the build with the file and the line.</summary>
    public static T Read<T>(string file, JsonSerializerOptions? options = null)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(File.ReadAllBytes(file), options ?? JsonSerializerOptions.Web)
                ?? throw new ContentException(file, 1, "The file holds only null");
        }
        catch (FileNotFoundException)
        {
            throw new ContentException(file, 1, "This file is missing");
        }
        catch (JsonException e)
        {
            throw new ContentException(file, e);
        }
    }
}
