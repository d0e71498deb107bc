/*
 * Tests fonts, reading order, line breaking, alignment, shrinking, carets, tags and bent text. A
 * test lays out a Text, often on a TestCanvas in a chosen language, and then reads its Letters or
 * measures the drawn pixels. Letters give the index in Value, the centre and the width of what was
 * laid out, and lines are told apart by the Y of those centres.
 */
using System.Text;
using System.Text.Json;
using CsCheck;
using Engine.Drawing.Typography;

namespace Tests.Drawing;

public sealed class TextTests
{
    [Fact]
    public void Every_letter_of_every_language_is_in_a_bundled_font()
    {
        // Gathers every gap, so one failure lists them all by file and character.
        var missing = new SortedSet<string>();
        foreach (
            var file in Directory
                .GetFiles(Path.Combine(AppContext.BaseDirectory, "content", "texts"))
                .Where(f => Path.GetFileName(f) != "languages.json")
        )
        foreach (
            var rune in JsonSerializer
                .Deserialize<Dictionary<string, string>>(File.ReadAllBytes(file))!
                .Values.SelectMany(t => t.EnumerateRunes())
                .Distinct()
        )
            if (
                rune.Value != '\n'
                && FontFaces.For(rune.ToString(), Path.GetFileNameWithoutExtension(file), light: false) == null
            )
                missing.Add($"{Path.GetFileName(file)}: {rune}");
        Assert.Empty(missing);
    }

    [Theory]
    [InlineData("zh-Hans", "Noto Sans SC")]
    [InlineData("zh-Hant", "Noto Sans TC")]
    [InlineData("ja", "Rounded Mplus 1c")]
    public void A_character_with_regional_forms_follows_the_interface_language(string language, string family)
    {
        // This character has one code point but regional shapes, so the language has to choose the
        // font.
        using var font = FontFaces.For("直", language, light: false)!.CreateFont(10);
        Assert.StartsWith(family, font.Typeface.FamilyName);
    }

    /// <summary>The visible characters from left to right, line by line.</summary>
    static string Seen(Text text)
    {
        // Letters are sorted by place while each gives its character from the source, so brackets
        // are not mirrored here: '(12)' in right-to-left text comes out as ')12('. Needs at least
        // one letter, as the last '|' is cut off.
        var seen = new StringBuilder();
        foreach (var line in text.Letters.GroupBy(l => l.Center.Y))
            seen.Append(string.Concat(line.OrderBy(l => l.Center.X).Select(l => text.Value[l.Index]))).Append('|');
        return seen.ToString(0, seen.Length - 1);
    }

    [Theory]
    [InlineData("en", "Hello world", "Hello world")]
    [InlineData("en", "Best: דנה, 12", "Best: 12 ,הנד")]
    [InlineData("en", "דנה (12)", ")12( הנד")]
    [InlineData("ar", "Anna!", "Anna!")]
    [InlineData("ar", "3 / 10", "3 / 10")]
    [InlineData("ar", "דנה: 1,234 (Anna B.)!", "!).Anna B( 1,234 :הנד")]
    [InlineData("ar", "פרס +50%\nדנה", "50%+ סרפ|הנד")]
    [InlineData("ar", "رقم 1,234%", "%1,234 مقر")]
    public void Right_to_left_and_left_to_right_stand_in_the_order_in_which_they_are_read(
        string language,
        string text,
        string seen
    )
    {
        using var canvas = new TestCanvas(language);
        Assert.Equal(seen, Seen(canvas.Show(new Text(text))));
    }

