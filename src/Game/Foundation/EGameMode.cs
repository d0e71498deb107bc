namespace Game.Foundation;

/// <summary>Classic, puzzle levels, hard mode and the levels of timed events.</summary>
public enum EGameMode
{
    None,
    Tradition,
    Puzzle,
    Hell,
    Activity,
}
