/*
 * Runs a whole game without a window to check its scene tree: component hooks, routines, faults,
 * layout, drawing, hit tests and scrolling. Tests add nodes to App.Root, advance time with
 * game.Run, where Run(0) is a single frame, and compare what was recorded or where things ended
 * up. Drawing is a separate step, done by the tests that look at pixels. The canvas has its origin
 * in the middle and Y pointing up.
 */
namespace Tests.Scene;

public sealed class SceneTests : IDisposable
{
    readonly TempFolder folder = new();
    readonly HeadlessHost game;
    App App => game.App;

    public SceneTests() => game = new(new(new() { DataFolder = folder.Path }));

    public void Dispose()
    {
        // The game goes first, since its data folder is the one deleted next.
        game.Dispose();
        folder.Dispose();
    }

    sealed class HookRecorder(List<string> seen, string name) : Component
    {
        protected override void OnWake() => seen.Add(name + " wakes");

        protected override void OnEnable() => seen.Add(name + " on");

        protected override void OnStart() => seen.Add(name + " starts");

        protected override void OnUpdate() => seen.Add(name + " updates");

        protected override void OnLateUpdate() => seen.Add(name + " late");

        protected override void OnDisable() => seen.Add(name + " off");

        protected override void OnDestroy() => seen.Add(name + " gone");

        /// <summary>
        /// The second wait can't be fulfilled, so the routine ends only if its component's end
        /// stops it.
        /// </summary>
        public IEnumerator<Wait> Work()
        {
            seen.Add("begins");
            yield return Wait.Seconds(.5f);
            seen.Add("rested");
            yield return Wait.Until(() => false);
            seen.Add("never");
        }
    }

    [Fact]
    public void A_component_gets_its_hooks_in_order_and_its_routines_end_with_it()
    {
        var seen = new List<string>();
        // Hands over the notes and empties the list, so that an assertion sees just what happened
        // since the one before.
        string[] Seen()
        {
            var now = seen.ToArray();
            seen.Clear();
            return now;
        }

        var node = new Node { new Node() };
        var a = node.Add(new HookRecorder(seen, "a"));
        Assert.Empty(seen); // not part of the game yet
        App.Root.Add(node);
        var b = node.Add(new HookRecorder(seen, "b"));
        // Waking follows at once from joining the live tree, without a frame: "a" wakes with its
        // node, "b" as it is added to a node already there.
        Assert.Equal(["a wakes", "a on", "b wakes", "b on"], Seen());
        game.Run(0);
        // A frame goes stage by stage, not component by component: all starts, then all updates,
        // then all late updates.
        Assert.Equal(["a starts", "b starts", "a updates", "b updates", "a late", "b late"], Seen());
        b.Destroy();
        Assert.Equal(["b off", "b gone"], Seen());
        // A routine runs up to its first wait inside Run itself, so "begins" is there before the
        // next frame.
        var work = a.Run(a.Work());
        Assert.Equal(["begins"], Seen());
        game.Run(.6f);
        // The .6 seconds cover the wait of .5. The list also holds the updates of those frames,
        // hence Contains.
        Assert.Contains("rested", Seen());
        node.Destroy();
        game.Run(1);
        Assert.Equal(["a off", "a gone"], Seen());
        Assert.True(work.Done && a.Destroyed && node.Destroyed);
    }

    sealed class Callbacks(Action? onWake = null, Action? onUpdate = null, Action? onDestroy = null) : Component
    {
        protected override void OnWake() => onWake?.Invoke();

        protected override void OnUpdate() => onUpdate?.Invoke();

        protected override void OnDestroy() => onDestroy?.Invoke();
    }

    [Fact]
    public void Destroying_nodes_inside_a_hook_skips_none_of_their_siblings()
    {
        var seen = new List<string>();
        var first = new Node();
        var second = new Node();
        var third = new Node();
        var last = new Node();
        // Destroys its own node while the branch is still waking its children. A plain walk by
        // index would then step over a sibling.
        first.Add(new Callbacks(onWake: first.Destroy));
        third.Add(new HookRecorder(seen, "third"));
        last.Add(
            new Callbacks(onDestroy: () =>
            {
                second.Destroy();
                third.Destroy();
            })
        );
        var branch = App.Root.Add(new Node { first, second, third, last });
        Assert.Equal(["third wakes", "third on"], seen);
        branch.Destroy();
        Assert.Equal("third gone", seen[^1]);
        Assert.True(first.Destroyed && second.Destroyed && last.Destroyed);
    }

