/*
 * Tries small widgets in a running game: counters, countdowns, buttons, toggles, flights, layers,
 * mirrored places and clips. The tests add nodes to App.Root, let time pass, and compare the final
 * state or a list of notes that callbacks have written, where the order counts as well.
 * Game.Run(0) still runs a frame, which lets a test watch single steps. Game.Run moves the game on
 * by frames, while WallClock.Advance moves the clock without any, as if the game had slept.
 */
using Game.Shell.Rtl;
using Game.Shell.Widgets.Clips;
using Game.Shell.Widgets.Flights;
using Game.Shell.Widgets.Pictures;
using Game.Shell.Widgets.Texts;

namespace Tests.Shell.Widgets;

public sealed class WidgetTests : RunningGame
{
    [Fact]
    public void A_number_climbs_to_its_target_and_never_down()
    {
        var text = App.Root.Add(new Text("0"));
        var number = text.Add(new DynamicAddedNumber { iStep = 2 });
        var seen = new List<string>();
        // With steps of 2 the number goes 2, 4 and then 5, as the last step is cut short at the
        // target.
        number.SetTarget(5, isInit: false);
        for (var i = 0; i < 4; i++)
        {
            Game.Run(0);
            seen.Add(text.Value);
        }
        // A target below the shown number is passed over, so 5 stays.
        number.SetTarget(3, isInit: false);
        Game.Run(0);
        seen.Add(text.Value);
        // With isInit the number is set at once, without a frame, and in either direction. It is
        // written with a separator for thousands.
        number.SetTarget(1200, isInit: true);
        seen.Add(text.Value);
        Assert.Equal(["2", "4", "5", "5", "5", "1,200"], seen);
    }

    [Fact]
    public void A_countdown_looks_again_now_and_then_and_keeps_its_last_words()
    {
        var text = App.Root.Add(new Text(""));
        text.Add(new CountDownText())
            .SetActive(true)
            .SetTextGetter(static left => $"{left:0}")
            .SetCountInfo(App.Clock.Now.TimestampMs() + 12_000, duration: 5);
        // The first text is there before any time has passed, so SetCountInfo writes it itself.
        var seen = new List<string> { text.Value };
        for (var i = 0; i < 20; i++)
        {
            PassTime(TimeSpan.FromSeconds(1));
            if (seen[^1] != text.Value)
                seen.Add(text.Value);
        }
        // The text is renewed every 5 seconds: 12, 12 - 5 = 7 and 7 - 5 = 2. The 2 stays, although
        // 20 seconds pass.
        Assert.Equal(["12", "7", "2"], seen);
    }

    [Fact]
    public void A_countdown_that_ended_while_the_game_slept_says_so_once()
    {
        var calls = 0;
        var text = App.Root.Add(new Text(""));
        // The text carries the number of calls, so a call that gives the same time is noticed too.
        // Call 1 is made while the countdown is set up.
        text.Add(new CountDownText())
            .SetTextGetter(left => $"{Math.Max(0, left):0}, call {++calls}")
            .SetCountInfo(App.Clock.Now.TimestampMs() + 3_600_000, duration: 5);
        foreach (
            var (asleep, expected) in ((int, string)[])[(1800, "1800, call 2"), (7200, "0, call 3"), (60, "0, call 3")]
        )
        {
            // Only the wall clock moves here, and the frame after it lasts 0.01 seconds, so the
            // countdown has to go by the clock. After 1800 + 7200 seconds the hour is long over,
            // the time left is negative and Math.Max shows 0. A minute later the getter is not
            // called again.
            WallClock.Advance(TimeSpan.FromSeconds(asleep));
            App.Frame(.01f);
            Assert.Equal(expected, text.Value);
        }
    }

