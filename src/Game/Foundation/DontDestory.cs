namespace Game.Foundation;

/// <summary>A home for routines that outlive every screen. It may be missing.</summary>
public sealed class DontDestory : Manager<DontDestory>
{
    public static DontDestory? Shared => Exists ? Instance : null;
}
