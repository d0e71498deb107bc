/*
 * Builds the figures of the living entities. Each method makes fresh parts and returns a Figure
 * whose clips, such as Idle and Collect, are lists of channels that play together. A channel's
 * keys give the time first and then the values, in rising order of time, so to shift a beat such
 * as a landing, shift it in each channel that follows it. Body, Ground, Beads and Ripple come from
 * Figure. Frog and Rabbit share one leap, so a change to it alters both, and Rings makes the
 * ripples for that leap and for the koi.
 */
using static Game.BrickBoard.Elements.Figures.Figure;

namespace Game.BrickBoard.Elements.Figures;

/// <summary>The figures that live: they fidget at rest, and most of them move or hide between rounds.</summary>
static class Creatures
{
    /// <summary>A crouch, the flight, and a landing at half a second that sends a ring out.</summary>
    static readonly Channel[] leap =
    [
        Body.Squash(
            (0, 1, 1),
            (.1f, 1.18f, .72f),
            (.24f, 1.1f, 1.4f),
            (.46f, 1.1f, 1.2f),
            (.56f, 1.22f, .74f),
            (.68f, .95f, 1.08f),
            (.8f, 1, 1)
        ),
        Ground.Fade((0, 1), (.08f, 1), (.16f, 0), (.46f, 0), (.54f, 1)),
        Ground.Swell((0, 1), (.16f, .7f), (.46f, .7f), (.6f, 1)),
        Beads.Fade((0, 1), (.12f, 0), (.5f, 0), (.6f, 1)),
        .. Rings(at: .48f, seconds: .4f),
    ];

    /// <summary>
    /// Mind the capitals: the local body is one part, while Body comes from Figure. Idle sways the
    /// part; Move and Collect sway the other.
    /// </summary>
    public static Figure Koi()
    {
        var tail = new Part(Sprites.KoiTail) { Joint = new(47, 60) };
        var fins = new Part(Sprites.KoiFins) { Joint = new(48, 32) };
        var body = new Part(Sprites.KoiBody) { Joint = new(48, 45) };
        return new(tail, fins, body)
        {
            Plate = Sprites.BrickPond,
            HasBeads = true,
            Heading = 50,
            Chip = Sprites.Collect5,
            Idle = [tail.Sway(10, 1.6f), body.Sway(-2, 1.6f), fins.Squash((0, 1, 1), (.8f, .84f, 1.06f), (1.6f, 1, 1))],
            Move =
            [
                tail.Sway(24, 1, times: 3),
                Body.Sway(-7, 1, times: 3),
                fins.Squash((0, 1, 1), (.2f, .7f, 1.1f), (.7f, .8f, 1), (1, 1, 1)),
                .. Rings(at: 0, seconds: .6f),
            ],
            Collect = [tail.Sway(26, .8f, times: 4), Body.Sway(-12, .8f, times: 2)],
        };
    }

    public static Figure Frog()
    {
        var frog = new Part(Sprites.FrogSit, Sprites.FrogLeap) { Joint = new(48, 76) };
        // Move shows the second picture from .14 to .5 seconds, just outside the stretch from .16
        // to .46 in which the leap has Ground faded out. Collect shows it from the start.
        return new(frog)
        {
            Plate = Sprites.BrickPond,
            Foot = 28,
            HasBeads = true,
            Chip = Sprites.Collect5,
            // It croaks twice, now and then.
            Idle =
            [
                frog.Squash(
                    (0, 1, 1),
                    (3.6f, 1, 1),
                    (3.75f, 1.09f, .94f),
                    (3.9f, 1, 1),
                    (4.05f, 1.09f, .94f),
                    (4.3f, 1, 1)
                ),
            ],
            Move = [frog.Show((0, 0), (.14f, 1), (.5f, 0)), .. leap],
            Collect = [frog.Show((0, 1))],
        };
    }

    public static Figure Rabbit()
    {
        var ears = new Part(Sprites.RabbitEars) { Joint = new(48, 40) };
        // In Move the ears work against the body: they are pressed to .7 at .25, when the leap has
        // the body stretched to about 1.4, and spring up to 1.2 as it lands. Both are at rest at
        // .8.
        return new(ears, new(Sprites.RabbitBody))
        {
            Plate = Sprites.BrickMeadow,
            Foot = 32,
            HasBeads = true,
            Chip = Sprites.Petal,
            Idle = [ears.Turn((0, 0), (2.9f, 0), (3.02f, 10), (3.16f, -7), (3.3f, 4), (3.5f, 0))],
            Move = [ears.Squash((0, 1, 1), (.25f, 1, .7f), (.48f, 1, 1.2f), (.6f, 1.1f, .7f), (.8f, 1, 1)), .. leap],
            Collect = [ears.Sway(14, .8f, times: 3)],
        };
    }

