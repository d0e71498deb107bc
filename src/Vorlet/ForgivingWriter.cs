using System.Text;

namespace Vorlet;

/// <summary>
/// Drops what cannot be written. A desktop sends a program's error output to a file, often on the same disk as the
/// saves, and telling that this disk is full must not end the game.
/// </summary>
sealed class ForgivingWriter(TextWriter target) : TextWriter
{
    public override Encoding Encoding => target.Encoding;

    public override void Write(char value) => Write(value.ToString());

    public override void Write(string? value)
    {
        try
        {
            target.Write(value);
        }
        catch (IOException) { }
    }
}
