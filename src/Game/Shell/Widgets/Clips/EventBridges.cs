namespace Game.Shell.Widgets.Clips;

// What a clip calls at its moments, for those who do not know the clip.

public sealed class NativeAnimationEventBridge : Component
{
    public Action? CallBack { get; set; }

    public void Dispatch() => CallBack?.Invoke();
}

/// <summary>On the trophy of a play page: its keys begin to fall.</summary>
public sealed class BoardScoreUIAnimEventBridge : Component
{
    Action? trophyGift;

    public void SetTrophyGiftEventCallback(Action? callback) => trophyGift = callback;

    public void ProcessTrophyKeyFallEffect() => trophyGift?.Invoke();
}

/// <summary>On the calendar: its pages turn.</summary>
public sealed class CalendarUIAnimEventBridge : Component
{
    public Action<int>? OnForward { get; set; }
    public Action<int>? OnBackward { get; set; }
    public Action? OnRefreshCalendar { get; set; }

    public void Forward(int step) => OnForward?.Invoke(step);

    public void Backward(int step) => OnBackward?.Invoke(step);

    public void RefreshCalendar() => OnRefreshCalendar?.Invoke();
}

/// <summary>On the holder: a key has arrived and is to be counted.</summary>
public sealed class HolderUIAnimEventBridge : Component
{
    public void ProcessUpdateGetKeyNum() => EventBus.Call(EventDef.OnProcessUpdateGetKeyNum);
}
