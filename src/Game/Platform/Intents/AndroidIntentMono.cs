/*
 * Gathers two facts about a start, the launch type and the start scene, from the activity's
 * messages. ToForeground begins a routine that waits for TraditionalManager, checks the session,
 * waits a little longer and then reports the start. The facts live in fields that the routine
 * clears at its end, so each report describes what came in since the last reset.
 */
using System.Text.Json;
using Game.Analytics.Sessions;
using Game.Modes;
using Game.Modes.Classic;

namespace Game.Platform.Intents;

public enum EnumAppLaunchType
{
    None,
    Create,
    Resume,
}

public enum EnumAppStartScene
{
    None,
    Notification,
}

/// <summary>Notes how the game came to the foreground, and reports each such start to analytics.</summary>
public sealed class AndroidIntentMono : Component, IAndroidCallback
{
    /// <summary>A notification's intent may arrive after the game is already in front.</summary>
    const float IntentWaitSeconds = .5f;

    EnumAppLaunchType launchType;
    EnumAppStartScene startScene;

    bool IsLaunch => launchType == EnumAppLaunchType.Create;

    protected override void OnWake() => Node.Add(new AndroidCallbacks()).Register(this);

    protected override void OnAppPause(bool paused)
    {
        if (paused)
            ToBackground();
    }

    /// <summary>
    /// True only for a JSON true. A null intent, a missing key (whose default element has the kind
    /// Undefined) and the text "true" all give false.
    /// </summary>
    public static bool IsFromNotification(Intent? intent) =>
        intent?.Extras.GetValueOrDefault("isFromNotification").ValueKind == JsonValueKind.True;

    public void OnCreate(Intent? intent)
    {
        launchType = EnumAppLaunchType.Create;
        OnNewIntent(intent);
    }

    public void OnNewIntent(Intent? intent)
    {
        if (IsFromNotification(intent))
            startScene = EnumAppStartScene.Notification;
    }

    public void OnResume(Intent? intent) { }

    public void ToForeground()
    {
        // Keeps a Create that OnCreate has set, so a fresh launch is not mistaken for a return
        // from the background.
        if (launchType == EnumAppLaunchType.None)
            launchType = EnumAppLaunchType.Resume;
        Run(StartReport());
        PlayerLifeCycle.AppToForeground();
    }

    public void ToBackground() => PlayerLifeCycle.AppToBackground();

    public void ResetTempData()
    {
        launchType = EnumAppLaunchType.None;
        startScene = EnumAppStartScene.None;
    }

    IEnumerator<Wait> StartReport()
    {
        while (!TraditionalManager.Exists)
            yield return Wait.Frame;
        AnalyticsSes.CheckSendSesStart(IsLaunch);
        yield return Wait.Seconds(IntentWaitSeconds);
        // The scene is read only now, after the wait, so that an OnNewIntent during it still
        // counts.
        AnalyticsStartApp.Start(
            isNotification: startScene == EnumAppStartScene.Notification,
            IsLaunch ? AnalyticsStartApp.TYPE_NORMAL : AnalyticsStartApp.TYPE_BACKGROUND,
            TraditionalManager.Instance.GetBestScore()
        );
        // Without this, the next return to the game would be reported as a launch or a
        // notification start again.
        ResetTempData();
    }
}
