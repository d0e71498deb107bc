namespace Game.Board.Generation;

/// <summary>The scores from which a generator picks the difficulty of the next set.</summary>
public interface IScoreSource
{
    int CurScore { get; }

    /// <summary>The best score before the running game began.</summary>
    int PrevBestScore { get; }
}