    public static Figure Turtle()
    {
        var feet = new Part(Sprites.TurtleFeet) { Joint = new(42, 56) };
        var head = new Part(Sprites.TurtleHead) { Joint = new(62, 56) };
        var shell = new Part(Sprites.TurtleShell) { Joint = new(42, 64) };
        var shut = new Part(Sprites.TurtleShut) { Joint = new(48, 74), Hidden = true };
        // In Lock the shut shell is fully in at .21, while the open one fades from .2 to .24, so
        // at no moment are both gone. Head and feet have vanished by .2, before the open shell
        // starts to fade.
        return new(feet, head, shell, shut)
        {
            Plate = Sprites.BrickPond,
            Foot = 24,
            HasBeads = true,
            HasPadlock = true,
            Chip = Sprites.Collect5,
            Idle = [head.Sway(7, 4), feet.Sway(3, 4, times: 2)],
            Lock =
            [
                head.Shift((0, 0, 0), (.2f, -20, -4)),
                head.Swell((0, 1), (.2f, .5f)),
                head.Fade((.16f, 1), (.2f, 0)),
                feet.Swell((0, 1), (.2f, 0)),
                shell.Shift((0, 0, 0), (.2f, 6, -2)),
                shell.Fade((.2f, 1), (.24f, 0)),
                shut.Fade((.15f, 0), (.21f, 1)),
                Body.Squash((0, 1, 1), (.16f, 1, 1), (.23f, 1.08f, .9f), (.32f, 1, 1)),
            ],
            Collect = [feet.Sway(14, .8f, times: 4), head.Sway(10, .8f, times: 2)],
        };
    }

    public static Figure Ladybird()
    {
        var beetle = new Part(Sprites.Ladybird, Sprites.LadybirdFly) { Joint = new(48, 50) };
        // In Move the flying picture gives way at .82, just before Body, swollen to 1.3 on the
        // way, dips to .96 at .85 and settles.
        return new(beetle)
        {
            HasBeads = true,
            Heading = 0,
            Chip = Sprites.Petal,
            Idle = [beetle.Turn((0, 0), (1.6f, 0), (1.9f, 12), (3.2f, 12), (3.5f, -9), (4.7f, -9), (5, 0))],
            Move =
            [
                beetle.Show((0, 0), (.06f, 1), (.82f, 0)),
                beetle.Sway(4, .8f, times: 8),
                Body.Swell((0, 1), (.3f, 1.3f), (.85f, .96f), (1, 1)),
            ],
            Collect = [beetle.Show((0, 1)), beetle.Sway(5, .8f, times: 8)],
        };
    }

    public static Figure Otter()
    {
        var pool = new Part(Sprites.OtterPool) { Joint = new(48, 74) };
        var otter = new Part(Sprites.Otter) { Joint = new(48, 74) };
        var paws = new Part(Sprites.OtterPaws) { Joint = new(48, 76) };
        var bubbles = new Part(Sprites.OtterBubbles) { Joint = new(48, 68), Hidden = true };
        // In IdleLocked the bubbles are faded out at both ends, so their jump back from 8 to -4 is
        // not seen when the clip repeats. Move starts with otter, paws and beads at 0, as Lock
        // leaves them, and the pool grows from nothing because GophersAniController changes the
        // position in one step.
        return new(pool, otter, paws, bubbles)
        {
            Foot = 26,
            HasBeads = true,
            Chip = Sprites.Collect5,
            Idle = [otter.Turn((0, 0), (1.4f, 0), (1.9f, 7), (2.8f, 7), (3.4f, -6), (4.1f, -6), (4.6f, 0))],
            IdleLocked =
            [
                bubbles.Shift((0, 0, -4), (1.8f, 0, 8)),
                bubbles.Swell((0, .7f), (1.8f, 1.05f)),
                bubbles.Fade((0, 0), (.3f, 1), (1.4f, 1), (1.8f, 0)),
            ],
            Lock =
            [
                otter.Squash((0, 1, 1), (.08f, .94f, 1.14f), (.24f, .7f, 0)),
                paws.Swell((.12f, 1), (.22f, 0)),
                pool.Swell((.14f, 1), (.24f, 1.12f), (.36f, 1)),
                bubbles.Fade((.2f, 0), (.36f, 1)),
                Beads.Fade((0, 0)),
            ],
            // It moves only while it is under water: a new pool opens, and it comes up afterwards.
            Move =
            [
                otter.Swell((0, 0)),
                paws.Swell((0, 0)),
                Beads.Fade((0, 0)),
                pool.Swell((0, 0), (.22f, 1.12f), (.34f, 1)),
                bubbles.Fade((.1f, 0), (.3f, 1)),
            ],
            Collect = [pool.Fade((0, 1), (.15f, 0)), otter.Sway(8, .8f, times: 2)],
        };
    }

