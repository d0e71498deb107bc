using System.Globalization;
using Game.Records;

namespace Game.Analytics.Senders;

/// <summary>Values that many events share.</summary>
public static class AnalyticsSharedProperties
{
    /// <summary>The value sent for an id that does not apply.</summary>
    public const string None = "void";

    public static string GetGameId() => GameInfo.Instance.gameId is { Length: > 0 } id ? id : "default";

    public static int Milliseconds(float seconds) => (int)(seconds * 1000);

    public static string FormatPieceId(int id) => id > 0 ? id.ToString(CultureInfo.InvariantCulture) : None;
}
