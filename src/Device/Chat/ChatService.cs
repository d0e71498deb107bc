/*
 * The bridge calls store the settings, the user's facts and the callbacks in fields, which later
 * calls read. Showing the chat opens a ChatPanel with the stored history and a function that leads
 * back to Send. Send posts the text with the facts as they stand at that moment, and adds it to
 * the history only once the server has confirmed it. The callback for the end of the start must be
 * set before init, which looks for it just once.
 */
using System.Net.Http.Json;
using System.Text.Json;

namespace Device.Chat;

/// <summary>
/// The support chat. What the player writes goes to the server, where its operator can read it; nothing comes back.
/// Refusing, it never starts.
/// </summary>
public sealed class ChatService : DeviceService<ChatService>
{
    const string HistoryKey = "chat_history";
    const int KeptMessages = 20;
    const float TimeoutSeconds = 10;

    Action? initialized;
    Action? sessionOpened;
    bool logs;
    string appKey = "";
    string domain = "";
    string appId = "";
    string language = "";
    string userId = "";
    string customData = "";

    /// <summary>
    /// Worked out at each send, so a domain given by a later init takes effect with the next
    /// message. An empty domain falls back to the server of the settings.
    /// </summary>
    string Address => domain == "" ? App.Network.ServerAddress : $"https://{domain}";

    protected override void OnWake() =>
        App.Phone.Add(
            new("support.Chat")
            {
                ["enableLogging"] = void (bool enable) => logs = enable,
                ["setOnInitialized"] = void (Action callback) => initialized = callback,
                ["setOnSessionOpen"] = void (Action callback) => sessionOpened = callback,
                ["init"] = Init,
                ["updateLanguage"] = void (string code) => language = code,
                ["updateUserInfo"] = void (string id, string facts) => (userId, customData) = (id, facts),
                ["show"] = (string entrance) => Responder.Later(() => Show(entrance)),
                ["pollUnreadCount"] = (Action<int> report) => Responder.FromWorker(() => report(0)),
            }
        );

    void Init(string appKey, string domain, string appId, string language)
    {
        this.appKey = appKey;
        this.domain = domain;
        this.appId = appId;
        this.language = language;
        if (initialized != null && !Responder.Refuses)
            Responder.FromWorker(initialized);
    }

    void Show(string entrance)
    {
        // A second request while the panel is open adds no panel and does not report a new
        // session.
        if (App.SystemLayer.Find<ChatPanel>() != null)
            return;
        // The entrance is captured here, so each message from this panel names the place from
        // which it was opened.
        App.SystemLayer.Add(new ChatPanel(ReadHistory(), text => Send(entrance, text)));
        sessionOpened?.Invoke();
    }

    async Task<bool> Send(string entrance, string text)
    {
        // The member names become the JSON keys of the request, so renaming one changes what the
        // server receives.
        var message = new
        {
            text,
            entrance,
            language,
            app_id = appId,
            user_id = userId,
            custom_data = customData,
        };
        var reply = await App.Network.SendAsync(
            new(HttpMethod.Post, Address + "/support/messages")
            {
                Content = JsonContent.Create(message),
                Headers = [("api-key", appKey)],
                Timeout = TimeoutSeconds,
                FromSystem = true,
            }
        );
        if (logs)
            App.Log.Info($"[Chat] A message was answered with {reply.Status}.");
        // Only the server says "created"; a network's sign-in page says 200 to everything.
        if (reply.Status != (int)System.Net.HttpStatusCode.Created)
            return false;
        // Written only after the confirmation, so the history holds no failed message. With 20
        // stored, the next one pushes out the oldest.
        App.DevicePrefs.SetText(
            HistoryKey,
            JsonSerializer.Serialize(ReadHistory().Append(text).TakeLast(KeptMessages))
        );
        return true;
    }

    /// <summary>
    /// Gives an array in every handled case: JSON null becomes an empty one, and null entries are
    /// left out, so ["a",null] gives just "a". Text that is not valid JSON counts as no history,
    /// and the next kept message replaces it.
    /// </summary>
    string[] ReadHistory()
    {
        try
        {
            return
            [
                .. JsonSerializer.Deserialize<string?[]>(App.DevicePrefs.GetText(HistoryKey, "[]"))?.OfType<string>()
                    ?? [],
            ];
        }
        catch (JsonException e)
        {
            App.Log.Warn($"[Chat] The earlier messages cannot be read: {e.Message}");
            return [];
        }
    }
}
