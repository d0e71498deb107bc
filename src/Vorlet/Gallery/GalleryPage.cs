namespace Vorlet.Gallery;

/// <summary>A page of the gallery: something to look at, in the languages that it is worth seeing in.</summary>
public sealed record GalleryPage(string Name, Func<Node> Show, params string[] Languages)
{
    /// <summary>How long it moves before the picture is taken.</summary>
    public float Seconds { get; init; } = .5f;

    /// <summary>What is on a shelf stands on the classic page.</summary>
    public static Node Layout(params ReadOnlySpan<Node> rows)
    {
        var column = new Column(Theme.Gap, new(Theme.Margin, 0)) { Size = new(1080, 0) };
        foreach (var row in rows)
            column.Add(row);
        return new Image(Game.Sprites.PageClassic) { Anchor = Anchor.Fill }.With(column);
    }
}
