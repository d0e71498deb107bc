/*
 * Runs interstitials through one asynchronous path: check protection and pacing, load, ask the SDK
 * whether an ad is ready, announce it through PreAdLoadLogic, and show it when the notice calls
 * back. Announced ads, except those for puzzles, are remembered in a single session field, which
 * OnClosed uses to pay a reward and run the close action. The public entry points differ in which
 * checks they make and which clocks they touch. GameAdManager owns the instance and forwards the
 * SDK's close event and new games to it.
 */
using Game.Ads.Counters;
using Game.Ads.Sdk;
using Game.Analytics.Actions;
using Game.Analytics.Counters;
using Game.Modes;
using static Game.Ads.GameAdsDefine;

namespace Game.Ads.Interstitials;

/// <summary>Decides whether an interstitial may show, and takes it from the notice to its close.</summary>
public sealed class InterstitialAds(GameAdManager ads)
{
    const string MainPlacement = PlacementId.MainPageInterstitial;
    const int PlayDaysBeforeAdsAfterResult = 30;

    /// <summary>
    /// Null when no announced interstitial is being tracked. Set by Announce, and cleared by
    /// OnClosed or when the notice is dropped.
    /// </summary>
    InterSession? session;

    static OskaroAd Sdk => OskaroAd.Get();
    AdPacing Pacing => ads.Pacing;

    /// <param name="isShowed">Told once: true if an ad is ready and its notice has opened.</param>
    public void ShowInterAd(string position, Action<bool>? isShowed)
    {
        if (ads.AdProtect || !Pacing.IsInterAdTimeAllowed())
            isShowed?.Invoke(false);
        else
            ShowMainInter(position, isShowed);
    }

    /// <summary>The interstitial of timed events, which has a cooldown instead of the interval.</summary>
    public void ShowOrrivaneInter(string position)
    {
        if (!ads.AdProtect && !Pacing.IsInCd(position))
            ShowMainInter(position, isShowed: null);
    }

    /// <summary>
    /// The show id must exist before ShowInter, since RequireAdShowId logs an error when it finds
    /// none.
    /// </summary>
    void ShowMainInter(string position, Action<bool>? isShowed)
    {
        ads.CreateAdShowId();
        ads.Loader.LoadInter(MainPlacement);
        ShowInter(MainPlacement, position, isShowed);
    }

    /// <summary>Neither waits for the interval nor restarts it.</summary>
    public void ShowRoundEndInter(string position, Action<bool>? isShowed)
    {
        if (ads.AdProtect)
        {
            isShowed?.Invoke(false);
            return;
        }
        ads.CreateAdShowId();
        ads.Loader.LoadRoundEndInterstitial(PlacementId.ClassicInterstitial);
        // With false, Show leaves out both Pacing.NoteAd and Pacing.ClearCd.
        InnerShowInterAd(PlacementId.ClassicInterstitial, position, isShowed, close: null, shouldUpdateCdTime: false);
    }

    /// <summary>Shows an interstitial without any check.</summary>
    public void ShowInter(
        string placementId,
        string position,
        Action<bool>? showCallback,
        Action<string>? close = null
    ) => InnerShowInterAd(placementId, position, showCallback, close, shouldUpdateCdTime: true);

    void InnerShowInterAd(
        string placementId,
        string position,
        Action<bool>? isShowed,
        Action<string>? close,
        bool shouldUpdateCdTime
    )
    {
        Analyze.Get<ActionAdtryInterstitial>().Send(placementId, position);
        // Kept in a local so that the readiness check and the later show use the same id, even if
        // another offer has replaced AdShowID in between.
        var showId = ads.RequireAdShowId(placementId, position);
        Analyze.Get<ActionAdInter>().Show(placementId, position, showId);
        Sdk.IsReady(placementId, position, showId, OnAnswer);

        void OnAnswer(bool ready)
        {
            if (!ready)
            {
                isShowed?.Invoke(false);
                return;
            }
            Announce(new(placementId, position, close), Show);
            Sdk.Load(placementId);
            isShowed?.Invoke(true);
            // Counts ready answers; the show itself comes separately, through the notice.
            StaticsDataManager.Instance.ReportInter(position);
        }

        void Show()
        {
            if (shouldUpdateCdTime)
            {
                // OnClosed calls NoteAd again, so the ad is noted both when it shows and when it
                // closes.
                Pacing.NoteAd();
                Pacing.ClearCd(position);
            }
            ReportAndShow(placementId, position, showId);
        }
    }

