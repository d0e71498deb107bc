using System.Runtime.CompilerServices;

namespace Game.Modes.Results;

/// <summary>Passes the ad service's answers to the armed offer, and drops those that come after it has closed.</summary>
public static class ResultVideoHandler
{
    static readonly PerRun<StrongBox<ResultVideoWidget?>> armed = new(static () => new());

    static ResultVideoWidget? Widget => armed.Value.Value is { Destroyed: false } widget ? widget : null;

    public static void SetWidget(ResultVideoWidget? widget) => armed.Value.Value = widget;

    public static void OnCheckVideoFirstState(bool isReady) => Widget?.OnVideoFirstStateCheck(isReady);

    public static void OnCheckVideo(bool isReady) => Widget?.OnCheckVideo(isReady);

    public static void OnVideoValid(bool isValid) => Widget?.OnVideoValid(isValid);

    public static void OnVideoSuccess(string platformId) => Widget?.OnVideoSuccess();
}
