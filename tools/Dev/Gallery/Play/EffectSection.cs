/*
 * Shows the image effects on a single page: gifts filled in part from each direction, rows that
 * step through grey, sheen and dissolve, a text bent to a ring, and a burst of petals. Gift makes
 * a new image for each call and lets the caller change it, so no effect carries over to another
 * picture.
 */
using Game;

namespace Dev.Gallery.Play;

/// <summary>Image effects (partial fill, grey, shine, dissolve), text on a ring, and particles.</summary>
sealed class EffectSection : IGallerySection
{
    static readonly ParticleSettings petals = new(Sprites.Petal)
    {
        Life = 1.6f,
        Width = (28, 44),
        Speed = (200, 700),
        Acceleration = new(0, -720),
        Drag = 3,
        Sway = 30,
        Spin = (-90, 90),
    };

    public IEnumerable<GalleryPage> Pages => [new("effects", Effects, "en")];

    static Node Effects()
    {
        // Without wrapping the text stays on one line, so the x of its letters can serve as the
        // distance along the ring.
        var ring = new PageText("Placed letter by letter on a ring", Theme.RowFont) { Wrap = false, Bend = OnRing };
        var particles = new Particles(petals);
        particles.Add(new RunOnStart(() => particles.Burst(200, new Vector2(0, 500))));
        // Goes through the enum itself, so a new fill direction shows up here without a change.
        var fills = Enum.GetValues<FillFrom>()
            .Select(from => Gift(image => (image.FillFrom, image.FillAmount) = (from, .7f)));
        var page = GalleryPage.Layout(
            new Row(Theme.Gap).With([.. fills]),
            Stages((image, amount) => image.Grey = amount),
            Stages((image, amount) => image.Add(new Sheen(SKColors.White.WithAlpha(200)) { Progress = amount })),
            Stages((image, amount) => image.Add(new Dissolve { Amount = amount })),
            new Node { ring }
        );
        return page.With(particles);
    }

    /// <summary>A row that shows an effect in six stages from 0 to 1.</summary>
    static Row Stages(Action<Image, float> apply) =>
        new Row(Theme.Gap).With([.. Enumerable.Range(0, 6).Select(i => Gift(image => apply(image, i / 5f)))]);

    static Image Gift(Action<Image> change)
    {
        var gift = new Image(Sprites.GiftClosed) { Size = new(140) };
        change(gift);
        return gift;
    }

    /// <summary>
    /// Takes x as a length of arc on a circle around (0, -450). A letter at x 0 lands on (0, -150)
    /// and stays upright; one at x 471, about a quarter of the way round, lands near (300, -450),
    /// turned by -90 degrees.
    /// </summary>
    static LetterPose OnRing(Vector2 place)
    {
        const float Radius = 300;
        var angle = place.X / Radius;
        return new(new Vector2(MathF.Sin(angle), MathF.Cos(angle) - 1.5f) * Radius, -angle * 180 / MathF.PI);
    }
}