    [Fact]
    public void Lines_never_leave_their_width_and_lose_nothing_but_spaces()
    {
        using var canvas = new TestCanvas();
        // Mixes Latin, Japanese and other scripts; the last fixed word ends in half a surrogate
        // pair, which must not upset the layout.
        var word = Gen.OneOf(
            Gen.String[Gen.Char["abcdefgiW.-"], 1, 12],
            Gen.String[Gen.Char["次のスコア、。「」"], 1, 9],
            Gen.Int[0, 3].Select(i => new[] { "ภาษา\u200bไทย", "नमस्ते", "קלאסי", "cut\ud83d" }[i])
        );
        // The samples share one canvas, hence the single thread.
        Gen.Select(word.Array[1, 12], Gen.Int[90, 900])
            .Sample(
                (words, width) =>
                {
                    canvas.Game.App.MakeCurrent();
                    var text = new Text(string.Join(' ', words), 40) { Size = new(width, 0), Align = TextAlign.Start };
                    var letters = text.Letters;
                    // Centres are measured from the middle of the text, so half the width is the
                    // limit, with 1 to spare.
                    Assert.All(letters, l => Assert.InRange(Math.Abs(l.Center.X) + l.Width / 2, 0, width / 2f + 1));
                    var shown = letters.Select(l => l.Index).Order().ToArray();
                    Assert.Equal(shown.Distinct(), shown);
                    // The same text without wrapping is the measure: apart from spaces and letters
                    // without width, wrapping must keep each character.
                    var whole = new Text(text.Value, 40) { Wrap = false }
                        .Letters.Where(l => l.Width > 0 && !char.IsWhiteSpace(text.Value[l.Index]))
                        .Select(l => l.Index)
                        .Order();
                    Assert.Equal(
                        whole,
                        letters
                            .Where(l => l.Width > 0 && !char.IsWhiteSpace(text.Value[l.Index]))
                            .Select(l => l.Index)
                            .Order()
                    );
                    // A text without letters still counts as one line.
                    Assert.Equal(
                        letters.Count == 0 ? 1 : letters.Select(l => l.Center.Y).Distinct().Count(),
                        text.LineCount
                    );
                },
                threads: 1,
                iter: 300
            );
    }

    /// <summary>
    /// The last value is the side on which the ink must be: Start and End swap in Arabic, Left and
    /// Right do not.
    /// </summary>
    [Theory]
    [InlineData("en", TextAlign.Start, -1)]
    [InlineData("en", TextAlign.End, 1)]
    [InlineData("ar", TextAlign.Start, 1)]
    [InlineData("ar", TextAlign.End, -1)]
    [InlineData("ar", TextAlign.Left, -1)]
    [InlineData("ar", TextAlign.Center, 0)]
    [InlineData("ar", TextAlign.Right, 1)]
    public void A_text_stands_where_it_is_aligned_to(string language, TextAlign align, int side)
    {
        using var canvas = new TestCanvas(language);
        foreach (
            var (rise, up) in new[] { (VerticalAlign.Top, 1), (VerticalAlign.Middle, 0), (VerticalAlign.Bottom, -1) }
        )
        {
            canvas.Show(
                new Text("H")
                {
                    Size = new(600, 400),
                    Align = align,
                    VerticalAlign = rise,
                }
            );
            var ink = canvas.DrawnBounds();
            // The box reaches 300 and 200 from its centre. Divided by 280 and 170 and rounded, an
            // H at an edge gives 1 or -1 and one in the middle 0.
            Assert.Equal((side, up), (MathF.Round(ink.Center.X / 280), MathF.Round(ink.Center.Y / 170)));
        }
    }

    [Fact]
    public void A_text_that_is_too_long_shrinks_first_and_wraps_then()
    {
        using var canvas = new TestCanvas();
        var text = canvas.Show(new Text("One more round", 80) { MinFontSize = 20 });
        (float Height, int Lines) At(float share)
        {
            text.Size = new(text.PreferredWidth * share, 0);
            canvas.Draw();
            Assert.InRange(canvas.DrawnBounds().Size.X, 0, text.Size.X);
            return (canvas.DrawnBounds().Size.Y, text.LineCount);
        }
        var (full, _) = At(1.2f);
        Assert.Equal((full, 1), At(1));
        // Down to about three quarters of the width the letters shrink on one line; below that the
        // text wraps, long before MinFontSize, a quarter of 80, is reached.
        Assert.Equal(1, At(.76f).Lines);
        Assert.InRange(At(.76f).Height, full * .7f, full * .82f);
        Assert.Equal(2, At(.74f).Lines);
        Assert.InRange(At(.74f).Height, full * 1.5f, full * 3);
        // A single word cannot wrap and still has to fit a fifth of its width, although
        // MinFontSize would only bring it to a quarter.
        text.Value = "Trophies";
        Assert.Equal(1, At(.2f).Lines);
    }

