using Game.Records;

namespace Game.Modes;

/// <summary>Tells whoever listens that a game or a round ended, a game began or the player came back.</summary>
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

    public static void AddGameEndListener(Action<GameInfo>? l) => listeners.Value.GameEnd += l;

    public static void RemoveGameEndListener(Action<GameInfo>? l) => listeners.Value.GameEnd -= l;

    public static void AddRoundEndListener(Action<RoundInfo>? l) => listeners.Value.RoundEnd += l;

    public static void RemoveRoundEndListener(Action<RoundInfo>? l) => listeners.Value.RoundEnd -= l;

    public static void AddStartNewGameEvent(Action<StartGameSource, EGameMode>? l) => listeners.Value.StartNewGame += l;

    public static void RemoveStartNewGameEvent(Action<StartGameSource, EGameMode>? l) =>
        listeners.Value.StartNewGame -= l;

    /// <summary>The listener is given the system that the game runs on and the seconds that the player was away.</summary>
    public static void AddAppResumeEvent(Action<string, float>? l) => listeners.Value.AppResume += l;

    public static void RemoveAppResumeEvent(Action<string, float>? l) => listeners.Value.AppResume -= l;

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

    /// <summary>Counts from the last time that the player left, however often it is called.</summary>
    public static void AppToForeground()
    {
        var all = listeners.Value;
        if (all.LeftAt != 0)
            all.AppResume?.Invoke(App.Current.Device.System, (float)(App.Current.Clock.RealTime - all.LeftAt));
    }
}
