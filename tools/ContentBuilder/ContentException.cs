using System.Text.Json;

namespace ContentBuilder;

/// <summary>An error in authored content. The build shows the file, the place in it and the reason.</summary>
public sealed class ContentException(string file, string place, string reason) : Exception(reason)
{
    public ContentException(string file, int line, string reason)
        : this(file, line.ToString(), reason) { }

    public ContentException(string file, JsonException cause)
        : this(file, (int)(cause.LineNumber ?? 0) + 1, cause.Message) { }

    /// <summary>Formats the error so that MSBuild and editors recognise it; the place need not be a line.</summary>
    public override string ToString() =>
        int.TryParse(place, out _) ? $"{file}({place}): error: {Message}" : $"{file}: error: {place}: {Message}";
}
