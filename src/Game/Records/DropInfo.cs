namespace Game.Records;

/// <summary>How the last drag of a piece ended.</summary>
public sealed class DropInfo
{
    /// <summary>The piece is still being dragged, or went back to its slot.</summary>
    public const int NotPlaced = -1;
    public const int IntoHolder = 100;

    static readonly PerRun<DropInfo> instance = new(static () => new());
    public static DropInfo Instance => instance.Value;

    /// <summary>The number of lines cleared, or <see cref="NotPlaced"/> or <see cref="IntoHolder"/>.</summary>
    public int Result = NotPlaced;
    public int Score;

    public void NewDrag()
    {
        Result = NotPlaced;
        Score = 0;
    }

    public void EndDrag() { }
}
