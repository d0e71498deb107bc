namespace Game.Progression.Today;

/// <param name="KeyGetCount">Keys won by this addition.</param>
public readonly record struct SingleGameScoreAddResult(int KeyGetCount);
