/*
 * Tests that redrawing just the damaged parts of a frame gives the same pixels as drawing all of
 * it. A Repainter is asked for damage with FindDamage and then, with Repair, brings a kept picture
 * up to date. ComparedScreen does both after each watched frame and records the worst difference
 * from a full drawing, which the tests read in the end. Two tests use a Repainter directly to
 * check what counts as damage and what gets drawn.
 */
using Engine.Drawing.Repainting;
using Game.Home;

namespace Tests.Drawing;

public sealed class RepaintTests : StartedGame
{
    [Fact]
    public void Partly_drawn_frames_equal_whole_ones_over_a_played_game()
    {
        game.PointerKind = PointerKind.Mouse;
        game.App.Resize(250, 384);
        using var screen = game.App.Root.Add(new ComparedScreen());
        game.Hover(game.One<HomePageUI>().Settings.WorldCenter);
        game.Tap(game.One<HomePageUI>().Settings);
        game.Run(seconds: .4f);
        game.Back();
        game.Run(seconds: .4f);
        game.Tap(game.One<HomePageUI>().Start);
        game.Run(seconds: 1.5f);
        game.Player.Play(moves: 8);
        // Up to 1000 moves are played unwatched, so the first repair afterwards has to make up for
        // all of them.
        screen.Watches = false;
        for (var moves = 0; moves < 1000 && game.Player.PlayBestMove(); moves++)
            game.Run(seconds: .1f);
        screen.Watches = true;
        game.PassRankStrip();
        game.Run(seconds: 2);

        // Guards against a run in which whole repaints would make the comparison trivially right.
        Assert.True(screen.PartlyDrawn > 100);
        Assert.Equal(0, screen.WorstDifference);
    }

    [Theory]
    [InlineData(0, 200)]
    [InlineData(200, 0)]
    [InlineData(200, 200)]
    public void A_soft_mask_fades_without_seams_and_is_repaired_exactly(float softX, float softY)
    {
        game.App.Resize(250, 384);
        var page = game.App.Root.Add(new Box(SKColors.Black) { Anchor = Anchor.Fill });
        page.Add(new Layer { Order = int.MaxValue });
        var view = page.Add(new Node { Size = new(801) }.With(new Mask { Softness = new(softX, softY) }));
        view.Add(new Box(SKColors.Red.WithAlpha(128)) { Size = new(1000) });
        var ball = view.Add(new Box(SKColors.Blue, radius: 30) { Size = new(60) });
        // The ball crosses the mask diagonally in 1 s and is outside again when the colours are
        // sampled.
        ball.MoveTo(new(500), 1, Ease.Linear, from: new(-500));
        using var screen = game.App.Root.Add(new ComparedScreen());
        game.Run(seconds: 1.2f);

        Assert.True(screen.PartlyDrawn > 30);
        Assert.Equal(0, screen.WorstDifference);
        for (var along = -390; along <= 390; along += 2)
        {
            // The softness of the two axes multiplies. At 300 with 200 on both, each opacity is
            // 100.5 / 200, so 128 falls to about 32.
            var expected = 128 * Opacity(along, softX) * Opacity(along, softY);
            Assert.InRange(screen.ColorAt(new(along)).Red, expected - 5, expected + 5);
        }

        // Half the size of 801 is 400.5. Zero softness gets its own case, as it would be a
        // division by zero.
        static float Opacity(float at, float soft) => soft == 0 ? 1 : Math.Min(1, (400.5f - Math.Abs(at)) / soft);
    }

    [Fact]
    public void Nothing_is_drawn_while_a_page_rests_without_the_focus()
    {
        var repainter = new Repainter(game.App.Stage);
        bool Moves()
        {
            // The first call takes up older damage, so the second one reports just the .2 s in
            // between.
            repainter.FindDamage();
            game.Run(seconds: .2f);
            return !repainter.FindDamage().IsEmpty;
        }

        game.App.Focus(false);
        game.Run(seconds: 4);
        Assert.False(Moves());
        game.App.Focus(true);
        Assert.True(Moves());
    }