    [Fact]
    public void An_asterisk_never_stands_alone_on_a_line()
    {
        using var canvas = new TestCanvas();
        var text = canvas.Show(new Text("Will you play on? *", 40));
        // Just too narrow for one line. Moving the asterisk down would be enough, but it has to
        // take the '?' along.
        text.Size = new(text.PreferredWidth - 8, 0);
        canvas.Draw();
        Assert.Equal(2, text.LineCount);
        Assert.Equal(text.Letters.First(l => text.Value[l.Index] == '?').Center.Y, text.Letters[^1].Center.Y);
    }

    [Theory]
    [InlineData("Start a new game? The old one ends.", "Start a new game? |The old one ends.")]
    [InlineData(
        "Yes. The old one ends here, and nobody will miss it.",
        "Yes. The old one ends here,| and nobody will miss it."
    )]
    [InlineData(
        "新しいゲームを始めますか？今のゲームは終わります。",
        "新しいゲームを始めますか？|今のゲームは終わります。"
    )]
    [InlineData(
        "新しい形です。ルールは同じで、手ごわいだけです。準備はいいですか？",
        "新しい形です。ルールは同じで、|手ごわいだけです。|準備はいいですか？"
    )]
    [InlineData("画像をいま新しいランキングに出しますか", "画像をいま新しい|ランキングに出しますか")]
    [InlineData("宝箱の鍵を全部集めて扉を開きましょう", "宝箱の鍵を全部集めて|扉を開きましょう")]
    [InlineData("このパソコンで進行状況を確認しますか", "このパソコンで|進行状況を確認しますか")]
    [InlineData("読み込みが終わるまでお待ちください", "読み込みが|終わるまでお待ちください")]
    public void Lines_break_where_a_reader_pauses(string value, string lines)
    {
        using var canvas = new TestCanvas("ja");
        // At size 40 the width holds 16 full-width characters, yet 新しいゲームを始めますか？ breaks after 13,
        // where the sentence ends.
        var text = canvas.Show(new Text(value, 40) { Size = new(640, 0) });
        // Spaces are dropped on both sides, so it does not matter whether the one at a break is
        // among the letters.
        Assert.Equal(
            lines.Replace(" ", ""),
            string.Join(
                    '|',
                    text.Letters.GroupBy(l => l.Center.Y)
                        .Select(line => string.Concat(line.Select(l => text.Value[l.Index])))
                )
                .Replace(" ", "")
        );
    }

    [Fact]
    public void A_caret_has_a_place_before_each_character_and_behind_the_last_space()
    {
        using var canvas = new TestCanvas();
        Text Written(string text) => canvas.Show(new Text(text) { Rich = false, Align = TextAlign.Left });
        // For n characters these are the carets 0 to n, each measured on a freshly shown text.
        float[] Places(string text) =>
            [.. Enumerable.Range(0, text.Length + 1).Select(i => Written(text).CaretPosition(i).X)];

        foreach (var text in (string[])["Letters ", "نعم لا", "دنה  "])
        {
            var places = Places(text);
            // Places run rightwards for Latin and leftwards for Arabic and Hebrew; with the
            // Distinct below, no two may coincide, not even at trailing spaces.
            Assert.Equal(text[0] == 'L' ? places.Order() : places.OrderDescending(), places);
            Assert.Equal(places.Length, places.Distinct().Count());
            Assert.Equal(0, text[0] == 'L' ? places[0] : places[^1], .01f);
        }
        // An empty text has its caret where the first letter would begin.
        Assert.Equal(Written("L").CaretPosition(0), Written("").CaretPosition(0));
    }