    [Fact]
    public void A_component_added_during_the_updates_starts_before_its_late_update()
    {
        var seen = new List<string>();
        App.Root.Add(
            new Callbacks(onUpdate: () =>
            {
                // Adds the recorder once: by the next update the list is no longer empty.
                if (seen.Count == 0)
                    App.Root.Add(new HookRecorder(seen, "a"));
            })
        );
        game.Run(0);
        // It joins too late for this frame's updates, but must still start before its late update.
        Assert.Equal(["a wakes", "a on", "a starts", "a late"], seen);
    }

    sealed class Faulty : Column, IWheel
    {
        protected override Vector2 Arrange(List<Node> children, float width) =>
            throw new InvalidOperationException("arrange");

        protected override void OnUpdate() => throw new InvalidOperationException("update");

        public void OnWheel(Vector2 by) => throw new InvalidOperationException("wheel");

        protected override void Draw(Painter on, SKRect r)
        {
            // Leaves a saved state and an empty clip behind when it throws. Unless the caller
            // restores the canvas, the red box drawn next would be invisible.
            on.Canvas.Save();
            on.Canvas.ClipRect(default);
            throw new InvalidOperationException("draw");
        }
    }

    [Fact]
    public void A_fault_is_logged_and_the_frame_goes_on()
    {
        using var bitmap = new SKBitmap(108, 192);
        using var canvas = new SKCanvas(bitmap);
        App.Resize(bitmap.Width, bitmap.Height);
        App.Root.Add(new Faulty { Size = new(500), BlocksPointer = true });
        // Lies above the faulty node, so it has to let the wheel through to it.
        App.Root.Add(new Box(SKColors.Red) { Size = new(100), BlocksPointer = false });
        game.Run(0);
        App.Pointer.Wheel(new(0, 120));
        game.Run(0);
        App.Stage.Draw(canvas);
        // The last word of a message tells which hook threw, and sorting makes the order of faults
        // irrelevant. Two frames give two updates, but the failed layout is not tried again in the
        // second.
        Assert.Equal(
            ["arrange", "draw", "update", "update", "wheel"],
            App.Log.Errors.Select(static e => e.Text.Split(' ')[^1]).Order()
        );
        Assert.Equal(SKColors.Red, bitmap.GetPixel(54, 96));
    }

    [Fact]
    public void What_is_awaited_comes_back_to_the_games_thread()
    {
        var thread = Environment.CurrentManagedThreadId;
        var came = 0;
        async void Fetch()
        {
            await Task.Delay(5).ConfigureAwait(true);
            // Awaiting with the context kept should bring this line back to the game's thread with
            // its App current; -1 marks a wrong App.
            came = App.Current == App ? Environment.CurrentManagedThreadId : -1;
        }
        Fetch();
        // The test's own thread does nothing but run frames here, so the rest of Fetch can return
        // to it only inside one of them. After five seconds the zero in came fails the test.
        SpinWait.SpinUntil(
            () =>
            {
                game.Run(0);
                return came != 0;
            },
            millisecondsTimeout: 5000
        );
        Assert.Equal(thread, came);
    }

    [Fact]
    public void Drawing_and_hit_testing_agree_on_position_order_and_masks()
    {
        var back = App.Root.Add(
            new Box(SKColors.Red)
            {
                Position = new(0, 500),
                Size = new(200, 100),
                Rotation = 90,
            }
        );
        var front = App.Root.Add(new Box(SKColors.Blue) { Position = new(0, 500), Size = new(40) });
        using var bitmap = new SKBitmap(540, 960);
        using var canvas = new SKCanvas(bitmap);
        App.Resize(bitmap.Width, bitmap.Height);
        void Sees(SKColor color, Node? hit, float x, float y)
        {
            game.Run(0);
            canvas.Clear();
            App.Stage.Draw(canvas);
            var pixel = App.Stage.Viewport.ToPixel(new(x, y));
            // Pixel and hit test use the same spot: the point is turned into a pixel, and that
            // pixel back into a canvas position.
            Assert.Equal(color, bitmap.GetPixel((int)pixel.X, (int)pixel.Y));
            Assert.Same(hit, App.Stage.HitTest(App.Stage.Viewport.ToCanvas(pixel)));
        }

        // Turned by 90 degrees, the 200 by 100 box spans 400 to 600 in Y. Unturned it would end at
        // 550 and miss this point.
        Sees(SKColors.Red, back, 0, 590); // rotated, it stands upright
        Sees(SKColors.Blue, front, 0, 500);
        // The layer lifts the older box above its younger sibling, for drawing and hits alike,
        // until it is destroyed.
        var layer = back.Add(new Layer { Order = 2 });
        Sees(SKColors.Red, back, 0, 500);
        layer.Destroy();
        Sees(SKColors.Blue, front, 0, 500);
        App.Root.Add(new Node { Position = new(0, -500), Size = new(80) }.With(new Mask(), back));
        // Centres the box on its new parent, so that it spans -600 to -400 while the mask lets
        // -540 to -460 through.
        back.Position = Vector2.Zero;
        Sees(SKColors.Red, back, 30, -530);
        Sees(default, null, 30, -560); // clipped by the mask
    }

