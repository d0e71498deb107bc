namespace Game.Foundation;

/// <summary>The game modes: classic (Tradition), puzzle levels, hard (Hell) and event levels (Activity).</summary>
public enum EGameMode
{
    None,
    Tradition,
    Puzzle,
    Hell,
    Activity,
}