    [Theory]
    [InlineData(VarietyType.Immediately, 0)]
    [InlineData(VarietyType.GraduallyByAlpha, .5f)]
    [InlineData(VarietyType.GraduallyBySize, .2f)]
    public void What_was_shown_for_a_while_hides_itself_and_can_be_shown_again(VarietyType way, float takes)
    {
        var node = App.Root.Add(new Node());
        var helper = node.Add(new ShowHideHelper());
        for (var times = 0; times < 2; times++)
        {
            helper.ShowAndAutoHide(VarietyType.Immediately, way, during: 2);
            // The second call comes while the node is shown and must not shorten its time to 0.1
            // seconds: the node is still active after 1.9 seconds and more.
            helper.ShowAndAutoHide(VarietyType.Immediately, way, during: .1f);
            // In the second round this also checks that alpha and scale are whole again after the
            // node was hidden by fading or shrinking.
            Assert.Equal((true, 1, Vector2.One), (node.Active, node.Alpha, node.Scale));
            Game.Run(1.9f + takes);
            helper.Show(VarietyType.Immediately); // refused, because it is still there
            Assert.True(node.Active);
            // The node hides after 2 seconds plus the time its way of hiding takes. The checks
            // fall 0.1 seconds before and after that moment.
            Game.Run(.2f);
            Assert.False(node.Active);
        }
    }

    /// <summary>
    /// The first button reaches from -100 to 100, so 90 is still on it, 110 is off it and 300 is
    /// the middle of the second.
    /// </summary>
    [Theory]
    [InlineData(90, 1)]
    [InlineData(110, 0)]
    [InlineData(300, 0)] // onto its neighbour
    public void A_press_is_a_click_only_if_it_ends_on_the_same_button(float releasedAt, int expected)
    {
        // Both buttons count into the same number, so a click of the neighbour would be noticed as
        // well.
        var clicks = 0;
        foreach (var x in (float[])[0, 300])
            App.Root.Add(
                new UIButton
                {
                    Position = new(x, 0),
                    Size = new(200),
                    actionClick = () => clicks++,
                }
            );
        Game.Run(1);
        Game.Hold(new(85, 0), new(releasedAt, 0));
        Game.Release();
        Assert.Equal(expected, clicks);
    }

    [Fact]
    public void A_button_that_goes_away_under_the_finger_comes_back_as_it_was()
    {
        var told = new List<string>();
        var button = App.Root.Add(
            new UIButtonScale
            {
                Size = new(200),
                actionClick = () => told.Add("click"),
                actionLongPress = () => told.Add("long"),
                actionLongPressEnd = () => told.Add("end"),
            }
        );
        for (var times = 0; times < 2; times++)
        {
            Game.Run(1);
            Game.Hold(default, default);
            Assert.Equal(.95f, button.Scale.X);
            // Switching the button off in the middle of a press must drop the press and undo its
            // shrinking, or it would come back at 0.95 of its size.
            button.Active = false;
            Game.Release();
            button.Active = true;
            Assert.Equal(1, button.Scale.X);
        }
        Game.Run(1);
        Game.Tap(button);
        Game.Hold(default, default, seconds: 1.2f);
        Game.Release(); // this click only ends the long press
        Game.Tap(button);
        // The list begins with the click of the first tap, so the two presses that were broken off
        // told nothing.
        Assert.Equal(["click", "long", "end", "click"], told);
    }

    [Fact]
    public void A_toggle_that_is_refused_while_it_slides_rests_where_it_was()
    {
        var knob = new Node { Size = new(100) };
        var toggle = App.Root.Add(new UIToggle(knob, selected: true) { Size = new(300, 100) });
        var rested = 0;
        toggle.AnimationFinishedEvent += _ => rested++;
        // The tap turns the toggle off and this handler turns it on again during the same click,
        // while the knob is on its way.
        toggle.ClickEvent += _ => toggle.Selected = true;
        Game.Run(0);
        Game.Tap(toggle);
        Game.Run(.5f);
        // The knob is back where it started, and the end of the movement was announced once, not
        // once for each change.
        Assert.Equal((true, 0, 1), (toggle.Selected, knob.Position.X, rested));
        Game.Tap(toggle);
        Assert.Equal(2, rested);
    }