    [Fact]
    public void A_column_changed_while_inactive_is_laid_out_when_it_is_reactivated()
    {
        var box = new Node { Size = new(10) };
        var column = new Column(gap: 0);
        App.Root.Add(new Node()).Add(column).Add(box);
        game.Run(0);
        column.Parent!.Active = false;
        // The change comes while the column's parent is inactive, and a frame passes before it is
        // active again. The column has to remember that its layout is out of date.
        box.Size = new(10, 70);
        game.Run(0);
        column.Parent.Active = true;
        game.Run(0);
        Assert.Equal(70, column.Size.Y);
    }

    sealed class PressTarget : HotArea, IPress, IClick
    {
        public int Clicks { get; private set; }

        public void OnDown(Pointer pointer) { }

        public void OnClick(Pointer pointer) => Clicks++;
    }

    [Fact]
    public void A_list_dragged_by_a_button_does_not_click_it_and_coasts_until_the_next_press()
    {
        var scroll = App.Root.Add(new ScrollView(new Node { Size = new(500, 9000) }) { Size = new(500, 800) });
        // Fills the content, so the drag below begins on the button and the list has to take the
        // press over from it.
        var button = scroll.Content.Add(new PressTarget { Anchor = Anchor.Fill });
        game.Run(0);
        game.Drag(new(0, -200), new(0, 200));
        Assert.Equal(0, button.Clicks);
        var dragged = scroll.Offset;
        game.Run(.2f);
        Assert.True(scroll.Offset > dragged + 100);
        // A press without any movement is enough to stop the coasting.
        App.Pointer.Press(Vector2.Zero);
        game.Run(0);
        var held = scroll.Offset;
        game.Run(.5f);
        Assert.Equal(held, scroll.Offset);
    }

    [Fact]
    public void A_list_that_is_held_still_stays_where_it_is_let_go()
    {
        var scroll = App.Root.Add(new ScrollView(new Node { Size = new(500, 9000) }) { Size = new(500, 800) });
        game.Run(0);
        // Moves fast, 400 units in .05 seconds, and keeps the pointer down. After three still
        // seconds that speed must no longer count at the release.
        game.Hold(new(0, -200), new(0, 200), seconds: .05f);
        game.Run(3);
        var held = scroll.Offset;
        game.Release();
        game.Run(1);
        Assert.Equal(held, scroll.Offset);
    }

    [Fact]
    public void A_flick_coasts_equally_far_however_often_the_mouse_reports()
    {
        Assert.InRange(Flick(reportsPerFrame: 16), .95f * Flick(reportsPerFrame: 1), 1.05f * Flick(reportsPerFrame: 1));

        float Flick(int reportsPerFrame)
        {
            var scroll = new ScrollView(new Node { Size = new(500, 9000) }) { Size = new(500, 800) };
            App.Root.Add(scroll);
            game.Run(0);
            App.Pointer.Press(new(0, -200));
            for (var i = 1; i <= 8 * reportsPerFrame; i++)
            {
                // Whatever the number of reports, the pointer covers 50 units a frame for 8
                // frames. With 16 reports a step is 3.125 units, and a speed taken from single
                // reports could come out wrong.
                App.Pointer.Move(new(0, -200 + 50f * i / reportsPerFrame));
                if (i % reportsPerFrame == 0)
                    game.Run(0);
            }
            game.Release();
            game.Run(5);
            // Removed so that the next flick meets a fresh list alone; the offset can still be
            // read afterwards.
            scroll.Destroy();
            return scroll.Offset;
        }
    }

    [Fact]
    public void A_node_placed_while_its_parent_is_scaled_to_zero_can_be_hit_later()
    {
        var parent = App.Root.Add(new Node { Scale = Vector2.Zero });
        var box = parent.Add(new Box(SKColors.Red) { Size = new(100) });
        // With a parent scaled to zero no local position leads to this point, and a division by
        // the scale would leave a value that is not finite. The box must stay usable, and is later
        // found at its parent's origin.
        box.WorldPosition = new(300, 200);
        game.Run(0);
        Assert.Null(App.Stage.HitTest(Vector2.Zero));
        parent.Scale = Vector2.One;
        game.Run(0);
        Assert.Same(box, App.Stage.HitTest(Vector2.Zero));
    }
}
