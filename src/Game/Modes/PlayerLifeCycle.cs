using Game.Records;

namespace Game.Modes;

/// <summary>Events for the start and end of a game, the end of a round and the player's return to the app.</summary>
public static class PlayerLifeCycle
{
    sealed class Listeners
    {
        public Action<GameInfo>? GameEnd;
        public Action<RoundInfo>? RoundEnd;
        public Action<StartGameSource, EGameMode>? StartNewGame;
        public Action<string, float>? AppResume;
        public double LeftAt;
    }

    static readonly PerRun<Listeners> listeners = new(() => new());

    public static void AddGameEndListener(Action<GameInfo>? listener) => listeners.Value.GameEnd += listener;

    public static void RemoveGameEndListener(Action<GameInfo>? listener) => listeners.Value.GameEnd -= listener;

    public static void AddRoundEndListener(Action<RoundInfo>? listener) => listeners.Value.RoundEnd += listener;

    public static void RemoveRoundEndListener(Action<RoundInfo>? listener) => listeners.Value.RoundEnd -= listener;

    public static void AddStartNewGameEvent(Action<StartGameSource, EGameMode>? listener) =>
        listeners.Value.StartNewGame += listener;

    public static void RemoveStartNewGameEvent(Action<StartGameSource, EGameMode>? listener) =>
        listeners.Value.StartNewGame -= listener;

    /// <summary>
    /// The listener is given the system that the game runs on and the seconds that the player was away.
    /// </summary>
    public static void AddAppResumeEvent(Action<string, float>? listener) => listeners.Value.AppResume += listener;

    public static void RemoveAppResumeEvent(Action<string, float>? listener) => listeners.Value.AppResume -= listener;

    public static void GameEnd(GameInfo? info)
    {
        if (info != null)
            listeners.Value.GameEnd?.Invoke(info);
    }

    public static void RoundEnd(RoundInfo? info)
    {
        if (info != null)
            listeners.Value.RoundEnd?.Invoke(info);
    }

    public static void StartNewGame(StartGameSource source, EGameMode mode) =>
        listeners.Value.StartNewGame?.Invoke(source, mode);

    public static void AppToBackground() => listeners.Value.LeftAt = App.Current.Clock.RealTime;

    /// <summary>Every call reports the time since the last <see cref="AppToBackground"/>.</summary>
    public static void AppToForeground()
    {
        var all = listeners.Value;
        if (all.LeftAt != 0)
            all.AppResume?.Invoke(App.Current.Device.System, (float)(App.Current.Clock.RealTime - all.LeftAt));
    }
}
