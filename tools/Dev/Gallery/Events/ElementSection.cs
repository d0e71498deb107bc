/*
 * Draws elements at rest and in motion on pages with a hand-made grid. A motion becomes a strip of
 * nine stages of the same element, each of which starts the same task at a different time, so that
 * one picture taken at Seconds shows nine moments of it. Strips puts a strip on a row, Jellies
 * wraps large ones over several rows, and both get their stages from Frame. At turns grid
 * positions into page positions.
 */
using Dev.Bricks;
using Game;
using Game.BrickBoard.Elements;

namespace Dev.Gallery.Events;

/// <summary>Every element of the brick board in every state, and each of its motions as a strip of frames.</summary>
sealed class ElementSection : IGallerySection
{
    /// <summary>
    /// The grid is 9 times (96 + 18) = 1026 wide, and At takes half of that, 513, off x; a change
    /// to Frames, Cell or Gap needs a new number there.
    /// </summary>
    const int Frames = 9;
    const float Cell = 96;
    const float Gap = 18;
    /// <summary>
    /// Both the time at which the picture is taken and the base for the delays in Frame, so the two
    /// must stay equal. A strip must not last longer, or its last frames would need a negative
    /// delay.
    /// </summary>
    const float Seconds = 2.5f;

    /// <summary>A task for an element, and the seconds that its strip covers.</summary>
    sealed record Strip(FigureSample Element, Func<FigureStage, CubeAniTask> Task, float Seconds);

    /// <summary>
    /// The task is a function of the stage because each frame has a stage of its own and cannot
    /// share a running task.
    /// </summary>
    static readonly Strip[] hits =
    [
        new(new(1), stage => stage.Hit(), .26f),
        new(new(4), stage => stage.Hit(), .8f),
        new(new(9), stage => stage.Hit(), .4f),
        new(new(2, Hp: 1), stage => stage.Hit(), 1.1f),
        new(new(13), stage => stage.Hit(), .5f),
        new(new(11), stage => stage.Hit(), .25f),
        new(new(14), stage => stage.Hit(), .8f),
        new(new(19), stage => stage.Hit(), .35f),
        new(new(24), stage => stage.Hit(2), 1.1f),
        new(new(25), stage => stage.Hit(), .4f),
        new(new(10), stage => stage.Hit(), 1.1f),
        new(new(15), stage => stage.Hit(), 1.1f),
        new(new(17), stage => stage.Hit(), 1.1f),
        new(new(30), stage => stage.Hit(), 1.1f),
        new(new(30, Locked: true), stage => stage.Hit(0), .32f),
    ];
    /// <summary>
    /// Lock motions come in pairs: the element that unlocks starts out with Locked: true, so that
    /// there is a state to leave.
    /// </summary>
    static readonly Strip[] changes =
    [
        new(new(30), stage => stage.Lock(true), .34f),
        new(new(30, Locked: true), stage => stage.Lock(false), .34f),
        new(new(17), stage => stage.Lock(true), .38f),
        new(new(17, Locked: true), stage => stage.Lock(false), .38f),
        new(new(33), stage => stage.Lock(true), .26f),
        new(new(33, Locked: true), stage => stage.Lock(false), .26f),
        new(new(34), stage => stage.Lock(true), .34f),
        new(new(34, Locked: true), stage => stage.Lock(false), .34f),
        new(new(34), stage => stage.Gives(hpTo: 1), .7f),
        new(new(31), stage => stage.Hit(), .46f),
        new(new(31, Hp: 1), stage => stage.Gives(hpTo: 3), 1.05f),
        new(new(36), stage => stage.Gives(hpTo: 1), 1.05f),
        new(new(35), stage => stage.ChangeOwner(2), .7f),
        new(new(19), stage => stage.Grow(), .42f),
    ];
    static readonly Strip[] moves =
    [
        new(new(24), stage => stage.Move(new(0, 1)), 1),
        new(new(16), stage => stage.Move(new(0, 1)), 1),
        new(new(25), stage => stage.Move(new(0, 1)), .8f),
        new(new(10), stage => stage.Move(new(0, 1)), .8f),
        new(new(18, Locked: true), stage => stage.Move(new(0, 1)), .36f),
    ];
    static readonly Strip[] jellies =
    [
        new(new(29), stage => stage.Hit(0), 1.5f),
        new(new(28), stage => stage.Hit(0), 1.35f),
        new(new(26), stage => stage.Hit(), 1.3f),
    ];

