using System.Text.Json;

namespace Game.Platform.SignIn;

/// <summary>The answer to a profile query.</summary>
public sealed class GraphResult(bool cancelled, string? error, string rawResult)
{
    public bool Cancelled => cancelled;
    public string? Error => error;
    public string RawResult => rawResult;

    /// <summary>The reply's members, or null when it is not a JSON object.</summary>
    public Dictionary<string, JsonElement>? ResultDictionary { get; } = Parse(rawResult);

    public bool Succeeded => !Cancelled && string.IsNullOrEmpty(Error) && ResultDictionary != null;

    static Dictionary<string, JsonElement>? Parse(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
