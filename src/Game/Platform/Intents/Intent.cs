using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Platform.Intents;

/// <summary>Why the phone opened the game or brought it to the front.</summary>
public sealed class Intent
{
    [JsonPropertyName("action")]
    public string Action { get; set; } = "";

    [JsonPropertyName("categories")]
    public List<string>? Categories { get; set; }

    [JsonPropertyName("extras")]
    public Dictionary<string, JsonElement> Extras { get; set; } = [];
}
