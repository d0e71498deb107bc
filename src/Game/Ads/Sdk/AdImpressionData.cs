using System.Text.Json;

namespace Game.Ads.Sdk;

/// <summary>One paid impression, as the SDK reports it.</summary>
public sealed record AdImpressionData(
    string PlacementId,
    string Position,
    AdPlatform Platform,
    string AdUnitId,
    string AdType,
    double Ecpm,
    string SecondaryNetwork,
    string SecondaryAdUnitId
)
{
    /// <summary>Throws a <see cref="JsonException"/> unless the text is an object with a price.</summary>
    public static AdImpressionData FromJson(string json)
    {
        var members = Json.ReadMap(json);
        if (!double.TryParse(TextOf("Ecpm"), out var ecpm))
            throw new JsonException("The impression has no Ecpm.");
        return new(
            TextOf("PlacementId"),
            TextOf("Position"),
            AdPlatform.FromName(TextOf("Platform")),
            TextOf("AdUnitId"),
            TextOf("AdType"),
            ecpm,
            TextOf("SecondaryNetwork"),
            TextOf("SecondaryAdUnitId")
        );

        string TextOf(string name) => $"{members.GetValueOrDefault(name)}";
    }
}
