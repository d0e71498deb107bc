/*
 * Builds the descriptions of what can be broken or collected, for FigureView to turn into bones
 * and clips. A Hit given here replaces the default squash and turn entirely, while Collect is
 * joined with the shared collecting motion and overrides it only for the same property of the same
 * part. MossCurl is static, so the Moss figures share that one key to their curl.
 */
using static Game.BrickBoard.Elements.Figures.Figure;

namespace Game.BrickBoard.Elements.Figures;

/// <summary>The figures that lie on the board until they are broken or collected.</summary>
static class Things
{
    public static readonly Part MossCurl = new(Sprites.MossCurl) { Joint = new(22, 44), Offset = new(14, 30) };

    public static Figure Item()
    {
        var numbers = Enumerable.Range(Sprites.Collect.First, Sprites.Collect.Last).ToArray();
        var item = new Part([.. numbers.Select(number => Sprites.Collect[number])]);
        // The view finds a picture by its skin's index, so Skins and the part's pages must both
        // follow the order of numbers.
        return new(item)
        {
            Plate = Sprites.TilePorcelain,
            Skins = [.. numbers.Select(number => ItemAniController.SkinCube + number)],
            Collect = [item.Sway(12, .8f, times: 2)],
        };
    }

    /// <summary>What a lotus, a hive or a clam gives.</summary>
    public static Figure Gift(Sprite sprite) =>
        new(new Part(sprite))
        {
            Collect = [Body.Swell((0, .55f), (.25f, 1.1f), (.8f, .72f)), Body.Sway(10, .8f, times: 2)],
        };

    public static Figure Slab(int columns, int rows)
    {
        var slab = new Part(Sprites.All[$"slab-{columns}x{rows}"]);
        // A slab of 3 by 2 gets 1/3: collecting shrinks it to a third by .2 s and to .22 by .8 s.
        var small = 1f / Math.Max(columns, rows);
        return new(slab)
        {
            Frame = slab.Pages[0].Size,
            Breathes = false,
            HasBeads = true,
            Chip = Sprites.ChipChina,
            Hit =
            [
                Body.Swell((0, 1), (.06f, .9f), (.18f, 1.03f), (.28f, 1)),
                Body.Shift((0, 0, 0), (.06f, -4, 0), (.13f, 3, 0), (.2f, -2, 0), (.28f, 0, 0)),
            ],
            Collect = [Body.Swell((0, 1), (.2f, small), (.8f, small * .66f)), Body.Sway(10, .8f)],
        };
    }

    public static Figure Ice()
    {
        // At three hit points page 2 shows, and "hit3" changes it to page 1 at .08 s, while the
        // body is already fading.
        var ice = new Part(Sprites.Ice1, Sprites.Ice2, Sprites.Ice3) { ShowsHp = true };
        var glint = new Part(Sprites.Sparkle)
        {
            Offset = new(24, 24),
            Size = .7f,
            Hidden = true,
        };
        // The glint is hidden at rest and appears only in the last .6 s of the 5 s idle. Its scale
        // of 1 there means .7, its Size.
        return new(ice, glint)
        {
            Breathes = false,
            Chip = Sprites.ChipIce,
            ChipCount = 5,
            Idle =
            [
                glint.Fade((4.4f, 0), (4.7f, 1), (5, 0)),
                glint.Swell((4.4f, .2f), (4.7f, 1), (5, .2f)),
                glint.Turn((4.4f, 0), (5, 90)),
            ],
            Hit = [Body.Swell((0, 1), (.06f, .94f), (.2f, 1.2f)), Body.Fade((.06f, 1), (.2f, 0))],
        };
    }

    /// <summary>
    /// Growth builds its first channel by hand because Swell takes no easing, and OutBack is set on
    /// its first key.
    /// </summary>
    public static Figure Moss() =>
        new(new(Sprites.Moss), MossCurl)
        {
            Chip = Sprites.ChipMoss,
            ChipCount = 5,
            Idle = [MossCurl.Sway(9, 2.6f)],
            Hit = [Body.Swell((0, 1), (.08f, 1.12f), (.3f, .2f)), Body.Fade((.14f, 1), (.3f, 0))],
            Growth =
            [
                new(Body, Property.Scale, [new(0, .3f, Ease.OutBack), new(.4f, 1)]),
                Body.Turn((0, -30), (.4f, 0)),
                MossCurl.Swell((.15f, 0), (.4f, 1)),
            ],
        };
}
