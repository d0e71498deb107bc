namespace Game.Foundation.Commands;

/// <summary>A callback for an answer that comes later: at most once, and only between start and cancellation.</summary>
public sealed class AsyncTask<T>(Action<T> action)
{
    bool started;
    bool finished;
    bool cancelled;

    public void Start() => started = true;

    public void Cancell() => cancelled = true;

    public void Finished(T result)
    {
        if (!started || cancelled || finished)
            return;
        finished = true;
        try
        {
            action(result);
        }
        catch (Exception e)
        {
            D.Error(e.ToString());
        }
    }
}
