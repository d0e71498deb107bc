/*
 * Checks that SvgImage.Read reports a mistake in a picture together with its line. One sound
 * picture is read first; then each row spoils one piece of it, and the exception's text must hold
 * the line number and message. The expected numbers count the lines of the literal, so a new line
 * in it shifts them.
 */
using ContentBuilder;
using ContentBuilder.Sprites;

namespace Tests.Drawing;

public sealed class SpriteContentTests
{
    [Theory]
    [InlineData("<path", "<pth", "3): error: Nothing draws 'pth'")]
    [InlineData("fill=", "fil=", "2): error: Nothing draws 'fil'")]
    [InlineData("url(#a)", "url(#b)", "2): error: 'b'")]
    [InlineData("</svg>", "</sgv>", "4): error: ")]
    [InlineData("0 0 96", "96", "1): error: ")]
    public void A_slip_in_a_picture_fails_the_build_with_its_line(string sound, string spoilt, string error)
    {
        const string picture = """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><linearGradient id="a"/><x:grid xmlns:x="x" on="1"/>
            <rect data-pivot="4 4" class="b" style="mix-blend-mode: screen" width="96" height="96" fill="url(#a)"/>
            <path d="M34 24L72 48L34 72Z"/>
            </svg>
            """;
        using var folder = new TempFolder();
        var file = Path.Combine(folder.Path, "icon.svg");
        File.WriteAllText(file, picture);
        // Must pass: foreign elements and attributes such as x:grid and data-pivot are no errors.
        SvgImage.Read(file);
        File.WriteAllText(file, picture.Replace(sound, spoilt));
        Assert.Contains(error, Assert.Throws<ContentException>(() => SvgImage.Read(file)).ToString());
    }
}
