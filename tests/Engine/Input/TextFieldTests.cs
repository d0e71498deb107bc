/*
 * Drives text fields through a simulated game, with keys, typing, pointer and clipboard, then
 * checks value, selection and caret. Each test shows a field on a TestCanvas, gives it the focus
 * by a press or BeginEdit, and sends input in an order where later steps build on the caret left
 * by earlier ones. Caret checks convert a position in the text to the field's own space, whose
 * origin is its centre and whose Y grows upwards.
 */
using Tests.Drawing;

namespace Tests.Input;

public sealed class TextFieldTests
{
    [Fact]
    public void A_player_types_corrects_selects_and_pastes()
    {
        using var canvas = new TestCanvas();
        var game = canvas.Game;
        var clipboard = "";
        game.App.Keyboard.ReadClipboard = () => clipboard;
        game.App.Keyboard.WriteClipboard = text => clipboard = text;
        var first = new TextField { Position = new(0, 200), MaxLength = 12 };
        var second = new TextField();
        canvas.Show(new Node { first, second });
        var ended = new List<string>();
        first.EditEnded = ended.Add;

        // No field has the focus yet, so this text must not turn up in the value checked below.
        game.Type("nobody listens");
        game.App.Pointer.Press(first.WorldCenter);
        game.App.Pointer.Release(first.WorldCenter); // a click may be quicker than a frame
        game.Run(0);
        // A single line drops the line break and stays in edit. Left then puts the caret before
        // the last letter, so "An|a" becomes "Anna".
        game.Type("Ana\n");
        game.Press(Key.Left);
        game.Type("n");
        Assert.Equal("Anna", first.Value);

        // Selects from the caret at index 3 back to 0. Cutting leaves "a", and pasting at its end
        // gives "aAnn".
        game.Press(Key.Home, selects: true);
        Assert.Equal("Ann", first.SelectedText);
        game.Press(Key.Cut);
        game.Press(Key.End);
        game.Press(Key.Paste);
        game.Type(" 👍🏽"); // one character of four code units
        Assert.Equal("aAnn 👍🏽", first.Value);
        // MaxLength counts code units: "aAnn " takes 5 and the emoji 4, which leaves room for 3 of
        // these 6 digits.
        game.Type("123456");
        Assert.Equal("aAnn 👍🏽123", first.Value);
        // Three presses take the digits, and the fourth must take the whole emoji rather than one
        // of its code units.
        for (var i = 0; i < 4; i++)
            game.Press(Key.Backspace);
        Assert.Equal("aAnn ", first.Value);

        game.Drag(first.ToWorld(new(first.Rect.Min.X + 2, 0)), first.ToWorld(new(first.Rect.Max.X, 0)));
        Assert.Equal(first.Value, first.SelectedText);
        // Typing replaces the selection. The tap on the other field then ends this edit, which
        // reports "Eve" once.
        game.Type("Eve");
        game.Tap(second);
        game.Type("Bob");
        game.Press(Key.Enter);
        game.Type("nobody listens");
        Assert.Equal(("Eve", "Bob", "Eve"), (first.Value, second.Value, Assert.Single(ended)));
        Assert.Null(game.App.Keyboard.Focus);
    }

    [Theory]
    [InlineData("en", "Wide words ")]
    [InlineData("ar", "نعم شكرا ")]
    [InlineData("ja", "たのしいゲーム")]
    [InlineData("th", "เกมนี้สนุกมาก")]
    [InlineData("hi", "बहुत अच्छा ")]
    public void Several_lines_wrap_scroll_and_keep_pasted_line_breaks(string language, string words)
    {
        using var canvas = new TestCanvas(language);
        var game = canvas.Game;
        var field = canvas.Show(new TextField(multiline: true) { Size = new(400, 200) });
        var paragraph = string.Concat(Enumerable.Repeat(words, 12));
        // Windows line breaks in the clipboard must arrive as plain "\n", or the lengths and line
        // moves below would be off.
        game.App.Keyboard.ReadClipboard = () => paragraph + "\r\n\r\n" + words;
        field.BeginEdit();
        game.Press(Key.Paste);
        game.Press(Key.Enter);
        Assert.Equal($"{paragraph}\n\n{words}\n", field.Value);
        var text = game.One<Text>();
        Assert.InRange(text.Extent.X, 200, 412); // a last space may hang over
        // The field is 200 high, so -100 to -50 is its bottom quarter: it has scrolled down to the
        // caret.
        Assert.InRange(field.ToLocal(text.ToWorld(text.CaretPosition(field.Value.Length))).Y, -100, -50);

        // Up leaves the empty last line for the start of the line with the words, and End selects
        // that line without its break. After Delete, Up reaches the empty line in the middle,
        // where "1" goes.
        game.Press(Key.Up);
        game.Press(Key.End, selects: true);
        Assert.Equal(words, field.SelectedText);
        game.Press(Key.Delete);
        game.Press(Key.Up);
        game.Type("1");
        Assert.Equal($"{paragraph}\n1\n\n", field.Value);

        game.Tap(field.ToWorld(new(0, -95)));
        game.Type("2");
        Assert.EndsWith("\n2", field.Value);
        // One press more than there are lines above the caret, after which "3" must land at the
        // very start of the text.
        for (var line = 0; line < text.LineCount; line++)
            game.Press(Key.Up);
        game.Type("3");
        Assert.StartsWith("3", field.Value);
        Assert.InRange(field.ToLocal(text.ToWorld(text.CaretPosition(1))).Y, 50, 100);
    }

    [Theory]
    [InlineData("en", "Wide")]
    [InlineData("ar", "نعم")]
    public void The_caret_stays_in_sight_however_long_the_text_is(string language, string word)
    {
        using var canvas = new TestCanvas(language);
        var field = canvas.Show(new TextField { Size = new(300, 90) });
        field.BeginEdit();
        // The second pass types at the end and jumps to the start; the third types at the start
        // and jumps to the end. Both jumps cross a text far wider than the field's 300 units.
        foreach (var key in (Key[])[Key.End, Key.Home, Key.End])
        {
            canvas.Game.Type(string.Concat(Enumerable.Repeat(word + " ", 20)));
            canvas.Game.Press(key);
            var text = canvas.Game.One<Text>();
            Assert.InRange(
                field.ToLocal(text.ToWorld(text.CaretPosition(key == Key.End ? text.Value.Length : 0))).X,
                -150,
                150
            );
        }
        canvas.Game.Press(key: Key.Home);
        // Arrows follow the direction on screen, so in Arabic Left is the way forward from the
        // start of the text.
        canvas.Game.Press(language == "ar" ? Key.Left : Key.Right, selects: true);
        Assert.Equal(word[..1], field.SelectedText);
    }
}
