/*
 * Checks how an Animator plays clips on tracks, fades between them, moves on by transitions and
 * shares a node's properties with tweens. The tests work on one node, lid: they play a clip, let
 * time pass with Game.Run or App.Frame and compare the node with the value worked out for that
 * moment. Callbacks note words through Say, and Said returns and clears them, so a check sees what
 * was said since the one before.
 */
namespace Tests.Timing.Animation;

public sealed class AnimatorTests : TimingGame
{
    readonly Node lid;

    public AnimatorTests() => lid = App.Root.Add(new Node());

    Clip Turn(string name, float from, float to, bool loops = false) =>
        new(name, loops) { { lid, Property.Rotation, new(0, from, Ease.Linear), new(1, to) } };

    /// <summary>
    /// Compares angles as directions: 370 passes for 10, as the remainder of 360 by 360 is 0.
    /// </summary>
    void Stands(float rotation) => Assert.Equal(0, MathF.IEEERemainder(lid.Rotation - rotation, 360), .01f);

    [Theory]
    [InlineData(1 / 60f)]
    [InlineData(.7f)]
    public void Keyframes_and_calls_happen_on_time_however_long_a_frame_is(float frame)
    {
        var animator = lid.Add(
            new Animator(
                new Clip("open", loops: true)
                {
                    { lid, Property.Rotation, new(0, 0, Ease.Linear), new(1, 90) },
                    { 0, Say("creak") },
                    { .5f, Say("half") },
                    { 1, Say("bang") },
                }
            )
        );
        var open = animator.Play("open").Loop(2).Then(Say("end"));
        // At .7 this makes five frames, and the third, from 1.4 to 2.1 seconds, has to pass half,
        // bang and the end in one go.
        for (var time = 0f; time < 2.9f; time += frame)
            App.Frame(frame);
        Assert.Equal("creak half bang creak half bang end", Said());
        Stands(90);
        open.GoTo(1.25f);
        Stands(22.5f);
    }

    [Fact]
    public void A_clip_fades_into_the_next_and_goes_on_meanwhile()
    {
        var animator = lid.Add(new Animator(Turn("spin", 0, 360, loops: true), Turn("rest", 10, 10, loops: true)));
        animator.Play("spin").Finally(Say("spun"));
        Game.Run(1.5f);
        Stands(180);
        animator.Play("rest", fade: .5f);
        Game.Run(.25f);
        // The replaced clip is over for its caller before the fade ends, though it still turns on
        // to 270 beneath it.
        Assert.Equal("spun", Said());
        Stands(320); // half-way from 270 to 10, the short way round
        Game.Run(.25f);
        Stands(10);

        var spin = animator.Play("spin", fade: 1);
        Game.Run(.1f);
        animator.Play("rest", fade: 1);
        Game.Run(.1f);
        // Restarting a clip that is being faded out makes it the current one again; 1.25 seconds
        // outlast the fade and end a quarter into the second turn.
        spin.Restart();
        Game.Run(1.25f);
        Stands(90);
    }

    [Fact]
    public void An_interrupted_clip_skips_its_callbacks_and_restores_its_properties()
    {
        lid.Rotation = 5;
        var animator = lid.Add(
            new Animator(Turn("open", 0, 90), new Clip("wink") { { lid, Property.Alpha, new(0, 1), new(.1f, 0) } })
        );
        IEnumerator<Wait> Steps()
        {
            yield return animator.Play("open").Then(Say("never"));
            said.Add("on");
        }
        lid.Run(Steps());
        Game.Run(.5f);
        // Replacing open ends the routine's wait for it but is no completion, so "on" is said and
        // "never" is not.
        animator.Play("wink").Then(Say("winked"));
        Game.Run(.2f);
        Assert.Equal("on winked", Said());
        // The wink has no rotation, so that falls back to 5, while alpha stays at the last key
        // until the track is cleared.
        Assert.Equal((5, 0), (lid.Rotation, lid.Alpha));
        animator.Clear();
        Game.Run(.1f);
        Assert.Equal((5, 1), (lid.Rotation, lid.Alpha));
    }

