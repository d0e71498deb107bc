/*
 * Copies the built sprites to a temporary folder, spoils one sheet there, and checks that the
 * Atlas constructor itself throws, with the path of that sheet first in its message.
 */
namespace Tests.Drawing;

public sealed class AtlasTests : IDisposable
{
    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// A number is how many bytes of the sheet remain, 0 leaving an empty file, and null deletes
    /// it.
    /// </summary>
    [Theory]
    [InlineData(1, 100)]
    [InlineData(2, 0)]
    [InlineData(1, null)]
    public void A_sheet_that_is_cut_short_or_missing_is_named_before_anything_is_drawn(int density, int? bytesLeft)
    {
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "content", "sprites")))
            File.Copy(file, Path.Combine(folder.Path, Path.GetFileName(file)));
        var sheet = Path.Combine(folder.Path, Atlas.FileOf(sheet: 3, density));
        if (bytesLeft is { } length)
            File.WriteAllBytes(sheet, File.ReadAllBytes(sheet)[..length]);
        else
            File.Delete(sheet);
        Assert.StartsWith(sheet, Assert.Throws<InvalidDataException>(() => new Atlas(folder.Path)).Message);
    }
}
