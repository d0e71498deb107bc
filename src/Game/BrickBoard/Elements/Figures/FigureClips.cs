/*
 * Turns a clip's name and a figure's description into the channels of one clip. FigureView parses
 * the name with ClipName.Parse, passes the result to ChannelsOf and binds the channels to its
 * bones. ChannelsOf lists the hit points first, then the motion, then the locked look, and this
 * order decides which of two rival channels survives.
 */
using System.Text.RegularExpressions;
using static Game.BrickBoard.Elements.Figures.Figure;

namespace Game.BrickBoard.Elements.Figures;

/// <summary>What a clip's name says: "shell_hitlock2" is a hit on a locked shell that has two hit points.</summary>
readonly partial record struct ClipName(string Motion, bool Locked, int? Hp)
{
    public static ClipName Parse(string name) =>
        Pattern().Match(name) is { Success: true, Groups: var parts }
            ? new(parts[1].Value, parts[2].Success, parts[3].Success ? int.Parse(parts[3].Value) : null)
            : throw new KeyNotFoundException($"No figure has a clip '{name}'.");

    /// <summary>
    /// Only the end is anchored, so an element's name may itself contain underscores. In
    /// "clam_lock2" the lock is the motion and Locked stays false; in "clam_idlelock2" it follows a
    /// motion and sets Locked.
    /// </summary>
    [GeneratedRegex(@"_(idle|hit|lock|unlock|move|collect|growth|cover)(lock)?(\d+)?$")]
    private static partial Regex Pattern();
}

/// <summary>Makes a figure's clips: one of its motions, together with the look of its hit points and its lock.</summary>
static class FigureClips
{
    const float Flight = BaseAniController.FlightSeconds;

    /// <summary>The moment of a hit at which the lost hit point disappears.</summary>
    public const float Impact = .08f;

    static readonly Channel[] collected =
    [
        Body.Swell((0, 1), (.18f, 1.3f), (.55f, 1.15f), (Flight, .8f)),
        Ground.Swell((0, 1), (.16f, .5f)),
        Ground.Fade((0, 1), (.14f, 0)),
    ];
    static readonly Channel[] knocked = [Body.Turn((0, 0), (.15f, -9), (.35f, 8), (.55f, -4), (.75f, 0))];
    static readonly Channel[] padlockShuts =
    [
        Padlock.Fade((0, 0), (.1f, 0), (.2f, 1)),
        Padlock.Swell((0, .4f), (.1f, .4f), (.22f, 1.25f), (.32f, 1)),
    ];

    /// <summary>Of two channels for the same property of a part, the earlier one counts.</summary>
    public static IEnumerable<Channel> ChannelsOf(Figure figure, ClipName clip, int fullHp)
    {
        Channel[] locking = figure.HasPadlock ? [.. figure.Lock, .. padlockShuts] : figure.Lock;
        IEnumerable<Channel> motion = clip switch
        {
            { Motion: "idle" } => clip.Locked ? figure.IdleLocked : figure.Idle,
            { Motion: "hit", Locked: true } => knocked,
            { Motion: "hit", Hp: 1 } => figure.LastHit ?? figure.Hit,
            { Motion: "hit" } => figure.Hit,
            { Motion: "lock" } => locking,
            { Motion: "unlock" } => [.. figure.Unlock, .. Reversed(locking)],
            { Motion: "move" } => figure.Move,
            { Motion: "growth" } => figure.Growth,
            { Motion: "cover" } => figure.Cover,
            _ => [.. figure.Collect, .. collected],
        };
        // Takes the last key of each locking channel, moved to time 0, so that a locked clip keeps
        // the locked look wherever its own motion leaves that property alone.
        var lockedLook = clip.Locked ? locking.Select(channel => channel.Held) : [];
        return HitPoints(figure, clip, fullHp)
            .Concat(motion)
            .Concat(lockedLook)
            .DistinctBy(channel => (channel.Part, channel.Property));
    }

    static IEnumerable<Channel> HitPoints(Figure figure, ClipName clip, int fullHp)
    {
        var before = clip.Hp ?? 1;
        // A locked hit costs nothing, while an unlocked "hit2" goes from 2 to 1. A name without a
        // number counts as 1.
        var after = clip is { Motion: "hit", Locked: false } ? before - 1 : before;
        foreach (var part in figure.Parts.Append(Beads).Where(part => part.ShowsHp))
        {
            // Pages start at 0 for one hit point. With the four pages of Beads, 7 gives page 3,
            // and 0 gives page 0.
            float PageFor(int hp) => Math.Clamp(hp, 1, part.Pages.Count) - 1;
            yield return part.Show((0, PageFor(before)), (Impact, PageFor(after)));
        }
        if (!figure.HasBeads || clip.Hp == null || Math.Max(before, fullHp) < 2)
            yield return Beads.Fade((0, 0));
        else if (after == 0)
            yield return Beads.Fade((0, 1), (Impact, 0));
    }

    static IEnumerable<Channel> Reversed(Channel[] motion)
    {
        // The longest channel sets the length for all, which keeps their timing against each
        // other. The clam locks in .32 s, so its bowl's fade from .2 to .26 runs from .06 to .12
        // in reverse. An empty motion has length 0.
        var length = motion.Select(channel => channel.Keys[^1].Time).DefaultIfEmpty().Max();
        return motion.Select(channel =>
            channel with
            {
                Keys = [.. Enumerable.Reverse(channel.Keys).Select(key => key with { Time = length - key.Time })],
            }
        );
    }
}
