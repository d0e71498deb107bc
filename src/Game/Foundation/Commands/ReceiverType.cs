namespace Game.Foundation.Commands;

/// <summary>Which of a command's executors are called and, for a sequence, which outcome ends it.</summary>
public enum ReceiverType
{
    AllReceived = 0,

    /// <summary>Executors are called from the highest priority down until one accepts.</summary>
    AnyReceived = 1,
    AnyFinished = 2,
    AllFinished = 3,
    AnyFailed = 4,
    AnySuccess = 5,
}
