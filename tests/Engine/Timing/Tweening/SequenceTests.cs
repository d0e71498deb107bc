/*
 * Checks how a Sequence places tweens, delays and calls on one timeline and plays them as a whole.
 * Append puts a step at the end, Join beside the step before, and Insert at a given time; the
 * sequence starts without a call to Play. The tests let game time pass, compare the node's
 * position and alpha with the values worked out for that moment, and read the words of the calls
 * from Said, which also clears them.
 */
namespace Tests.Timing.Tweening;

public sealed class SequenceTests : TimingGame
{
    readonly Node node;

    public SequenceTests() => node = App.Root.Add(new Node());

    void At(float x, float alpha) =>
        Assert.Equal((x, alpha), (MathF.Round(node.Position.X), MathF.Round(node.Alpha, 1)));

    [Fact]
    public void A_sequence_runs_loops_rewinds_and_finishes()
    {
        // A round lasts 1.5 seconds, as the inserted fade reaches beyond the move.
        var tween = new Sequence(node)
            .Append(node.MoveTo(new(100, 0), 1, Ease.Linear))
            .Append(Say("there"))
            .Insert(.5f, node.FadeTo(0, 1, Ease.Linear))
            .Loop(2);
        Game.Run(.8f);
        At(80, .7f);
        Assert.Equal("", Said());
        Game.Run(.4f);
        At(100, .3f);
        Assert.Equal("there", Said());
        Game.Run(.6f);
        // At 1.8 seconds the second round is .3 old, and its fade has not begun.
        At(30, 1);
        tween.Rewind();
        At(0, 1);
        // Rewind calls nothing, while Finish runs through both rounds and makes the call in each.
        tween.Finish();
        At(100, 0);
        Assert.Equal("there there", Said());
    }

    [Theory]
    [InlineData(1 / 60f)]
    [InlineData(.4f)]
    [InlineData(9)]
    public void All_happens_in_its_order_however_long_a_frame_is(float frame)
    {
        // A round lasts 2.25 seconds: the second move is due at 1.5 and waits .25, so "home" comes
        // at 1.75. Callbacks of the same moment keep the order in which they were added, such as
        // "go" before "now".
        new Sequence(node)
            .Append(node.MoveTo(new(100, 0), 1).OnStart(Say("go")).Then(Say("there")))
            .Join(node.FadeTo(0, .5f).Then(Say("dark")))
            .Append(Say("then"))
            .AppendDelay(.5f)
            .Append(node.MoveTo(new(0, 0), .5f).After(.25f).OnStart(Say("home")))
            .Insert(.75f, Say("soon"))
            .Insert(0, Say("now"))
            .Loop(2)
            .Then(Say("end"));
        for (var time = 0f; time < 4.6f; time += frame)
            App.Frame(frame);
        Assert.Equal("go now dark soon there then home go now dark soon there then home end", Said());
        Assert.Equal(0, node.Position.X);
    }

    [Fact]
    public void A_yoyo_sequence_runs_back_without_calling_again()
    {
        new Sequence(node)
            .Append(node.MoveTo(new(100, 0), 1, Ease.Linear))
            .Append(Say("corner"))
            .Append(node.MoveTo(new(200, 0), 1, Ease.Linear))
            .Loop(3, yoyo: true);
        // Half a second into the way back, from 200 to 150.
        Game.Run(2.5f);
        At(150, 1);
        Game.Run(1);
        At(50, 1);
        Assert.Equal("corner", Said());
        // The third round runs forward and passes the call again.
        Game.Run(2.5f);
        At(200, 1);
        Assert.Equal("corner", Said());
    }

    [Fact]
    public void Sequences_nest_and_follow_their_speed_and_ease()
    {
        var inner = new Sequence(node)
            .Append(node.MoveTo(new(100, 0), 1, Ease.Linear))
            .Append(node.MoveTo(new(0, 0), 1, Ease.Linear));
        inner.Speed = 2;
        new Sequence(node).AppendDelay(1).Append(inner).Append(node.FadeTo(0, 1, Ease.Linear)).WithEase(Ease.InQuad);
        Game.Run(1.5f); // a quarter of three seconds
        At(0, 1);
        // InQuad must reach 1.25 of the 3 seconds here: one for the delay and a quarter for inner,
        // which at double speed is half of its first move.
        Game.Run(MathF.Sqrt(1.25f / 3) * 3 - 1.5f);
        Assert.Equal(50, node.Position.X, 3f);
        Game.Run(3);
        At(0, 0);
    }

    [Fact]
    public void A_later_tween_takes_over_from_a_step_and_the_sequence_goes_on()
    {
        var sequence = new Sequence(node)
            .Append(node.MoveTo(new(100, 0), 1, Ease.Linear))
            .Join(node.FadeTo(0, 1, Ease.Linear))
            .Append(Say("end"));
        Game.Run(.5f);
        // The new tween takes the position alone; the fade and the call of the sequence go on.
        node.MoveTo(new(-50, 0), .1f);
        Game.Run(1);
        At(-50, 0);
        Assert.Equal("end", Said());
        sequence.Restart();
        Game.Run(1);
        At(100, 0);
    }

    [Fact]
    public void A_call_may_end_or_restart_the_sequence_that_it_stands_in()
    {
        Sequence? sequence = null;
        sequence = new Sequence(node).AppendDelay(.5f).Append(() => sequence!.Kill()).Append(Say("never"));
        sequence.Finish();
        Assert.Equal("", Said());

        var rounds = 0;
        sequence = new Sequence(node)
            .AppendDelay(.5f)
            .Append(() =>
            {
                // The first two rounds restart before the last step, so "once" is said in the
                // third alone.
                if (++rounds < 3)
                    sequence!.Restart();
            })
            .Append(Say("once"));
        Game.Run(3);
        Assert.Equal((3, "once"), (rounds, Said()));
    }

    [Fact]
    public void What_belongs_to_a_sequence_is_not_played_by_itself()
    {
        var step = node.FadeTo(0, 1);
        new Sequence(node).Append(step);
        Assert.Throws<InvalidOperationException>(() => step.Play());
        Assert.Throws<ArgumentException>(() => new Sequence(node).Append(node.FadeTo(0, 1).Loop(-1)));
    }
}
