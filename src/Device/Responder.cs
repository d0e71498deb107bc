namespace Device;

/// <summary>
/// Delivers a service's answers in a later frame, never inside the call, also while a panel pauses the game. Its
/// switches let a test make the service misbehave.
/// </summary>
public sealed class Responder : Component
{
    readonly PriorityQueue<Action, (double due, int order)> waiting = new();
    int lastOrder;

    /// <summary>Tells the service to give its negative answer. What that is, the service decides.</summary>
    public bool Refuses { get; set; }

    /// <summary>Real seconds by which every answer is late.</summary>
    public float Delay { get; set; }

    /// <summary>Drops every answer.</summary>
    public bool Silent { get; set; }

    /// <summary>Sends every message twice.</summary>
    public bool Repeats { get; set; }

    /// <summary>Sends a message to one of the game's receivers.</summary>
    public void Send(string receiver, string method, string text = "")
    {
        SendOnce(receiver, method, text);
        if (Repeats)
            SendOnce(receiver, method, text);
    }

    void SendOnce(string receiver, string method, string text)
    {
        if (Delay > 0)
            Later(() => App.Phone.Send(receiver, method, text));
        else if (!Silent)
            App.Phone.Send(receiver, method, text);
    }

    /// <summary>Runs the answer on the game's thread, in the next frame or after that many real seconds.</summary>
    public void Later(Action answer, float seconds = 0)
    {
        if (Silent)
            return;
        if (seconds + Delay > 0)
            waiting.Enqueue(answer, (App.Clock.RealTime + seconds + Delay, ++lastOrder));
        else
            App.Post(answer);
    }

    /// <summary>
    /// Runs the answer on another thread, where there is no <see cref="App.Current"/>. The frame waits for it, so that
    /// every run of a script is the same.
    /// </summary>
    public void FromWorker(Action answer) =>
        Later(() =>
        {
            const TaskCreationOptions ownThread = TaskCreationOptions.LongRunning;
            Task.Factory.StartNew(answer, default, ownThread, TaskScheduler.Default).GetAwaiter().GetResult();
        });

    protected override void OnUpdate()
    {
        while (waiting.TryPeek(out _, out var next) && next.due <= App.Clock.RealTime)
            App.Post(waiting.Dequeue());
    }
}