    /// <summary>
    /// Writes down each stage as it is called, so that a test can compare their order.
    /// </summary>
    sealed class Bee(List<string> told) : FlyThing
    {
        public override void OnBorn() => told.Add("born");

        public override void OnFlyStarted() => told.Add("off");

        public override void OnPathPointArrived() => told.Add("on the way");

        public override void OnFlyArrived() => told.Add("there");

        public override void OnRecovered() => told.Add("rests");
    }

    [Fact]
    public void A_flight_tells_each_of_its_stages_and_the_bee_flies_again()
    {
        var told = new List<string>();
        var widget = App.Root.Add(new FlyAnimWidget(() => new Bee(told)));
        // The flight takes 0.8 seconds: 0.2 of waiting, 0.2 and 0.3 of flying, and 0.1 of waiting
        // at the goal. At 0.78 the bee is therefore at its goal but still playing, and at 0.82 all
        // is over.
        FlyParam[] way =
        [
            new(From: new(-100, 0), To: new(0, 200), Duration: .2f) { IsHead = true, DelayWhenStart = .2f },
            new(From: default, To: new(300, 0), Duration: .3f)
            {
                IsTrail = true,
                DelayWhenArrive = .1f,
                Type = FlyType.Jump,
            },
        ];
        // The callback for the arrival throws on purpose. The error has to end up in the log, and
        // the bee must still be put to rest.
        var bee = widget.FlyByPath(way, () => throw new InvalidOperationException("the hive is closed"));
        Game.Run(.78f);
        Assert.Equal((new(300, 0), true), (bee.WorldPosition, widget.IsPlaying));
        Game.Run(.04f);
        Assert.Equal(["born", "off", "on the way", "there", "rests"], told);
        Assert.Contains("the hive is closed", Assert.Single(TakeErrors()));
        Assert.Equal((false, false), (bee.Active, widget.IsPlaying));
        // A bee at rest is taken again for the next flight instead of a new one being made.
        Assert.Same(bee, widget.Fly(way[0], null));
    }

    [Fact]
    public void A_flight_ends_with_its_widget()
    {
        var told = new List<string>();
        var arrived = 0;
        var widget = App.Root.Add(new FlyAnimWidget(() => new Bee(told)));
        widget.Fly(new(default, new(100, 0), Duration: .5f) { IsTrail = true }, () => arrived++);
        Game.Run(.2f);
        // The widget goes after 0.2 of 0.5 seconds. From then on neither the callback nor the bee
        // may hear of an arrival.
        widget.Destroy();
        Game.Run(1);
        Assert.Equal((0, "born"), (arrived, string.Join(' ', told)));
    }

    [Fact]
    public void A_raised_node_comes_in_front_and_goes_back_as_it_was()
    {
        var plain = App.Root.Add(new Node());
        var layered = App.Root.Add(new Node().With(new Layer { Order = 3 }));
        var raisers = new[]
        {
            plain.Add(new CanvasSortingRaiser { raiseSortings = 10 }),
            layered.Add(new CanvasSortingRaiser { raiseSortings = 10 }),
        };
        Game.Run(.1f);
        // A node without a layer is given one at 0 + 10, and a layer of 3 is raised to 13.
        Assert.Equal((10, 13), (plain.Get<Layer>()!.Order, layered.Get<Layer>()!.Order));
        foreach (var raiser in raisers)
            raiser.Destroy();
        // The layer that was added is taken away again, while the node's own layer stays and gets
        // its order back.
        Assert.Equal((null, 3), (plain.Get<Layer>(), layered.Get<Layer>()!.Order));
    }

    [Fact]
    public void A_panel_reverses_a_row_and_nothing_else()
    {
        foreach (var (parent, order) in new[] { (new Row(), "dcba"), (new Node(), "abcd") })
        {
            App.Root.Add(parent).With([.. "abcd".Select(static name => new Node { Name = $"{name}" })]);
            new RTLPanel(parent).ProcessRTLForNorNormalUI();
            // Reversing changes the order of the children themselves, so it can be read from their
            // names.
            Assert.Equal(order, string.Concat(parent.Children.Select(static child => child.Name)));
        }
    }

