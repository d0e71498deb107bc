/*
 * Checks the life of a tween from its delay to its end, the ways to steer it, and what happens
 * when several want the same property. Typically a test starts linear tweens on one node, lets
 * game time pass and compares the property with start + (end - start) * elapsed / length. Tell
 * makes a tween note when it begins, completes and is over, and Said returns and clears those
 * notes in their order.
 */
namespace Tests.Timing.Tweening;

public sealed class TweenTests : TimingGame
{
    readonly Node node;

    public TweenTests() => node = App.Root.Add(new Node());

    /// <summary>
    /// Then is called on completion, Finally also when the tween is replaced or loses its owner, so
    /// a missing "then" tells of an interruption.
    /// </summary>
    Tween Tell(Tween tween, string name) =>
        tween
            .OnStart(() => said.Add(name + ":first"))
            .Then(() => said.Add(name + ":then"))
            .Finally(() => said.Add(name + ":finally"));

    void X(float x) => Assert.Equal(x, node.Position.X, .01f);

    [Fact]
    public void A_tween_says_when_it_begins_ends_and_is_over()
    {
        var steps = 0;
        var tween = Tell(node.MoveTo(new(100, 0), 1, Ease.Linear).After(.5f), "go").OnStep(() => steps++);
        Game.Run(.4f);
        Assert.Equal("", Said());
        X(0);
        Game.Run(.6f);
        Assert.Equal("go:first", Said());
        X(50);
        Game.Run(.6f);
        Assert.Equal("go:then go:finally", Said());
        // One second is 60 frames, and the start and the end both count as a step.
        Assert.Equal(61, steps);
        Assert.True(tween.Over);
        Game.Run(.5f);
        Assert.Equal("", Said());
    }

    [Fact]
    public void A_tween_pauses_resumes_reverses_and_restarts()
    {
        var tween = node.MoveTo(new(100, 0), 1, Ease.Linear, from: new(20, 0));
        Game.Run(.5f);
        X(60);
        tween.Pause();
        Game.Run(1);
        X(60);
        Assert.False(tween.Over);
        tween.Play();
        Game.Run(.25f);
        X(80);
        // Runs back from .75: after .5 seconds it stands at .25, which is 20 + 80 * .25 = 40.
        tween.Play(forward: false);
        Game.Run(.5f);
        X(40);
        Game.Run(1);
        X(20);
        // Played backwards, a tween is over when it reaches its start.
        Assert.True(tween.Over);
        tween.Restart();
        Game.Run(.5f);
        X(60);
        tween.Finish();
        X(100);
        // Rewind leaves the tween paused at its start, as the second that follows does not move
        // it.
        tween.Rewind();
        Game.Run(1);
        X(20);
        tween.GoTo(.25f);
        tween.Kill();
        // A killed tween can be played on from where it stood: .25 and another .25 make 60.
        tween.Play();
        Game.Run(.25f);
        X(60);
    }

    [Fact]
    public void A_yoyo_tween_comes_back_and_an_endless_one_can_still_be_finished()
    {
        Tell(node.MoveTo(new(100, 0), 1, Ease.Linear).Loop(2, yoyo: true), "there and back");
        Game.Run(1.25f);
        X(75);
        Game.Run(1);
        X(0);
        // The loops count as one run, so "then" comes once, after the way back.
        Assert.Equal("there and back:first there and back:then there and back:finally", Said());

        var blink = Tell(node.FadeTo(0, 1, Ease.Linear).Loop(-1, yoyo: true), "blink");
        Game.Run(60.5f);
        Assert.Equal(.5f, node.Alpha, .01f);
        Assert.False(blink.Over);
        // An endless tween has no last round, so Finish goes to the end value itself, 0.
        blink.Finish();
        Assert.Equal(0, node.Alpha);
        Assert.Equal("blink:first blink:then blink:finally", Said());

        // An endless tween of no length must not keep a frame busy with rounds forever.
        node.FadeTo(1, 0).Loop(-1);
        Game.Run(1);
        Assert.Equal(1, node.Alpha);
    }

    [Fact]
    public void The_later_of_two_tweens_takes_over_and_leaves_the_rest_alone()
    {
        Tell(node.MoveTo(new(100, 100), 1, Ease.Linear), "both");
        Tell(node.FadeTo(0, .75f), "fade");
        Game.Run(.5f);
        // Takes only x from the first tween, which goes on with y and so still completes.
        Tell(node.MoveXTo(0, 1, Ease.Linear), "x");
        Game.Run(.6f);
        Assert.Equal("both:first fade:first x:first fade:then fade:finally both:then both:finally", Said());
        Assert.Equal(100, node.Position.Y);
        // Begun at 50, x has done .6 of its way to 0.
        X(50 * .4f);
        Tell(node.MoveTo(new(0, 0), 1, world: true), "world");
        Game.Run(1);
        // The world tween needs both axes, so "x" is over before its end and says no "then".
        Assert.Equal("x:finally world:first world:then world:finally", Said());
    }

