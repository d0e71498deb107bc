using System.Text.Json.Nodes;

namespace Game.Analytics.Experiments;

/// <summary>Selects local or remote experiment values, and how long to wait for the server.</summary>
public sealed record ABTestResultMode(int Mode, long WaitTimeMS)
{
    public const int MODE_LOCAL = 1;
    public const int MODE_REMOTE = 2;

    public static ABTestResultMode CreateLocalMode() => new(MODE_LOCAL, 0);

    public static ABTestResultMode CreateRemoteMode(long waitTimeMS) => new(MODE_REMOTE, waitTimeMS);

    public bool IsRemoteMode() => Mode == MODE_REMOTE;

    public JsonObject SerializeToJSON() => new() { ["mode"] = Mode, ["waitTime"] = WaitTimeMS };
}