    [Fact]
    public void What_an_opaque_graphic_hides_is_not_drawn()
    {
        var hidden = game.App.Root.Add(new CountsDraws());
        var cover = game.App.Root.Add(new Box(SKColors.Teal) { Anchor = Anchor.Fill });
        cover.Add(new Layer { Order = int.MaxValue });
        hidden.Add(new Layer { Order = int.MaxValue - 1 });
        var repainter = new Repainter(game.App.Stage);
        // Draws adds up over the steps: a full cover adds none, an alpha of .9 one, and a shift of
        // 5 that bares a strip another.
        foreach (var (alpha, x, draws) in (ReadOnlySpan<(float, float, int)>)[(1, 0, 0), (.9f, 0, 1), (1, 5, 2)])
        {
            cover.Alpha = alpha;
            cover.Position = new(x, 0);
            game.Run(0);
            repainter.FindDamage();
            Assert.Equal(draws, hidden.Draws);
        }
    }

    sealed class CountsDraws : Graphic
    {
        public int Draws { get; private set; }

        protected override void Draw(Painter on, SKRect r) => Draws++;
    }

    /// <summary>Repairs one picture after every frame, and holds it against a picture that is drawn whole.</summary>
    sealed class ComparedScreen : Component, IDisposable
    {
        /// <summary>
        /// The kept picture is repaired in every watched frame but compared only in each fourth; a
        /// wrong pixel stays until it is painted over, so it can still be found later.
        /// </summary>
        const int ComparedEvery = 4;

        /// <summary>
        /// Both pictures exist once Compare has started, and ColorAt and Dispose need them.
        /// </summary>
        SKBitmap repaired = null!;
        SKBitmap whole = null!;

        public bool Watches { get; set; } = true;
        public int PartlyDrawn { get; private set; }

        /// <summary>The most by which any channel of any pixel has differed.</summary>
        public int WorstDifference { get; private set; }

        public SKColor ColorAt(Vector2 point)
        {
            var pixel = App.Stage.Viewport.ToPixel(point);
            return repaired.GetPixel((int)pixel.X, (int)pixel.Y);
        }

        protected override void OnWake() => Run(Compare());

        IEnumerator<Wait> Compare()
        {
            var size = App.Stage.Viewport.PixelSize;
            repaired = new(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Opaque);
            whole = new(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Opaque);
            var repainter = new Repainter(App.Stage);
            while (!Destroyed)
            {
                yield return Wait.EndOfFrame;
                if (!Watches)
                    continue;
                var damage = repainter.FindDamage();
                // A first rectangle as large as the screen means a whole repaint, which is not
                // counted.
                if (!damage.IsEmpty && damage.Rects[0].Size != size)
                    PartlyDrawn++;
                using (var canvas = new SKCanvas(repaired))
                    repainter.Repair(canvas);
                if (App.Clock.Frame % ComparedEvery != 0)
                    continue;
                using (var canvas = new SKCanvas(whole))
                {
                    canvas.Clear(SKColors.Black);
                    App.Stage.Draw(canvas);
                }
                WorstDifference = Math.Max(WorstDifference, Difference(repaired.GetPixelSpan(), whole.GetPixelSpan()));
            }
        }

        static int Difference(ReadOnlySpan<byte> one, ReadOnlySpan<byte> other)
        {
            var worst = 0;
            // The bytes are subtracted as int, so 0 against 255 gives 255 and does not wrap.
            for (var i = 0; i < one.Length; i++)
                worst = Math.Max(worst, Math.Abs(one[i] - other[i]));
            return worst;
        }

        public void Dispose()
        {
            // Destroyed first, to end the loop in Compare before its pictures go.
            Destroy();
            repaired.Dispose();
            whole.Dispose();
        }
    }
}