    [Theory]
    [InlineData("en")]
    [InlineData("ar")]
    public void In_a_row_that_is_too_narrow_only_the_text_shrinks(string language)
    {
        using var canvas = new TestCanvas(language);
        var picture = new Box(SKColors.Blue) { Size = new(60) };
        var text = new Text("A good deal longer", 50) { MinFontSize = 20 };
        // FillWidth with -100 makes the row 300 of the 400 wide. The picture takes 60 and the gap
        // 20, which leaves 220 for the text.
        var room = canvas.Show(
            new Node { Size = new(400, 100) }.With(
                new Row(gap: 20) { Anchor = Anchor.FillWidth, Size = new(-100, 0) }.With(picture, text)
            )
        );
        Assert.Equal(60, picture.Size.X);
        Assert.Equal(220, text.Size.X, .1f);
        Assert.Equal(300, canvas.DrawnBounds().Size.X, 12f);
        // Now the row has 900, and the text takes its preferred width but no more.
        room.Size = new(1000, 100);
        canvas.Draw();
        Assert.Equal(text.PreferredWidth, text.Size.X, .1f);
    }

    [Fact]
    public void Tags_change_the_letters_between_them_and_all_else_is_text()
    {
        using var canvas = new TestCanvas();
        canvas.Show(
            new Text("I<color=#00FF00>I</color><color=#0000FFFF><size=88>I</size></color>") { Color = SKColors.Red }
        );
        var letters = canvas.Game.One<Text>().Letters;
        Assert.Equal(
            [SKColors.Red, new(0xff00ff00), SKColors.Blue],
            letters.Select(l => canvas.ColorAt(l.Center.X, l.Center.Y))
        );
        // Size 88 doubles the width, so the default size here is 44.
        Assert.Equal(letters[0].Width * 2, letters[2].Width, .1f);

        float Width(string text, bool rich = true, bool light = false) =>
            new Text(text) { Rich = rich, Light = light }.PreferredWidth;
        Assert.True(Width("<b>Anna</b>", light: true) > Width("Anna", light: true));
        // Equal widths with and without Rich mean that whatever is not a complete known tag is
        // shown as plain characters.
        foreach (var text in (string[])["2 < 3 <3", "<br>", "</b>", "<color=red>", "a<b"])
            Assert.Equal(Width(text, rich: false), Width(text));
    }

    [Fact]
    public void On_a_ring_each_letter_stands_on_its_radius()
    {
        using var canvas = new TestCanvas();
        LetterPose Ring(Vector2 center)
        {
            // Lays the distance from the middle along a circle of radius 300: a letter at 0 stands
            // upright at (0, 300), one at 150 is .5 radians further clockwise and tilted by about
            // -28.6 degrees.
            var angle = MathF.PI / 2 - center.X / 300;
            return new(300 * new Vector2(MathF.Cos(angle), MathF.Sin(angle)), angle * 180 / MathF.PI - 90);
        }
        canvas.Show(new Text("I    I    I", 200) { Wrap = false, Bend = Ring });
        var letters = canvas.Game.One<Text>().Letters.Where(l => l.Index % 5 == 0).ToArray();
        Assert.All(
            letters,
            l =>
            {
                var (place, degrees) = Ring(l.Center);
                // Points 60 up and down the turned stem must be inked, and the point 60 to its
                // side must be empty.
                var along = Vector2.Transform(new(0, 60), Matrix3x2.CreateRotation(degrees * MathF.PI / 180));
                foreach (var at in (Vector2[])[place, place + along, place - along])
                    Assert.Equal(SKColors.White, canvas.ColorAt(at.X, at.Y));
                Assert.Equal(0, canvas.ColorAt(place.X + along.Y, place.Y - along.X).Alpha);
            }
        );
    }
}
