/*
 * Carries the two values that LuidManager.Init hands to the phone; each setter changes and returns
 * this same object, so calls can be chained.
 */
namespace Game.Platform.Identifier;

public sealed class LuidSettings
{
    bool isDebug;
    string uuid = "";

    public bool IsDebug() => isDebug;

    /// <summary>The device's id in analytics.</summary>
    public string GetUuid() => uuid;

    public LuidSettings SetDebug(bool value)
    {
        isDebug = value;
        return this;
    }

    public LuidSettings SetUuid(string value)
    {
        uuid = value;
        return this;
    }
}
