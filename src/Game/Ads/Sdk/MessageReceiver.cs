using System.Text.Json;
using Engine.Platform;

namespace Game.Ads.Sdk;

/// <summary>The base of the receivers of the SDK's messages. A malformed message is dropped.</summary>
abstract class MessageReceiver(string suffix)
{
    protected PhoneReceiver Messages { get; } = App.Current.Root.Add(new PhoneReceiver("EventCallback_" + suffix));

    public string Name => Messages.Name;

    public void Destroy() => Messages.Destroy();

    /// <summary>Returns null if the message does not parse.</summary>
    protected static T? Parse<T>(string message, Func<string, T> parse)
        where T : class
    {
        try
        {
            return parse(message);
        }
        catch (JsonException e)
        {
            AdLog.Log("EventCallback dropped {0}: {1}", message, e.Message);
            return null;
        }
    }
}
