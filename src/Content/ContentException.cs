namespace Content;

/// <summary>Something that people wrote is wrong. The build shows the file, the place in it and the reason.</summary>
public sealed class ContentException(string file, string place, string reason) : Exception(reason)
{
    public ContentException(string file, int line, string reason)
        : this(file, line.ToString(), reason) { }

    /// <summary>The form in which the build and the editors look for errors. A place that is no line number is told in words.</summary>
    public override string ToString() =>
        int.TryParse(place, out _) ? $"{file}({place}): error: {Message}" : $"{file}: error: {place}: {Message}";
}