    [Fact]
    public void A_delayed_tween_takes_over_when_it_begins_unless_a_later_call_came_between()
    {
        node.FadeTo(0, 1, Ease.Linear);
        // Claims alpha when its delay is over, not when it is made, so the first fade still runs
        // until then.
        var hide = node.FadeTo(.5f, 0).After(.5f);
        Game.Run(.25f);
        Assert.Equal(.75f, node.Alpha, .01f);
        Game.Run(.5f);
        Assert.Equal(.5f, node.Alpha);

        hide = node.FadeTo(0, 0).After(1);
        Game.Run(.5f);
        // Made after hide, so it wins even though it is long done when the delay of hide runs out.
        node.FadeTo(1, .1f);
        Game.Run(2);
        Assert.Equal(1, node.Alpha);
        Assert.True(hide.Over);
    }

    [Fact]
    public void A_replaced_tween_does_not_complete()
    {
        Tell(node.FadeTo(0, .5f), "hide");
        // One frame more and "hide" would complete; the replacement must prevent that.
        Game.Run(.5f - 1 / 60f);
        node.FadeTo(1, .5f);
        Game.Run(1);
        Assert.Equal("hide:first hide:finally", Said());
        Assert.Equal(1, node.Alpha);
    }

    [Fact]
    public void A_tween_ends_with_its_owner_and_a_fault_ends_only_its_own()
    {
        Tell(node.MoveTo(new(60, 0), 1, Ease.Linear), "move");
        var other = App.Root.Add(new Node());
        other.TweenFloat(
            0,
            1,
            1,
            v =>
            {
                // The setter fails midway, which ends this tween but not the move of the same
                // node.
                if (v > .5f)
                    throw new InvalidOperationException("no more");
            }
        );
        other.MoveTo(new(60, 0), 1, Ease.Linear).Then(() => throw new InvalidOperationException("in the end"));
        Game.Run(.25f);
        node.Destroy();
        Game.Run(1);
        X(15);
        Assert.Equal("move:first move:finally", Said());
        Assert.Equal(60, other.Position.X);
        Assert.Equal(
            ["A tween ends early: InvalidOperationException: no more", "InvalidOperationException: in the end"],
            TakeErrors()
        );
    }

    [Fact]
    public void Paused_time_stops_all_but_real_time_tweens()
    {
        App.Clock.Scale = 0;
        node.MoveTo(new(100, 0), 1, Ease.Linear);
        node.FadeTo(0, 1, Ease.Linear).InRealTime();
        Game.Run(.5f);
        Assert.Equal((0, .5f), (node.Position.X, MathF.Round(node.Alpha, 2)));
        // At half speed the next second adds half a second of clock time.
        App.Clock.Scale = .5f;
        Game.Run(1);
        X(50);
    }

    [Fact]
    public void Tweens_can_be_controlled_by_id_and_by_owner()
    {
        var other = App.Root.Add(new Node());
        node.MoveTo(new(100, 0), 1, Ease.Linear).WithId("show");
        other.MoveTo(new(100, 0), 1, Ease.Linear).WithId("show");
        other.FadeTo(0, 1, Ease.Linear);
        Game.Run(.5f);
        App.Tweens.Pause("show");
        // Finishing by owner also reaches the tween of other that was just paused by id.
        App.Tweens.Finish(other);
        Game.Run(.25f);
        X(50);
        Assert.Equal((100, 0), (other.Position.X, other.Alpha));
        App.Tweens.Restart("show");
        X(0);
        Game.Run(.5f);
        App.Tweens.Kill(node);
        Game.Run(1);
        X(50);
    }

