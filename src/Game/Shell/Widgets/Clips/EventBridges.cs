namespace Game.Shell.Widgets.Clips;

// Clips call these components, so that listeners need not know the clip.

public sealed class NativeAnimationEventBridge : Component
{
    public Action? CallBack { get; set; }

    public void Dispatch() => CallBack?.Invoke();
}

/// <summary>Signals that the keys begin to fall from a play page's trophy.</summary>
public sealed class BoardScoreUIAnimEventBridge : Component
{
    Action? trophyGift;

    public void SetTrophyGiftEventCallback(Action? callback) => trophyGift = callback;

    public void ProcessTrophyKeyFallEffect() => trophyGift?.Invoke();
}

/// <summary>Signals the page turns of the calendar.</summary>
public sealed class CalendarUIAnimEventBridge : Component
{
    public Action<int>? OnForward { get; set; }
    public Action<int>? OnBackward { get; set; }
    public Action? OnRefreshCalendar { get; set; }

    public void Forward(int step) => OnForward?.Invoke(step);

    public void Backward(int step) => OnBackward?.Invoke(step);

    public void RefreshCalendar() => OnRefreshCalendar?.Invoke();
}

/// <summary>Signals that a key has reached the holder and is to be counted.</summary>
public sealed class HolderUIAnimEventBridge : Component
{
    public void ProcessUpdateGetKeyNum() => EventBus.Call(EventDef.OnProcessUpdateGetKeyNum);
}

/// <summary>Signals that the prizes of a won puzzle begin to fly.</summary>
public sealed class PuzzleResultEventBridge : Component
{
    public Action? OnStartFlyAnimation { get; set; }

    public void StartFlyAnimation() => OnStartFlyAnimation?.Invoke();
}
