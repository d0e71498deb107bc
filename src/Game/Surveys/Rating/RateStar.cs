/*
 * Draws a star button as two stacked images: the unlit star stays in place, and the opacity of the
 * lit one above it shows whether the star is selected.
 */
namespace Game.Surveys.Rating;

public sealed class RateStar : UIButtonScale
{
    const float FadeSeconds = .2f;

    readonly Image lit = new(Sprites.StarOn)
    {
        Anchor = Anchor.Fill,
        Size = default,
        Alpha = 0,
    };

    /// <param name="delay">Seconds before the star pops in with its dialog.</param>
    public RateStar(float delay)
    {
        Size = Sprites.StarOff.Size;
        var star = Add(new Image(Sprites.StarOff) { Size = Size }).With(lit);
        star.Add(new Motion("in", n => n.ScaleTo(1, .18f, Ease.OutBack, from: .6f).After(delay)));
    }

    public bool isSelected
    {
        get;
        set
        {
            // Compares with the old value, so the field is assigned last. A change from false to
            // true fades in, while setting true again puts the opacity at 1 at once.
            if (field == value)
                lit.Alpha = value ? 1 : 0;
            else
                lit.FadeTo(value ? 1 : 0, FadeSeconds);
            field = value;
        }
    }
}