    [Fact]
    public void Motions_stay_paused_until_they_are_found_and_played()
    {
        node.Add(
            new Node
            {
                new Motion("out", n => n.FadeTo(0, 1, Ease.Linear)),
                new Motion("in", n => n.FadeTo(1, 1, Ease.Linear, from: .5f).After(.5f)),
            }
        );
        var child = node.Children[0];
        var motion = node.FindMotion("in")!.Tween;
        var leave = node.FindMotion("out")!.Tween;
        Game.Run(1);
        // The length counts the delay: .5 + 1.
        Assert.Equal((1, 1.5f, null), (child.Alpha, motion.Length, node.FindMotion("inn")));
        motion.Restart();
        Game.Run(.25f);
        Assert.Equal(.5f, child.Alpha); // the start value shows during the delay
        Game.Run(.75f);
        Assert.Equal(.75f, child.Alpha, .001f);
        leave.Restart();
        // Takes alpha from the other motion, which had half a second left and is over by that.
        Game.Run(1);
        Assert.Equal((0, true), (child.Alpha, motion.Over));

        var slow = node.Add(
            new Node
            {
                new Motion("out", n => n.ScaleTo(0, 1).After(1)),
                new Motion("out", n => n.RotateTo(360, 9).Loop(-1)),
            }
        );
        // The longest is the scaling with its delay, 1 + 1.
        Assert.Equal(2, node.PlayMotions("out")?.Length); // endless motions are not waited for
        Game.Run(1.5f);
        Assert.Equal((0, true, true), (child.Alpha, slow.Scale.X < 1, slow.Rotation > 0));
        Assert.Null(node.PlayMotions("inn"));
    }

    [Fact]
    public void Every_kind_of_tween_reaches_its_target()
    {
        var parent = App.Root.Add(new Node { Position = new(100, 0), Scale = new(2) });
        var box = parent.Add(new Box(SKColors.Black) { Position = new(10, 10) });
        var number = 0;
        // The parent lies at 100 and doubles its children, so x is (50 - 100) / 2 = -25 within it,
        // and y is 40 / 2 = 20.
        box.MoveTo(new(50, 40), 1, world: true);
        box.SizeTo(new(30, 20), 1);
        box.ScaleXTo(3, 1);
        box.ScaleYTo(4, 1);
        box.RotateTo(720, 1, Ease.Linear);
        box.ColorTo(new(200, 100, 0, 128), 1);
        box.TweenInt(5, 9, 1, n => number = n);
        Game.Run(.25f);
        // A quarter of 720: RotateTo makes full turns and does not take the shortest way.
        Assert.Equal(180, box.Rotation, .01f);
        Game.Run(1);
        Assert.Equal((new(-25, 20), new(30, 20), new(3, 4), 720), (box.Position, box.Size, box.Scale, box.Rotation));
        Assert.Equal((new SKColor(200, 100, 0, 128), 9), (box.Color, number));
        box.MoveTo(new(5, 5), 1).Relative();
        Game.Run(1);
        Assert.Equal(new(-20, 25), box.Position);
    }

    [Fact]
    public void Paths_pass_their_points_and_end_where_they_should()
    {
        // The way is 400 long and takes 4 seconds, so the node covers 100 in each, however far
        // apart the points are.
        node.MoveAlong([new(100, 0), new(100, 300)], 4, Ease.Linear, straight: true);
        Game.Run(1);
        Assert.Equal(new(100, 0), Round(node.Position));
        Game.Run(1);
        Assert.Equal(new(100, 100), Round(node.Position));
        Game.Run(2);
        Assert.Equal(new(100, 300), node.Position);

        node.Position = default;
        node.MoveAlong([new(100, 100), new(200, 0)], 2, Ease.Linear);
        Game.Run(.5f);
        Assert.True(node.Position.Y > node.Position.X + 2); // rounds the corner from outside
        Game.Run(.5f);
        Assert.Equal(new(100, 100), Round(node.Position));
        Game.Run(1);
        Assert.Equal(new(200, 0), node.Position);

        node.JumpTo(new(0, 40), height: 100, seconds: 1);
        Game.Run(.5f);
        // The height adds to the middle of the straight way from (200, 0): 20 + 100.
        Assert.Equal(new(100, 120), Round(node.Position));
        Game.Run(.5f);
        Assert.Equal(new(0, 40), node.Position);
        var farthest = 0f;
        // At rest x is 0, so its absolute value is the deflection.
        node.Shake(new(6, 0), .5f).OnStep(() => farthest = Math.Max(farthest, Math.Abs(node.Position.X)));
        Game.Run(1);
        Assert.InRange(farthest, 4, 6);
        Assert.Equal(new(0, 40), node.Position);
    }

    static Vector2 Round(Vector2 v) => new(MathF.Round(v.X), MathF.Round(v.Y));

    [Fact]
    public void A_running_tween_and_a_waiting_routine_allocate_nothing()
    {
        static IEnumerator<Wait> Rest()
        {
            while (true)
                yield return Wait.Frame;
        }
        node.MoveTo(new(100, 0), 100);
        node.MoveAlong([new(100, 0), new(0, 100)], 100, world: true);
        new Sequence(node).Append(node.ScaleTo(2, .1f)).Append(node.ScaleTo(1, .1f)).Loop(-1);
        node.Run(Rest());
        // Lets first-time allocations pass before the measuring.
        Game.Run(1);
        Assert.Equal(0, Allocations.Measure(() => Game.Run(1)));
    }
}
