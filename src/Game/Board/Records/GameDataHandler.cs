namespace Game.Board.Records;

[Unbuilt]
public class GameDataHandler
{
    public int CurScore { get; set; }
    /// <summary>The best score before this game.</summary>
    public int PrevBestScore { get; set; }
}