    [Fact]
    public void A_later_track_overrides_its_properties_until_it_is_cleared()
    {
        var animator = lid.Add(
            new Animator(
                Turn("open", 0, 90, loops: true),
                Turn("held", 20, 20),
                new Clip("dim") { { lid, Property.Alpha, new(0, .5f) } }
            )
        );
        animator.Play("open");
        animator.Play("dim", track: "light");
        animator.Play("held", track: "hand");
        Game.Run(.5f);
        Assert.Equal((20, .5f), (lid.Rotation, lid.Alpha));
        animator.Clear(fade: .5f, track: "hand");
        Game.Run(.25f);
        // Beneath the other track open has gone on to .75 seconds, 67.5 degrees, and the fade is
        // half done.
        Stands((20 + 67.5f) / 2);
        Game.Run(.35f);
        Stands(9);
        Assert.Equal(.5f, lid.Alpha);
    }

    [Fact]
    public void Transitions_follow_clip_ends_conditions_and_triggers()
    {
        Clip Named(string name, bool loops = false) => new(name, loops, seconds: 1) { { 0, Say(name) } };
        var animator = lid.Add(
            new Animator(Named("idle", loops: true), Named("combo"), Named("sleep", loops: true), Named("caught"))
            {
                StartClip = "idle",
                Transitions =
                [
                    new("idle", "combo", When: "combo"),
                    new("combo", "idle"),
                    new("idle", "sleep", When: "tired"),
                    new("sleep", "idle", Unless: "tired"),
                    new(null, "caught", When: "catch"),
                ],
            }
        );
        // The StartClip begins without a Play and speaks at 0, 1 and 2 seconds.
        Game.Run(2.5f);
        Assert.Equal("idle idle idle", Said());
        animator.Trigger("combo");
        Game.Run(.5f);
        animator.SetCondition("tired");
        Assert.Equal("combo", Said());
        Game.Run(.9f);
        // The combo ends after a second and leads to idle, which speaks although the condition
        // sends it straight on to sleep.
        Assert.Equal("idle sleep", Said());
        animator.SetCondition("tired", false);
        Game.Run(.5f);
        animator.Trigger("catch");
        Game.Run(5);
        Assert.Equal("idle caught", Said());
        lid.Active = false;
        Game.Run(5);
        Assert.Equal("", Said());
        // Coming back, the animator starts over with StartClip instead of staying in caught.
        lid.Active = true;
        Game.Run(.5f);
        Assert.Equal("idle", Said());
    }

    [Fact]
    public void A_later_tween_takes_a_property_from_a_clip_until_the_next_clip_begins()
    {
        var animator = lid.Add(new Animator(Turn("spin", 0, 360, loops: true)));
        animator.Play("spin");
        Game.Run(.25f);
        // The tween keeps the rotation even after its .1 seconds are over, while the clip is still
        // looping.
        lid.RotateTo(7, .1f);
        Game.Run(.5f);
        Stands(7);
        animator.Play("spin");
        Game.Run(.25f);
        Stands(90);
    }

    [Fact]
    public void Pages_turn_at_their_moment_and_speed_holds_for_all()
    {
        var book = lid.Add(new Flipbook(null, null, null));
        var animator = lid.Add(
            new Animator(new Clip("blink") { { book, Property.Page, new(0, 1), new(.5f, 2), new(1, 0) } }) { Speed = 2 }
        );
        var pages = new List<int>();
        animator.Play("blink").OnStep(() => pages.Add(book.Page));
        Game.Run(.75f);
        Assert.Equal([1, 2, 0], pages.Distinct());
        // At speed 2 page 1 lasts a quarter of a second, which is 15 frames of a sixtieth.
        Assert.InRange(pages.Count(p => p == 1), 14, 16);
        animator.Play("blink");
        Game.Run(.1f);
        animator.Speed = 0;
        Game.Run(5);
        Assert.Equal(1, book.Page);
    }

    [Fact]
    public void A_playing_and_fading_animator_allocates_nothing()
    {
        var animator = lid.Add(new Animator(Turn("a", 0, 360, loops: true), Turn("b", 0, 9, loops: true)));
        animator.Play("a");
        // The long fade is still under way while allocations are measured; the second run before
        // that takes up what the first frames allocate.
        animator.Play("b", fade: 100);
        animator.Play("a", track: "above");
        Game.Run(1);
        Assert.Equal(0, Allocations.Measure(() => Game.Run(1)));
    }
}
