using Game.Records;

namespace Game.Modes.Revival;

/// <summary>
/// Remembers the game for which the player last asked for a revival's video, so that the offer still stands if the
/// program ends under that video.
/// </summary>
static class RevivalRequest
{
    static string Key => $"revival_requested_{GameMode.Instance.CurGameMode}";

    public static void Save() => App.Current.Prefs.SetText(Key, GameInfo.Instance.gameId);

    public static bool WasMadeIn(string gameId) => gameId != "" && App.Current.Prefs.GetText(Key, "") == gameId;
}
