namespace Game.Foundation;

/// <summary>Hosts routines that outlive every screen. <see cref="Shared"/> is null until start-up has created it.</summary>
public sealed class DontDestory : Manager<DontDestory>
{
    public static DontDestory? Shared => Exists ? Instance : null;
}
