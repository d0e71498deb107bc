using System.Globalization;
using Game.Records;

namespace Game.Analytics.Senders;

/// <summary>What many reports say in the same words.</summary>
public static class AnalyticsSharedProperties
{
    /// <summary>Where there is nothing to name.</summary>
    public const string None = "void";

    public static string GetGameId() => GameInfo.Instance.gameId is { Length: > 0 } id ? id : "default";

    public static string FormatPieceId(int id) => id > 0 ? id.ToString(CultureInfo.InvariantCulture) : None;
}