    /// <summary>The interstitial at the start of a puzzle. It has a clock of its own, no session and no counter.</summary>
    public void ShowPuzzleInterAd()
    {
        const string position = Position.StartPuzzleInter;
        if (ads.AdProtect || Pacing.IsPuzzleInterAdInCD())
            return;
        ads.CreateAdShowId();
        var showId = ads.AdShowID;
        Analyze.Get<ActionAdInter>().Show(MainPlacement, position, showId);
        Analyze.Get<ActionAdtryInterstitial>().Send(MainPlacement, position);
        Sdk.IsReady(MainPlacement, position, showId, OnAnswer);

        void OnAnswer(bool ready)
        {
            if (!ready)
                return;
            // Goes past this class's own Announce, so session stays untouched. When this ad closes
            // with no session set, OnClosed only calls Pacing.NoteAd.
            PreAdLoadLogic.Announce(new(Show, MainPlacement));
            Sdk.Load(MainPlacement);
        }

        void Show()
        {
            Pacing.SetPuzzleInterAdTime();
            ReportAndShow(MainPlacement, position, showId);
        }
    }

    /// <summary>Shows an interstitial whose close pays the reward that the last request for a video left pending.</summary>
    public void ShowRewardInter(string adShowId, string position, Action<bool>? isValidCallback)
    {
        // Checks neither AdProtect nor pacing, and uses the caller's show id instead of creating
        // one.
        ads.Loader.LoadInter(MainPlacement);
        Sdk.IsReady(MainPlacement, position, adShowId, OnAnswer);

        void OnAnswer(bool ready)
        {
            if (!ready)
            {
                isValidCallback?.Invoke(false);
                return;
            }
            // Counted as a watched video. Show below does not use ReportAndShow, so WATCH_INTER
            // does not rise for this ad.
            GameStatistics.Instance.Report(DataKind.WATCH_VIDEO, 1);
            Announce(new(MainPlacement, position, HasReward: true), Show);
            isValidCallback?.Invoke(true);
            Sdk.Load(MainPlacement);
        }

        void Show()
        {
            Pacing.NoteAd();
            GameAdManager.BeforeShowVideOrInter(MainPlacement);
            Sdk.Show(MainPlacement, position, adShowId);
        }
    }

    /// <summary>
    /// GameAdManager registers this for new games. From a result, 29 play days are too few and 30
    /// are enough; from the menu, the session's first game shows nothing and the second may.
    /// ShowInterAd still applies protection and the interval.
    /// </summary>
    internal void OnNewGameListener(StartGameSource source, EGameMode mode)
    {
        var due = source switch
        {
            StartGameSource.Result => Env.PlayDayCount >= PlayDaysBeforeAdsAfterResult,
            StartGameSource.Menu => GameStatistics.NewGameCountInThisSession > 1,
            _ => false,
        };
        // The "or" joins the two patterns, so due is required for both modes.
        if (due && mode is EGameMode.Tradition or EGameMode.Hell)
            ShowInterAd(Position.StartGameInter, isShowed: null);
    }

    internal void OnClosed()
    {
        if (session is { } closed)
        {
            // Cleared before the callbacks run, so that a close action which announces another
            // interstitial does not have its new session wiped.
            session = null;
            Pacing.ClearCd(closed.Position);
            // The reward is paid before the close action runs. Close catches that action's
            // exceptions, so NoteAd below is still reached.
            if (closed.HasReward)
                ads.Videos.PayPendingReward(MainPlacement);
            closed.Close();
        }
        Pacing.NoteAd();
    }

    /// <summary>
    /// The session is replaced only if PreAdLoadLogic accepts the notice; a refusal leaves the
    /// current one in place. A dropped notice clears it, so a later close cannot pay for an ad that
    /// was not shown.
    /// </summary>
    void Announce(InterSession next, Action show)
    {
        if (PreAdLoadLogic.Announce(new(show, next.PlacementId, Dropped: () => session = null)))
            session = next;
    }

    static void ReportAndShow(string placementId, string position, string showId)
    {
        Analyze.Get<ActionAdtryInterstitialUnite>().Send(placementId, position);
        Analyze.Get<ActionAdInterEcpm>().Show(position);
        GameStatistics.Instance.Report(DataKind.WATCH_INTER, 1);
        // Saves the running game, so it has to come before Sdk.Show.
        GameAdManager.BeforeShowVideOrInter(placementId);
        Sdk.Show(placementId, position, showId);
        StateTagManager.SetState("AD_Hide_" + placementId);
    }
}