    public static Figure Jelly(int columns, int rows)
    {
        // There must be a sprite for the size, such as "jelly-2x3" for 2 columns and 3 rows.
        var sprite = Sprites.All[$"jelly-{columns}x{rows}"];
        // The foot is measured from the middle, and the joint marks the same height from the top:
        // in a sprite 200 high they are 84 and 184.
        var foot = sprite.Size.Y / 2 - 16;
        var jelly = new Part(sprite) { Joint = new(sprite.Size.X / 2, sprite.Size.Y - 16) };
        // The face grows with the shorter side: 1 cell gives .8, and 2 give 1.2.
        var face = new Part(Sprites.JellyFace, Sprites.JellyFaceHit) { Size = .4f + .4f * Math.Min(columns, rows) };
        // It shrinks to a little more than a cell on its way to the target.
        var small = 1.1f / Math.Max(columns, rows);
        // Hit starts to fade the jelly at .16, when ComboAniController has its cells fully in at
        // .15, so keep the two in step. In Collect each shift is the foot times (1 - scale) at the
        // same moment, which holds the middle in place while Body is scaled about its foot; change
        // both channels together. A jelly of 2 by 2 has a small of .55 and goes through the scales
        // .2, .825 and .44.
        return new(jelly, face)
        {
            Plate = Sprites.JellyDish with { Border = new(32) },
            Frame = sprite.Size,
            Foot = foot,
            Idle =
            [
                jelly.Squash((0, 1, 1), (1, 1.02f, .975f), (2, 1, 1), (3, 1.02f, .975f), (4, 1, 1)),
                face.Shift((0, 0, 0), (1.1f, 0, -3), (2.1f, 0, 0), (3.1f, 0, -3), (4, 0, 0)),
                face.Squash((3.5f, 1, 1), (3.58f, 1.04f, .6f), (3.68f, 1, 1)),
            ],
            Hit =
            [
                Body.Squash((0, 1, 1), (.08f, 1.1f, .84f), (.18f, .96f, 1.05f), (.28f, 1, 1)),
                face.Show((0, 1)),
                face.Fade((.2f, 1), (.28f, 0)),
                jelly.Fade((.16f, 1), (.28f, 0)),
            ],
            Cover =
            [
                jelly.Fade((0, 0), (.12f, 1)),
                face.Fade((.05f, 0), (.18f, 1)),
                Body.Squash((0, 1, 1), (.12f, 1.08f, .9f), (.24f, .96f, 1.06f), (.34f, 1.02f, .98f), (.42f, 1, 1)),
            ],
            Collect =
            [
                Body.Swell((0, .2f), (.16f, small * 1.5f), (.8f, small * .8f)),
                Body.Shift(
                    (0, 0, foot * .8f),
                    (.16f, 0, foot * (1 - small * 1.5f)),
                    (.8f, 0, foot * (1 - small * .8f))
                ),
                Body.Sway(8, .8f, times: 2),
            ],
        };
    }

    /// <summary>
    /// The ring fades in within .05 seconds, so the duration must be longer than that to keep the
    /// keys in order. For the leap they fall at .48, .53 and .88, a little after the body has come
    /// to rest at .8.
    /// </summary>
    static Channel[] Rings(float at, float seconds) =>
        [Ripple.Swell((at, .4f), (at + seconds, 1.1f)), Ripple.Fade((at, 0), (at + .05f, .9f), (at + seconds, 0))];
}
