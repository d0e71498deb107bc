namespace Dev.Gallery;

/// <summary>A view or a group of widgets that the gallery draws once in each of the languages.</summary>
public sealed record GalleryPage(string Name, Func<Node> Show, params string[] Languages)
{
    /// <summary>One language for each writing system whose letters need different room.</summary>
    public static readonly string[] WritingSystems = ["en", "ar", "ja", "hi", "th"];

    /// <summary>How long the page runs before the picture is taken.</summary>
    public float Seconds { get; init; } = .5f;

    public static IEnumerable<GalleryPage> All =>
        Implementations.Of<IGallerySection>().SelectMany(static section => section.Pages);

    /// <summary>Stacks the rows on the background of the classic page.</summary>
    public static Node Layout(params ReadOnlySpan<Node> rows)
    {
        var column = new Column(Theme.Gap, new(Theme.Margin, 0)) { Size = new(1080, 0) };
        foreach (var row in rows)
            column.Add(row);
        return new Image(Game.Sprites.PageClassic) { Anchor = Anchor.Fill }.With(column);
    }
}
