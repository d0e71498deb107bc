/*
 * Init loads the saved data and starts the SDK if the chat was used lately; otherwise InitSDK has
 * to be called before OpenFeedBack has any effect. The state moves from NotInit through
 * Initializing to Initialized and never goes back. The SDK's callbacks hand their work to the main
 * thread, where the state and the unread count are then changed. Polling for that count begins
 * once the SDK is initialized.
 */
using Game.Analytics;
using Game.Analytics.Experiments;
using Game.Modes.Classic;
using Game.Props.Holder;
using Game.Props.Rotate;

namespace Game.Surveys.Chat;

public enum ESDKState
{
    NotInit,
    Initializing,
    Initialized,
}

/// <summary>Starts and opens the support chat, and remembers how many of its messages are unread.</summary>
public sealed class AIHelpManager : Manager<AIHelpManager>
{
    /// <summary>For so many days after its last use the chat starts with the game, to look for answers.</summary>
    const uint RecentDays = 6;

    AIHelpData data = new();
    ESDKState state;
    string language = "";

    int Today => App.Clock.Now.GetJulianDay();
    /// <summary>
    /// True for a difference of 0 to 5 days. If the clock was set back, the difference is negative
    /// and the cast makes it huge, so the test fails. A chat never used has day -1, which leaves a
    /// Julian day far above the limit.
    /// </summary>
    bool ShouldInitSDKAutomatic => (uint)(Today - data.LastUseDay) < RecentDays;

    public void Init()
    {
        data = Json.Load<AIHelpData>(AIHelpDefine.DataSavePath) ?? new();
        if (ShouldInitSDKAutomatic)
            InitSDK();
    }

    public int GetMsgCount() => data.MsgCount;

    public bool IsInited() => state == ESDKState.Initialized;

    public void InitSDK()
    {
        // Also returns while a start is under way, so a second call neither sets the callbacks
        // again nor restarts the SDK.
        if (state != ESDKState.NotInit)
            return;
        state = ESDKState.Initializing;
        language = App.Terms.Language;
        var scheduler = SchedulerHelper.Instance; // the chat answers on other threads, which cannot look it up
        AIHelpSupport.enableLogging(AIHelpDefine.EnableLogging);
        // Set before Init, so that the answer cannot arrive while nobody listens for it.
        AIHelpSupport.SetOnAIHelpInitializedCallback(() => scheduler.RunOnMainThread(OnAIHelpInitialized));
        AIHelpSupport.SetOnAIHelpSessionOpenCallback(static () => { }); // OpenFeedBack has told the game already
        AIHelpSupport.Init(AIHelpDefine.AppKey, AIHelpDefine.Domain, AIHelpDefine.AppId, language);
    }

    /// <summary>Does nothing until <see cref="IsInited"/>.</summary>
    public void OpenFeedBack()
    {
        if (!IsInited())
            return;
        // The player may have changed the language since the SDK was started or the chat last
        // opened.
        if (language != App.Terms.Language)
        {
            language = App.Terms.Language;
            AIHelpSupport.UpdateSDKLanguage(language);
        }
        // Sent again at each opening, because the item counts and best score change during play.
        UpdateUserInfo();
        AIHelpSupport.Show(AIHelpDefine.EntranceId);
        data.LastUseDay = Today;
        SaveData();
        EventBus.Call(AIHelpDefine.EventSessionOpen);
    }

    void OnAIHelpInitialized()
    {
        state = ESDKState.Initialized;
        UpdateUserInfo();
        var scheduler = SchedulerHelper.Instance;
        AIHelpSupport.StartUnreadMessageCountPolling(count => scheduler.RunOnMainThread(() => SetMsgCount(count)));
    }

    void SetMsgCount(int count)
    {
        // A poll may bring the same number again, which needs neither an event nor a write to
        // disk.
        if (count == data.MsgCount)
            return;
        data.MsgCount = count;
        EventBus.Call(AIHelpDefine.EventMsgChange);
        SaveData();
    }

    static void UpdateUserInfo() =>
        AIHelpSupport.UpdateUserInfo(new(GameAnalytics.GetUUID(), Json.Text(GetCustomData())));

    static AIHelpCustomData GetCustomData() =>
        new(
            Env.LifeDayCount,
            RotateManager.Instance.ItemCount,
            HolderManager.Instance.GetKeyCount(),
            TraditionalManager.Instance.GetBestScore(),
            ABTestManager.Instance.GetAllTag()
        );

    void SaveData() =>
        Json.Save(
            AIHelpDefine.DataSavePath,
            data,
            static written =>
            {
                if (!written)
                    D.Error("Save Prop Data:{0}", AIHelpDefine.DataSavePath + " could not be written");
            }
        );
}
