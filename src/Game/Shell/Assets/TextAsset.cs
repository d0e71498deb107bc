using System.Text;

namespace Game.Shell.Assets;

/// <summary>The raw contents of a file.</summary>
public sealed record TextAsset(string Name, byte[] Bytes)
{
    public string Text => Encoding.UTF8.GetString(Bytes);
}