    /// <summary>
    /// The parent is 200 wide. From the left, 10 to 60 becomes 200 - 60 = 140 to 200 - 10 = 190.
    /// For Fill the two offsets change places and signs, so 20 and -50 become 50 and -20. In
    /// English nothing moves.
    /// </summary>
    [Theory]
    [InlineData("ar", RtlSide.Left, 0, 10, 60, 140, 190)]
    [InlineData("en", RtlSide.Left, 0, 10, 60, 10, 60)]
    [InlineData("ar", RtlSide.Right, .5f, -60, -10, -190, -140)]
    [InlineData("ar", RtlSide.Right, 0, -60, -10, -200, -200)]
    [InlineData("ar", RtlSide.Fill, .5f, 20, -50, 50, -20)]
    public void Places_change_sides_where_the_language_does(
        string language,
        RtlSide side,
        float pivot,
        float left,
        float right,
        float newLeft,
        float newRight
    )
    {
        // The language is a setting given at the start, so each case needs a host of its own
        // beside the fixture's game.
        using var game = new HeadlessHost(
            new(new() { DataFolder = Folder, Settings = Settings.Defaults.With($"device.language={language}") })
        );
        var anchor = side switch
        {
            RtlSide.Left => Anchor.Left,
            RtlSide.Right => Anchor.Right,
            _ => Anchor.Fill,
        };
        var node = new Node
        {
            Anchor = anchor,
            Pivot = new(pivot, .5f),
            OffsetMin = new(left, 0),
            OffsetMax = new(right, 0),
        }.With(new RtlTag(side));
        game.App.Root.Add(new Node { Size = new(200, 100) }.With(node, new RtlAdapter()));
        game.Run(.1f);
        // The second host has run in between, so the fixture's app is made the current one again.
        App.MakeCurrent();
        Assert.Equal((newLeft, newRight), (node.OffsetMin.X, node.OffsetMax.X));
    }

    [Fact]
    public void Whoever_asks_for_a_moment_of_a_clip_hears_it_until_he_leaves()
    {
        var node = App.Root.Add(new Node());
        var clip = new Clip("turn") { { node, Property.Rotation, new(0, 0), new(.5f, 90) } };
        var animator = node.Add(new Animator(clip));
        var heard = new List<float>();
        clip.AddEventAt(node, .2f, heard.Add);
        // This handler does nothing, but it asks for the end of the clip at 0.5 seconds. That
        // moment is in the expected list too, so a listener on the node also hears moments that
        // others asked for.
        clip.AddFinishEvent(node, static _ => { });
        animator.Play(clip);
        Game.Run(.6f);
        // Naming heard.Add again makes a new delegate, which equals the first because target and
        // method are the same. The second play adds nothing to the list, so the listener is gone.
        AnimationExtend.RemoveEvent(node, heard.Add);
        animator.Play(clip);
        Game.Run(.6f);
        Assert.Equal([.2f, .5f], heard);
    }

    [Fact]
    public void Coming_and_going_do_not_cut_each_other_short()
    {
        var node = App.Root.Add(new Node());
        var pair = node.Add(
            new CoupleNativeAnimation(
                new("in") { { node, Property.Alpha, new(0, 0), new(.3f, 1) } },
                new("out") { { node, Property.Alpha, new(0, 1), new(.3f, 0) } }
            )
        );
        var seen = new List<string>();
        pair.Apply(() => seen.Add("came"), () => seen.Add("went"));
        pair.PlayInAnim();
        Game.Run(.2f);
        // The way in takes 0.3 seconds and is asked to turn round after 0.2. It must still finish
        // and say "came" before the way out begins.
        pair.PlayOutAnim();
        Game.Run(.2f);
        // Asking again during the way out must not begin it anew or cut it off: by 0.8 seconds
        // "went" has been told once.
        pair.PlayOutAnim();
        Game.Run(.4f);
        Assert.Equal(["came", "went"], seen);
    }
}
