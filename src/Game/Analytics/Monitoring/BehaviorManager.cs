namespace Game.Analytics.Monitoring;

/// <summary>A snapshot of the board with its measures.</summary>
/// <param name="Chest">Which cells are filled.</param>
public sealed record BehaviorFrame(bool[,] Chest, float Complex, float FillRate, int LineCount, float Score)
{
    public int Slot1;
    public int Slot2;
    public int Slot3;
    public int Holder;
}

public sealed class BehaviorData
{
    public List<BehaviorFrame> Frames { get; } = [];
}

/// <summary>Records how the board develops, once tracing has been started.</summary>
public sealed class BehaviorManager
{
    static readonly PerRun<BehaviorManager> instance = new(static () => new());

    readonly BehaviorData data = new();
    bool isTracing;

    public static BehaviorManager Instance => instance.Value;

    public static BehaviorManager Create() => Instance;

    public void StartTrace() => isTracing = true;

    /// <summary>Returns the new frame, or null while nothing is traced.</summary>
    public BehaviorFrame? AddFrame(float complexValue, float fill, int lineCount, float score, bool[,] board)
    {
        if (!isTracing)
            return null;
        var frame = new BehaviorFrame((bool[,])board.Clone(), complexValue, fill, lineCount, score);
        data.Frames.Add(frame);
        return frame;
    }

    public BehaviorData GetData() => data;

    public void Clear() => data.Frames.Clear();
}
