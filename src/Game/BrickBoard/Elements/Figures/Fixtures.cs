/*
 * Builds the descriptions of the board's fixtures, with pictures as parts and motions as channels
 * on those parts or on the shared Body. FigureView looks up a bone by the Part object itself, so a
 * channel must use the same instance that the figure lists. Each call makes new parts, except for
 * Pearl, which is one static object. Joints count from the top left of a picture 96 wide, so a
 * part that pivots on the foot has its joint at 48 + Foot.
 */
using Game.BrickBoard.Elements.Machines;
using static Game.BrickBoard.Elements.Figures.Figure;

namespace Game.BrickBoard.Elements.Figures;

/// <summary>The figures in a gold rim, which never leave the board.</summary>
static class Fixtures
{
    public const string SailSkin = "Sail_";
    /// <summary>
    /// The key times of Lotus and Hive stay in ascending order only while this lies between .52 and
    /// .78, because Hive puts Leaves + .04 between .56 and .82.
    /// </summary>
    const float Leaves = StaticBlockFsm.ItemLeavesAt;

    public static readonly Part Pearl = new(Sprites.ClamPearl);

    public static Figure Lotus()
    {
        var flower = new Part(Sprites.Lotus1, Sprites.Lotus2, Sprites.Lotus3) { Joint = new(48, 68), ShowsHp = true };
        return new(flower)
        {
            Plate = Sprites.BrickFixed,
            Foot = 20,
            Chip = Sprites.Petal,
            Idle = [flower.Sway(2.5f, 4)],
            Hit = [flower.Squash((0, 1, 1), (.08f, .8f, .94f), (.22f, 1.2f, 1.1f), (.34f, .97f, .98f), (.44f, 1, 1))],
            // The flower swells until it leaves, and the idle clip that follows brings a new bud.
            LastHit =
            [
                flower.Swell((0, 1), (.08f, .88f), (.3f, 1.2f), (Leaves, 1.3f), (Leaves + .02f, 0), (.8f, 0)),
                flower.Sway(7, Leaves, times: 3),
            ],
        };
    }

    public static Figure Hive()
    {
        var hive = new Part(Sprites.Hive) { Joint = new(48, 76) };
        // Idle holds still for 4 s and then shivers for .4 s. In the hit, the sway writes the
        // rotation and the squash the scale, so both survive when channels for the same property
        // are dropped.
        return new(hive)
        {
            Plate = Sprites.BrickFixed,
            Foot = 28,
            Chip = Sprites.Sparkle,
            Idle = [hive.Turn((0, 0), (4, 0), (4.07f, 2), (4.14f, -2), (4.21f, 2), (4.28f, -2), (4.4f, 0))],
            Hit =
            [
                hive.Sway(8, .5f, times: 3),
                hive.Squash(
                    (0, 1, 1),
                    (.56f, 1.16f, .8f),
                    (Leaves + .04f, .9f, 1.2f),
                    (.82f, 1.04f, .96f),
                    (.92f, 1, 1)
                ),
            ],
        };
    }

    public static Figure Lantern()
    {
        var glow = new Part(Sprites.LanternGlow) { Size = .75f };
        var lit = new Part(Sprites.LanternLit) { Joint = new(48, 12) };
        var unlit = new Part(Sprites.LanternUnlit) { Joint = new(48, 76), Hidden = true };
        // While locking, unlit fades in from .14 to .22 and lit fades out from .17 to .24, so the
        // lantern does not vanish in between. IdleLocked is empty, so the locked idle rests on the
        // last keys of Lock.
        return new(glow, lit, unlit)
        {
            Plate = Sprites.BrickFixed,
            Idle = [lit.Sway(4, 3.2f), glow.Fade((0, 1), (.7f, .75f), (1.3f, .95f), (2.2f, .7f), (3.2f, 1))],
            Lock =
            [
                glow.Swell((0, 1), (.08f, 1.25f), (.24f, 0)),
                lit.Squash((0, 1, 1), (.07f, .96f, 1.08f), (.24f, 1.05f, .6f)),
                lit.Shift((.07f, 0, 0), (.24f, 0, -26)),
                lit.Fade((.17f, 1), (.24f, 0)),
                unlit.Fade((.14f, 0), (.22f, 1)),
            ],
        };
    }

    public static Figure Clam()
    {
        var lid = new Part(Sprites.ClamLid) { Joint = new(48, 58) };
        var bowl = new Part(Sprites.ClamBase);
        var shut = new Part(Sprites.ClamShut) { Joint = new(48, 74), Hidden = true };
        // The shut shell is opaque at .2, just when the lid and the pearl have shrunk to nothing,
        // and only then does the bowl start to fade.
        return new(lid, bowl, Pearl, shut)
        {
            Plate = Sprites.BrickFixed,
            Foot = 26,
            HasPadlock = true,
            Chip = Sprites.Sparkle,
            Idle =
            [
                lid.Squash((0, 1, 1), (1.5f, 1, .92f), (3, 1, 1)),
                Pearl.Shift((0, 0, 0), (1.5f, 0, 2.5f), (3, 0, 0)),
            ],
            Lock =
            [
                lid.Squash((0, 1, 1), (.07f, 1, 1.12f), (.2f, 1, 0)),
                Pearl.Swell((.08f, 1), (.2f, 0)),
                bowl.Fade((.2f, 1), (.26f, 0)),
                shut.Fade((.15f, 0), (.2f, 1)),
                shut.Squash((.15f, 1, .45f), (.26f, .98f, 1.06f), (.32f, 1, 1)),
            ],
        };
    }

    public static Figure Boat()
    {
        // The skin picks this part's page. ShowsHp stays off, since its channel would write the
        // same page in each clip.
        var boat = new Part(Sprites.Boat0, Sprites.Boat1, Sprites.Boat2, Sprites.Boat3, Sprites.Boat4)
        {
            Joint = new(48, 74),
        };
        // The view uses a skin's index as the page, so the names run in page order from "Sail_0"
        // to "Sail_4".
        return new(boat)
        {
            Plate = Sprites.BrickFixed,
            Foot = 26,
            Skins = [.. Enumerable.Range(0, boat.Pages.Count).Select(owner => SailSkin + owner)],
            Chip = Sprites.Collect5,
            Idle = [boat.Sway(4, 2.8f)],
            Hit =
            [
                boat.Turn((0, 0), (.12f, -16), (.32f, 11), (.52f, -6), (.7f, 0)),
                Body.Squash((0, .3f, 1), (.16f, 1.12f, 1.08f), (.3f, 1, 1)),
            ],
        };
    }
}