    /// <summary>
    /// Row heights suit the number of strips: 15 rows of 114 make 1710, 14 of 132 make 1848, and 5
    /// of 355.2 make 1776. The moves get the tallest rows because the figure leaves its place.
    /// </summary>
    public IEnumerable<GalleryPage> Pages =>
        [
            new("elements-states", States, "en"),
            Page("elements-hits", hits, rowHeight: Cell + Gap),
            Page("elements-changes", changes, rowHeight: Cell + 2 * Gap),
            Page("elements-moves", moves, rowHeight: 3.7f * Cell),
            new("elements-jelly", Jellies, "en") { Seconds = Seconds },
        ];

    static Node States()
    {
        var page = Backdrop();
        var (x, y, rowHeight) = (0f, 0f, 0f);
        foreach (var sample in FigureSample.All)
        {
            var size = sample.Size * Cell + new Vector2(Gap);
            // Wraps before placing, when the sample would pass the right edge. The new row starts
            // below the tallest sample of the last one, and its own height starts again from zero.
            if (x + size.X > Frames * (Cell + Gap))
                (x, y, rowHeight) = (0, y + rowHeight, 0);
            // x and y mark the top left corner of the free space, while a stage is placed by its
            // centre, hence the halves.
            page.Add(new FigureStage(sample) { Position = At(x + size.X / 2, y + size.Y / 2) });
            x += size.X;
            rowHeight = Math.Max(rowHeight, size.Y);
        }
        return page;
    }

    static GalleryPage Page(string name, Strip[] strips, float rowHeight) =>
        new(name, () => Strips(strips, rowHeight), "en") { Seconds = Seconds };

    static Node Strips(Strip[] strips, float rowHeight)
    {
        var page = Backdrop();
        // Index pairs each strip with its row number, and Add returns the stage so that its
        // position can be set at once.
        foreach (var (row, strip) in strips.Index())
            for (var frame = 0; frame < Frames; frame++)
                page.Add(Frame(strip, frame)).Position = At((frame + .5f) * (Cell + Gap), (row + .5f) * rowHeight);
        return page;
    }

    /// <summary>The frames of each jelly fill a square, in reading order.</summary>
    static Node Jellies()
    {
        var page = Backdrop();
        var top = 0f;
        foreach (var strip in jellies)
        {
            var pitch = strip.Element.Size * Cell + new Vector2(10);
            // An element three cells wide has a pitch of 298, and 1026 / 298 cuts down to 3, so
            // nine frames take three rows. The pitch must not exceed 1026, or the divisions by
            // perRow would meet zero.
            var perRow = (int)(Frames * (Cell + Gap) / pitch.X);
            for (var frame = 0; frame < Frames; frame++)
                page.Add(Frame(strip, frame)).Position = At(
                    (frame % perRow + .5f) * pitch.X,
                    top + (frame / perRow + .5f) * pitch.Y
                );
            // The division is done in float and rounded up, so a row that is only partly filled
            // still takes its full height.
            top += MathF.Ceiling(Frames / (float)perRow) * pitch.Y;
        }
        return page;
    }

    /// <summary>Each frame starts its task so late that the picture catches it at its own moment.</summary>
    static FigureStage Frame(Strip strip, int frame)
    {
        var stage = new FigureStage(strip.Element);
        // Frame 0 starts as the picture is taken and frame 8 a whole strip earlier. With a strip
        // of .8, frame 4 starts at 2.5 - .4 = 2.1 and has run for .4.
        var start = Seconds - strip.Seconds * frame / (Frames - 1);
        return stage.With(new RunOnStart(() => stage.View.After(start, () => stage.View.SetState(strip.Task(stage)))));
    }

    static Node Backdrop() => new Image(Sprites.PageEvent) { Anchor = Anchor.Fill };

    /// <summary>
    /// Moves the origin to the top left: x is centred on the page, and y is subtracted because it
    /// grows downwards in the grid but upwards on the page.
    /// </summary>
    static Vector2 At(float x, float y) => new(x - 513, 930 - y);
}
