namespace Game.Shell.Ui;

public readonly record struct DialogInfo(
    UIType Type,
    object? Arg,
    UISourceType SourceType,
    UIActiveType ActiveType,
    bool IsSingle,
    GameAudioType AudioType
);

/// <summary>Holds dialogs that wait to be shown one at a time, the latest request first.</summary>
sealed class DialogQueue
{
    readonly Stack<DialogInfo> waiting = [];
    UIType shown = UIType.Unknown;

    public void Push(in DialogInfo dialog)
    {
        if (dialog.IsSingle)
            waiting.Clear();
        else if (waiting.TryPeek(out var top) && top.IsSingle)
            return;
        shown = UIType.Unknown;
        waiting.Push(dialog);
    }

    /// <summary>Takes the next dialog, unless the previous one is still open.</summary>
    public bool TryNext(out DialogInfo next)
    {
        next = default;
        if (shown != UIType.Unknown || !waiting.TryPop(out next))
            return false;
        shown = next.Type;
        return true;
    }

    public void MarkClosed(UIType type)
    {
        if (shown == type)
            shown = UIType.Unknown;
    }
}
