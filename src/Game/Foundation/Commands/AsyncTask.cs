namespace Game.Foundation.Commands;

/// <summary>
/// Wraps a callback so that it runs at most once, and only after the start and before any cancellation.
/// </summary>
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
