/*
 * Checks when routines resume, in which frame and order, and how they end. Steps is the usual
 * routine here: it notes a word before each wait, "end" once the waits are done and "out" however
 * it is left. Tests start it with Run, which goes on to the first wait at once, let frames pass,
 * and read the words with Said, which also clears them. Game.Run(0) stands for a single frame.
 */
namespace Tests.Timing;

public sealed class RoutineTests : TimingGame
{
    readonly Node node;

    public RoutineTests() => node = App.Root.Add(new Node());

    /// <summary>
    /// The finally part also runs when the enumerator is disposed, so "out" without "end" marks a
    /// routine that was broken off.
    /// </summary>
    IEnumerator<Wait> Steps(params (string word, Wait wait)[] steps)
    {
        try
        {
            foreach (var (word, wait) in steps)
            {
                said.Add(word);
                yield return wait;
            }
            said.Add("end");
        }
        finally
        {
            said.Add("out");
        }
    }

    /// <summary>
    /// Calls update twice a frame, so that a test can start routines from within the frame's own
    /// work.
    /// </summary>
    sealed class Caller(Action update) : Component
    {
        protected override void OnUpdate() => update();

        protected override void OnLateUpdate() => update();
    }

    [Fact]
    public void A_wait_lasts_as_long_as_it_says()
    {
        var ready = false;
        node.Run(
            Steps(
                ("go", Wait.Frame),
                ("frame", Wait.Seconds(.5f)),
                ("seconds", Wait.Until(() => ready)),
                ("ready", node.FadeTo(0, .5f))
            )
        );
        Assert.Equal("go", Said());
        Game.Run(0);
        Assert.Equal("frame", Said());
        Game.Run(.5f - 1 / 60f);
        Assert.Equal("", Said());
        Game.Run(0);
        Assert.Equal("seconds", Said());
        ready = true;
        Game.Run(0);
        Assert.Equal("ready", Said());
        Game.Run(0);
        Assert.Equal("end out", Said()); // the tween, made first of all, is long over
    }

    [Fact]
    public void A_frame_later_means_the_next_frame_and_its_end_means_this_one()
    {
        var frame = 0;
        IEnumerator<Wait> Note()
        {
            yield return Wait.Frame;
            said.Add($"{App.Clock.Frame - frame}");
            yield return Wait.EndOfFrame;
            said.Add($"{App.Clock.Frame - frame}");
            // The routine already stands at the end of this frame, so this wait means the end of
            // the next one.
            yield return Wait.EndOfFrame;
            said.Add($"{App.Clock.Frame - frame}");
        }
        Caller? caller = null;
        caller = node.Add(
            new Caller(() =>
            {
                // Lets the first call alone start the routine; later ones, even in the same frame,
                // find the number set.
                if (frame > 0)
                    return;
                frame = App.Clock.Frame;
                caller!.Run(Note());
            })
        );
        Game.Run(.2f);
        Assert.Equal("1 1 2", Said());
    }

    [Fact]
    public void A_routine_waiting_for_another_resumes_in_the_frame_that_one_ends()
    {
        var frames = new List<int>();
        IEnumerator<Wait> Inner()
        {
            yield return Wait.Seconds(.1f);
            frames.Add(App.Clock.Frame);
        }
        IEnumerator<Wait> Outer()
        {
            yield return node.Run(Inner());
            frames.Add(App.Clock.Frame);
            yield return node.FadeTo(0, .1f).Then(() => frames.Add(App.Clock.Frame));
            frames.Add(App.Clock.Frame);
        }
        node.Run(Outer());
        Game.Run(1);
        // A tenth of a second is six frames, and the outer routine notes the same frame as the
        // inner one or the tween that it waited for.
        Assert.Equal([6, 6, 12, 12], frames);
    }

    [Fact]
    public void A_routine_ends_with_its_owner_or_when_it_is_stopped_and_cleans_up()
    {
        var part = node.Add(new Caller(() => { }));
        part.Run(Steps(("part", Wait.Frame), ("more", Wait.Seconds(9))));
        node.Run(Steps(("node", Wait.Seconds(9))));
        var one = node.Run(Steps(("one", Wait.Seconds(9))));
        Game.Run(.1f);
        Assert.Equal("part node one more", Said());
        one.Stop();
        Assert.Equal("out", Said());
        // The component's routine ends with it, but the node's own runs on until the node is
        // switched off.
        part.Destroy();
        Assert.Equal("out", Said());
        node.Active = false;
        Assert.Equal("out", Said());
        // Longer than the waits of nine seconds, so a routine still alive would speak.
        Game.Run(10);
        Assert.Equal("", Said());
    }

    [Fact]
    public void A_routine_may_end_itself_and_a_fault_ends_only_its_own()
    {
        IEnumerator<Wait> Leave()
        {
            try
            {
                yield return Wait.Frame;
                // Destroying the owner does not cut into the running step: the code goes on to its
                // next yield, and then the finally part runs.
                node.Destroy();
                said.Add("still here");
                yield return Wait.Frame;
                said.Add("never");
            }
            finally
            {
                said.Add("out");
            }
        }
        IEnumerator<Wait> Fail()
        {
            yield return Wait.Frame;
            throw new InvalidOperationException("oh");
        }
        var other = App.Root.Add(new Node());
        other.Run(Fail());
        other.Run(Steps(("a", Wait.Until(() => throw new InvalidOperationException("my")))));
        node.Run(Leave());
        Game.Run(1);
        Assert.Equal("a out still here out", Said());
        Assert.Equal(
            ["InvalidOperationException: oh", "A routine's condition: InvalidOperationException: my"],
            TakeErrors()
        );
    }

    [Fact]
    public void Paused_time_lets_only_real_seconds_pass()
    {
        App.Clock.Scale = 0;
        node.Run(Steps(("game", Wait.Seconds(.1f))));
        node.Run(Steps(("real", Wait.RealSeconds(.1f))));
        Said();
        Game.Run(1);
        // Clock time stands still, so these words can only come from the routine that waits for
        // real seconds.
        Assert.Equal("end out", Said());
        App.Clock.Scale = 1;
        Game.Run(1);
        Assert.Equal("end out", Said());
    }
}
