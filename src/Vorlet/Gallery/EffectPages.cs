/*
 * Shows picture effects in rows, each picture with a different setting, above a text bent to a
 * ring and a burst of particles. Show builds the page from small helpers: Gift makes one picture
 * and applies one change to it, and Pictures lines them up.
 */
using Game;

namespace Vorlet.Gallery;

/// <summary>What can be done with a picture: filled in part, greyed, lit, dissolved; letters on a ring; particles.</summary>
static class EffectPages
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

    public static Node Show()
    {
        var ring = new PageText("Placed letter by letter on a ring", Theme.RowFont) { Wrap = false, Bend = OnRing };
        var particles = new Particles(petals);
        var page = GalleryPage
            .Layout(
                Pictures([
                    .. Enum.GetValues<FillFrom>()
                        .Select(from => Gift(image => (image.FillFrom, image.FillAmount) = (from, .7f))),
                ]),
                Pictures([.. Enumerable.Range(0, 6).Select(i => Gift(image => image.Grey = i / 5f))]),
                Pictures([
                    .. Enumerable
                        .Range(0, 6)
                        .Select(i =>
                            Gift(image => image.Add(new Sheen(SKColors.White.WithAlpha(200)) { Progress = i / 5f }))
                        ),
                ]),
                Pictures([
                    .. Enumerable.Range(0, 6).Select(i => Gift(image => image.Add(new Dissolve { Amount = i / 5f }))),
                ]),
                new Node { ring }
            )
            .With(particles);
        // Added last, but the burst itself waits until the component starts, when the page is in
        // use.
        particles.Add(new Fountain(particles));
        return page;
    }

    sealed class Fountain(Particles particles) : Component
    {
        protected override void OnStart() => particles.Burst(200, new Vector2(0, 500));
    }

    static Row Pictures(Node[] pictures) => new Row(Theme.Gap).With(pictures);

    /// <summary>
    /// Makes a new image on each call, because the change applies to that image alone.
    /// </summary>
    static Image Gift(Action<Image> change)
    {
        var gift = new Image(Sprites.GiftClosed) { Size = new(140) };
        change(gift);
        return gift;
    }

    /// <summary>
    /// Takes the distance along the line as a length of arc and ignores the height. At X = 0 the
    /// letter stands upright at (0, -150); at X = 300 the angle is 1 radian, which gives about
    /// (252, -288) and a turn of -57 degrees. The ring's centre is thus at (0, -450).
    /// </summary>
    static LetterPose OnRing(Vector2 place)
    {
        const float Radius = 300;
        var angle = place.X / Radius;
        return new(new Vector2(MathF.Sin(angle), MathF.Cos(angle) - 1.5f) * Radius, -angle * 180 / MathF.PI);
    }
}
