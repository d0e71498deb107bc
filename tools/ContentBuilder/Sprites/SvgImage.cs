using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Svg;
using Svg.Skia;

namespace ContentBuilder.Sprites;

/// <summary>An SVG file, ready to be drawn at any density. Its view box is its size on the canvas.</summary>
sealed partial class SvgImage(string name, int width, int height, SKSvg svg)
{
    [GeneratedRegex(@"url\(#([^)]+)\)")]
    private static partial Regex Reference { get; }

    /// <summary>Attributes that rightly draw nothing.</summary>
    [GeneratedRegex("^(class|lang|role|tabindex|focusable|baseProfile|(aria|data)-.*)$")]
    private static partial Regex Annotation { get; }

    public string Name => name;
    public int Width => width;
    public int Height => height;

    public void Draw(SKCanvas canvas) => canvas.DrawPicture(svg.Picture);

    public byte[] ToPng(int density) => ToPng(width, height, density, Draw);

    /// <summary>The size is in units of the canvas, the density in pixels for each of them.</summary>
    public static byte[] ToPng(int width, int height, int density, Action<SKCanvas> draw)
    {
        using var bitmap = new SKBitmap(width * density, height * density);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(density);
        draw(canvas);
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    public static SvgImage Read(string file)
    {
        var root = Parse(file);
        var box = root.Attribute("viewBox")
            ?.Value.Split(' ')
            .Select(static n => int.TryParse(n, out var number) ? number : -1)
            .ToArray();
        if (root.Name.LocalName != "svg" || box is not [0, 0, > 0, > 0])
            throw new ContentException(
                file,
                LineOf(root),
                "A sprite is an <svg> with viewBox=\"0 0 WIDTH HEIGHT\" in whole units"
            );
        CheckReferences(file, root);
        var svg = new SKSvg();
        if (svg.Load(file) == null)
            throw new ContentException(file, 1, "Nothing in this file can be drawn");
        CheckNames(file, root, svg.SourceDocument!);
        return new(Path.GetFileNameWithoutExtension(file), box[2], box[3], svg);
    }

    static XElement Parse(string file)
    {
        try
        {
            return XDocument.Load(file, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException e)
        {
            throw new ContentException(file, e.LineNumber, e.Message);
        }
    }

    /// <summary>A gradient that is not there would silently leave a hole in the picture.</summary>
    static void CheckReferences(string file, XElement root)
    {
        var ids = root.Descendants().Select(static e => e.Attribute("id")?.Value).ToHashSet();
        foreach (var attribute in root.Descendants().Attributes())
            if (Reference.Match(attribute.Value) is { Success: true } match && !ids.Contains(match.Groups[1].Value))
                throw new ContentException(
                    file,
                    LineOf(attribute),
                    $"'{match.Groups[1].Value}' is used but not defined"
                );
    }

    /// <summary>The renderer passes over an element or attribute that it does not know.</summary>
    static void CheckNames(string file, XElement root, SvgDocument read)
    {
        foreach (var (written, element) in root.DescendantsAndSelf().Zip(read.Descendants().Prepend(read)))
        {
            if (element is SvgUnknownElement)
                throw new ContentException(file, LineOf(written), $"Nothing draws '{written.Name.LocalName}'");
            if (element is NonSvgElement)
                continue; // a drawing program's own notes, as are attributes with a namespace
            foreach (var attribute in written.Attributes().Where(static each => each.Name.NamespaceName == ""))
                if (
                    element.CustomAttributes.ContainsKey(attribute.Name.LocalName)
                    && !Annotation.IsMatch(attribute.Name.LocalName)
                )
                    throw new ContentException(file, LineOf(attribute), $"Nothing draws '{attribute.Name}'");
        }
    }

    static int LineOf(XObject at) => ((IXmlLineInfo)at).LineNumber;
}
