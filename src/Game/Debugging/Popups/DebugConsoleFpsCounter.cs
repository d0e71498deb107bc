/*
 * Counts frames against real time and, whenever a second or more has built up, turns them into one
 * whole-number rate. That rate joins a bounded queue, over which the extremes and the mean are
 * worked out again before SampleUpdate tells listeners. It relies on Update being called once per
 * frame.
 */
namespace Game.Debugging.Popups;

/// <summary>Samples the frame rate once a second, and keeps about seventeen minutes of samples.</summary>
public sealed class DebugConsoleFpsCounter
{
    public const float FpsSampleInterval = 1;
    public const int FpsSampleQueueCount = 1024;

    readonly Queue<int> samples = [];
    double seconds;
    int frames;

    public DebugConsoleFpsCounter() => Reset();

    public event Action? SampleUpdate;

    public int FPS { get; private set; }
    public int AverageFPS { get; private set; }
    public int MinFPS { get; private set; }
    public int MaxFPS { get; private set; }

    public void Reset()
    {
        seconds = frames = 0;
        FPS = AverageFPS = 0;
        // Until the first sample, the two extremes hold these inverted limits.
        MinFPS = int.MaxValue;
        MaxFPS = int.MinValue;
        samples.Clear();
    }

    public void Update(float realDelta)
    {
        frames++;
        seconds += realDelta;
        if (seconds < FpsSampleInterval)
            return;
        FPS = (int)(frames / seconds + .001); // or rounding errors would make 59 of an exact 60
        // The excess over a second is dropped, not carried over. The rate is already divided by
        // the true time: 90 frames in 1.5 seconds give 60.
        seconds = frames = 0;
        samples.Enqueue(FPS);
        if (samples.Count > FpsSampleQueueCount)
            samples.Dequeue();
        MinFPS = samples.Min();
        MaxFPS = samples.Max();
        AverageFPS = samples.Sum() / samples.Count;
        SampleUpdate?.Invoke();
    }
}
