/*
 * Starts the phone's services through separate init methods, which the caller runs one by one.
 * InitLuid requests an id, and OnLuidCreated passes the answer on to analytics, crash reports,
 * sign-in and push. Push may be started before or after the id arrives, since whichever comes
 * second hands the id over. Firebase answers on a worker thread, so its result is kept in a
 * volatile field and sign-in is told through App.Post.
 */
using Game.Ads;
using Game.Analytics;
using Game.Analytics.Actions;
using Game.Analytics.Experiments;
using Game.Online.Accounts;
using Game.Platform.Crashes;
using Game.Platform.DeviceTools;
using Game.Platform.Identifier;
using Game.Platform.Push;
using Game.Platform.Reminders;
using Game.Platform.SignIn;

namespace Game.Platform.Startup;

/// <summary>Switches the phone's small services on at start-up, and hands their answers to those who need them.</summary>
public sealed class SDKManager : Manager<SDKManager>
{
    public const string CMS_UID = "cms_uid";

    /// <summary>
    /// Volatile because the Firebase callback writes it on a worker thread while other threads may
    /// read it.
    /// </summary>
    volatile bool firebaseSDKCanUse;
    /// <summary>
    /// Until InitPushSDK sets this, OnLuidCreated leaves push out, and InitPushSDK fetches the id
    /// from LuidManager itself.
    /// </summary>
    bool isPushSDKReady;

    public bool FirebaseSDKCanUse => firebaseSDKCanUse;
    public bool IsInitaled { get; private set; }

    public void InitLuid()
    {
        var uuid = GameAnalytics.GetUUID() ?? "";
        LuidManager.Init(new LuidSettings().SetUuid(uuid).SetDebug(false));
        LuidManager.Generate(OnLuidCreated);
        GameAnalytics.SetUserProperty(CMS_UID, Env.UserId);
        CrashReporter.SetCrashProperties(CrashPropertyType.UUID, uuid);
    }

    public void OnLuidCreated(string? luid)
    {
        if (string.IsNullOrEmpty(luid))
            return;
        GameAnalytics.SetLUID(luid);
        CrashReporter.SetCrashProperties(CrashPropertyType.LUID, luid);
        CrashReporter.SetUserId(luid);
        if (Auth2Manager.Exists)
            Auth2Manager.Instance.OnLUIDCreated(luid);
        if (isPushSDKReady)
            PushManager.SetLuid(luid);
        SetKeepAliveFlag(luid);
    }

    /// <summary>
    /// A null or empty id gives 0 whatever the test group says.
    /// </summary>
    public void SetKeepAliveFlag(string? luid) =>
        InnerSetKeepAliveFlag(!string.IsNullOrEmpty(luid) && GameABTest.IsForbidAndroidAlive() ? 1 : 0);

    /// <summary>1 forbids the phone to keep the game alive in the background, 0 allows it.</summary>
    public void InnerSetKeepAliveFlag(int flag)
    {
        var key = AndroidNativeBridge.GetForbidAliveFlagKey();
        // Returning on an unchanged flag keeps the event to one per change, not one per start.
        if (App.Prefs.GetInt(key) == flag)
            return;
        App.Prefs.SetInt(key, flag);
        Analyze.Get<ActPushLive>().Send(forbid: flag == 1);
    }

    public void InitAnalyze()
    {
        InitFirebase();
        InitFacebook();
    }

    public void InitFirebase()
    {
        var crashReporter = CrashReporter.Instance; // the worker thread cannot look it up
        FirebaseApp.CheckAndFixDependencies(available =>
        {
            firebaseSDKCanUse = available;
            crashReporter.CheckDependencies(available);
            // Without Firebase, sign-in gets no call at all.
            if (available)
                App.Post(NotifySignIn);
        });
    }

    static void NotifySignIn()
    {
        if (Auth2Manager.Exists)
            Auth2Manager.Instance.OnFireBaseInit();
    }

    public void InitFacebook() => FacebookManager.Create().Init(warnsOnFailure: false);

    public void InitPushSDK()
    {
        PushManager.Init(
            new PushSettings()
                .SetDebug(false)
                .SetOnPushMsgForeground(static _ => { })
                .SetPushPermissionCallback(
                    new(PushHelper.PushPermissionResultAction, PushHelper.PushPermissionErrorAction)
                )
        );
        PushManager.SetPushActive(true);
        if (LuidManager.GetLuid() is { Length: > 0 } luid)
            PushManager.SetLuid(luid);
        isPushSDKReady = true;
    }

    /// <summary>The steps that must wait for the privacy check. They run once.</summary>
    public IEnumerator<Wait> Init()
    {
        // Calling Init only creates the iterator. This check and the steps below run when it is
        // first advanced, and they finish in that one step because nothing is waited for.
        if (IsInitaled)
            yield break;
        IsInitaled = true;
        DeviceIDFA.Init();
        GameAdManager.Create().Init(isDebug: false);
    }
}
