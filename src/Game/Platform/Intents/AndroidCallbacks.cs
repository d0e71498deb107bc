/*
 * Adds a phone receiver named after the class and turns each message into a call on one callback.
 * Intent texts are read from JSON first, while the foreground and background messages ignore their
 * content.
 */
using System.Text.Json;
using Engine.Platform;

namespace Game.Platform.Intents;

/// <summary>Receives the activity's life-cycle messages and passes them to the registered callback.</summary>
public sealed class AndroidCallbacks : Component
{
    /// <summary>
    /// Null until Register is called; messages that come before then are dropped unread. A second
    /// Register replaces the first listener.
    /// </summary>
    IAndroidCallback? callback;

    public void Register(IAndroidCallback listener) => callback = listener;

    protected override void OnWake() =>
        Node.Add(
            new PhoneReceiver(nameof(AndroidCallbacks))
            {
                ["onCreate"] = content => callback?.OnCreate(Parse(content)),
                ["onNewIntent"] = OnNewIntent,
                ["onResume"] = content => callback?.OnResume(Parse(content)),
                ["toForeground"] = _ => callback?.ToForeground(),
                ["toBackground"] = _ => callback?.ToBackground(),
            }
        );

    void OnNewIntent(string content)
    {
        if (content != "")
            App.Log.Info(content);
        callback?.OnNewIntent(Parse(content));
    }

    /// <summary>
    /// Broken JSON is logged and becomes null, so the callback still learns of the event.
    /// </summary>
    Intent? Parse(string content)
    {
        try
        {
            return content == "" ? null : Json.Read<Intent>(content);
        }
        catch (JsonException e)
        {
            App.Log.Error(e, "[AndroidCallbacks] Reading an intent");
            return null;
        }
    }
}
