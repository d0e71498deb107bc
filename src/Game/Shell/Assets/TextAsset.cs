using System.Text;

namespace Game.Shell.Assets;

/// <summary>A file as it is, read as text or as bytes.</summary>
public sealed record TextAsset(string Name, byte[] Bytes)
{
    public string Text => Encoding.UTF8.GetString(Bytes);
}
