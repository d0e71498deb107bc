namespace Game.Foundation.Commands;

/// <summary>Who of a command's executors is asked, and in a sequence, what ends it.</summary>
public enum ReceiverType
{
    AllReceived = 0,

    /// <summary>The first that takes it, from the highest priority down.</summary>
    AnyReceived = 1,
    AnyFinished = 2,
    AllFinished = 3,
    AnyFailed = 4,
    AnySuccess = 5,
}
