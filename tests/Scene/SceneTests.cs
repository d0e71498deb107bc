/*
 * Checks the scene engine in a headless game: the life of components and their routines, awaited
 * work, drawing with hit tests, and layout. Each test adds nodes under App.Root and then runs
 * frames by hand with game.Run, because starts, updates and layout happen only there. Dispose ends
 * the game before it deletes the data folder that the game was given.
 */
namespace Tests.Scene;

public sealed class SceneTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("engine").FullName;
    readonly Headless game;
    App App => game.App;
    public SceneTests() => game = new(new(new() { DataFolder = folder }));

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Writes each callback into a list shared with the test, so the order of calls can be compared
    /// across several components.
    /// </summary>
    sealed class Witness(List<string> seen, string name) : Component
    {
        protected override void OnWake() => seen.Add(name + " wakes");
        protected override void OnEnable() => seen.Add(name + " on");
        protected override void OnStart() => seen.Add(name + " starts");
        protected override void OnUpdate() => seen.Add(name + " updates");
        protected override void OnLateUpdate() => seen.Add(name + " late");
        protected override void OnDisable() => seen.Add(name + " off");
        protected override void OnDestroy() => seen.Add(name + " gone");

        /// <summary>
        /// The second wait can never be met, so the routine ends only when something stops it from
        /// outside.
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
    public void A_component_lives_in_order_and_takes_its_routines_with_it()
    {
        var seen = new List<string>();
        // Empties the list as it reads it, so each assertion sees only what happened since the one
        // before.
        string[] Seen() { var now = seen.ToArray(); seen.Clear(); return now; }

        var node = new Node { new Node() };
        var a = node.Add(new Witness(seen, "a"));
        Assert.Empty(seen);                                                  // not part of the game yet
        App.Root.Add(node);
        // The node is already in the tree, so this component wakes within Add, whereas the first
        // one had to wait until its node was added to the root.
        var b = node.Add(new Witness(seen, "b"));
        Assert.Equal(["a wakes", "a on", "b wakes", "b on"], Seen());
        // One frame goes through all components phase by phase: both start before either updates,
        // and both update before either gets its late update.
        game.Run(0);
        Assert.Equal(["a starts", "b starts", "a updates", "b updates", "a late", "b late"], Seen());
        b.Destroy();
        Assert.Equal(["b off", "b gone"], Seen());
        var work = a.Run(a.Work());
        Assert.Equal(["begins"], Seen());
        // 0.6 seconds is enough to pass the wait of 0.5. Updates are recorded in the same list,
        // hence Contains and not Equal.
        game.Run(.6f);
        Assert.Contains("rested", Seen());
        // The second of frames that follows must add nothing, neither an update nor a step of the
        // routine. The routine counts as done although it never reached its end.
        node.Destroy();
        game.Run(1);
        Assert.Equal(["a off", "a gone"], Seen());
        Assert.True(work.Done && a.Destroyed && node.Destroyed);
    }

    [Fact]
    public void What_is_awaited_comes_back_to_the_games_thread()
    {
        var (thread, came) = (Environment.CurrentManagedThreadId, 0);
        async void Fetch()
        {
            await Task.Delay(5).ConfigureAwait(true);
            came = App.Current == App ? Environment.CurrentManagedThreadId : -1;
        }
        Fetch();
        // The continuation can only come back while frames run, so the condition itself runs them
        // on the test's thread. On a timeout the value stays 0, which is no thread's id, and the
        // assertion fails.
        SpinWait.SpinUntil(() => { game.Run(0); return came != 0; }, millisecondsTimeout: 5000);
        Assert.Equal(thread, came);
    }

    [Fact]
    public void Up_is_up_for_the_eye_and_for_the_pointer_and_in_front_is_in_front()
    {
        var back = App.Root.Add(new Box(SKColors.Red) { Position = new(0, 500), Size = new(200, 100), Rotation = 90 });
        var front = App.Root.Add(new Box(SKColors.Blue) { Position = new(0, 500), Size = new(40) });
        using var bitmap = new SKBitmap(540, 960);
        using var canvas = new SKCanvas(bitmap);
        App.Resize(bitmap.Width, bitmap.Height);
        // Draws a frame and asks for the node at the very pixel whose colour it reads, so picture
        // and pointer cannot disagree unnoticed. The canvas is cleared first, so a spot with
        // nothing on it reads as the default colour.
        void Sees(SKColor color, Node? hit, float x, float y)
        {
            game.Run(0);
            canvas.Clear();
            App.Stage.Draw(canvas);
            var pixel = App.Stage.View.ToPixel(new(x, y));
            Assert.Equal(color, bitmap.GetPixel((int)pixel.X, (int)pixel.Y));
            Assert.Same(hit, App.Stage.Hit(App.Stage.View.ToCanvas(pixel)));
        }

        Sees(SKColors.Red, back, 0, 590);                                    // turned, it stands upright
        Sees(SKColors.Blue, front, 0, 500);
        // A higher order lifts the red box over the blue one, which otherwise wins because it was
        // added later.
        var layer = back.Add(new Layer { Order = 2 });
        Sees(SKColors.Red, back, 0, 500);
        layer.Destroy();
        Sees(SKColors.Blue, front, 0, 500);
        // The red box moves under the masked node, and its position now counts from there. It
        // reaches 100 up and down but the mask only 40, so 30 below the centre is visible and 60
        // below is not.
        App.Root.Add(new Node { Position = new(0, -500), Size = new(80) }.With(new Mask(), back));
        back.Position = Vector2.Zero;
        Sees(SKColors.Red, back, 30, -530);
        Sees(default, null, 30, -560);                                       // cut off
    }

    [Fact]
    public void What_changes_in_a_hidden_column_is_set_right_when_it_comes_back()
    {
        var (box, column) = (new Node { Size = new(10) }, new Column(gap: 0));
        App.Root.Add(new Node()).Add(column).Add(box);
        game.Run(0);
        column.Parent!.Active = false;
        box.Size = new(10, 70);
        // This frame passes while the column is hidden, so the new size must still be noticed
        // after the column is shown again.
        game.Run(0);
        column.Parent.Active = true;
        game.Run(0);
        Assert.Equal(70, column.Size.Y);
    }
}
