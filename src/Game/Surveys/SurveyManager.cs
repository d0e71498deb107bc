/*
 * Holds one survey configuration and at most one running controller. OnWake adopts the cached
 * survey and then requests the remote one; both are validated before Adopt, which starts a run if
 * the survey is open and within its time. The home command and the game's start and end lead to
 * Invite, which opens the invitation. OnSurveyFinish ends the run and records it, and the storage
 * is saved after each of these changes.
 */
using System.Text.Json;
using Game.Foundation.Commands;
using Game.Home;
using Game.Online.Downloads;
using Game.Surveys.Configuration;

namespace Game.Surveys;

/// <summary>
/// Fetches the current survey and invites the player once, at the moment that the survey names. From then on it waits
/// behind an icon on the home page until its reward is collected.
/// </summary>
public sealed class SurveyManager : Manager<SurveyManager>, ICommandExecutor
{
    public const string RemoteConfigCachePath = "Survey/SurveyConfig.json";
    public const string StoragePath = "Survey/SurveyStorage.dat";
    public const string RemoteRelativePath = "survey/survey_config.json";
    const int HomeDialogPriority = 10;

    SurveyStorage storage = new();
    SurveyConfig config = new();
    bool isConfigOpen;

    /// <summary>The current run; null while no survey is running.</summary>
    public SurveyController? Controller { get; private set; }

    protected override void OnWake()
    {
        // Loaded before any configuration, because adopting one asks the storage whether that
        // survey is already complete.
        storage = Json.Load<SurveyStorage>(StoragePath) ?? new();
        LoadCachedConfig();
        HttpHelper.RequestText(
            $"{ResServerDefine.BuildUrl(isDebug: false)}/{RemoteRelativePath}",
            OnRemoteConfigDownloadSuccess
        );
        if (CommandManager.Exists)
            CommandManager.Instance.AddCommandExecutor(CommandDefine.HomeDialogPop, this, null, HomeDialogPriority);
    }

    void LoadCachedConfig()
    {
        var cached = Json.Load<SurveyConfig>(RemoteConfigCachePath) ?? new();
        if (cached.Id == 0)
            return;
        if (SurveyValidator.FindFault(cached) is { } fault)
        {
            App.Log.Warn($"[Survey] The cached survey {cached.Id} is dropped: {fault}");
            Json.Save(RemoteConfigCachePath, new SurveyConfig());
        }
        else
            Adopt(cached);
    }

    public void OnRemoteConfigDownloadSuccess(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return;
        try
        {
            if (Json.Read<SurveyConfig>(text) is { } remote)
                CheckConfig(remote);
        }
        catch (JsonException e)
        {
            // A network that asks the player to log in answers with its own page.
            App.Log.Warn($"[Survey] The survey cannot be read: {e.Message}");
        }
    }

    void CheckConfig(SurveyConfig remote)
    {
        // Leaving here also skips the save below, so the cache keeps what it had.
        if (!remote.IsReleased || storage.IsSurveyComplete(remote.Id))
            return;
        // The id 0 says that there is no survey, and needs no questions.
        if (remote.Id != 0 && SurveyValidator.FindFault(remote) is { } fault)
        {
            D.Error($"[Survey] Survey {remote.Id} is unusable: {fault}");
            return;
        }
        // During a run the new survey goes only into the cache, for a later start. Replacing
        // config now would make OnSurveyFinish mark the wrong id as complete.
        if (Controller == null)
            Adopt(remote);
        Json.Save(RemoteConfigCachePath, remote);
    }

    void Adopt(SurveyConfig survey)
    {
        config = survey;
        isConfigOpen = SurveyChecker.CheckConfigOpen(config);
        UpdateRunningState();
    }

    void UpdateRunningState()
    {
        // Invite calls this again each time, so a survey whose start time passes while the game is
        // open can still begin. A run that has begun is not stopped by its end time.
        if (Controller != null || !isConfigOpen || storage.IsSurveyComplete(config.Id))
            return;
        // Not the local clock's timestamp, which is an hour off in summer.
        var now = App.Clock.WallClock.GetUtcNow().ToUnixTimeSeconds();
        if (SurveyChecker.CheckTime(now, config.StartTime, config.EndTime))
            Controller = new(config, new());
    }

    public bool CanShowGuide() => Controller != null && !storage.HasShowGuide(config.Id);

    public bool ExecuteCommand(Command command)
    {
        if (Controller == null)
        {
            (UIManager.Instance.GetBaseUI(UIType.HomePage) as HomePageLogic)?.ShowSurveyIcon(false, null);
            return false;
        }
        // Once invited, the player gets the icon, and the call below then returns false because
        // CanShowGuide no longer holds.
        if (storage.HasShowGuide(config.Id))
            Controller.ShowSurveyIcon(true);
        return OnBackToHome();
    }

    /// <summary>
    /// The largest count passes any threshold, so only the timing type matters here.
    /// </summary>
    public bool OnBackToHome() => Invite(EShowTiming.BackToHome, int.MaxValue, UISourceType.HomeScr);

    public bool OnStartGame(int playCount) => Invite(EShowTiming.StartGame, playCount, UISourceType.MainScr);

    public bool OnEndGame(int playCount) => Invite(EShowTiming.EndGame, playCount, UISourceType.MainScr);

    bool Invite(EShowTiming moment, int playCount, UISourceType source)
    {
        UpdateRunningState();
        // The count is a minimum: with 3, a playCount of 2 is refused, while 3 and 4 both pass.
        // ShowTiming is read only once a run exists, whose configuration has passed validation.
        if (!CanShowGuide() || config.ShowTiming!.Type != (int)moment || playCount < config.ShowTiming.Count)
            return false;
        Controller!.ShowGuide(source);
        // Recorded on opening, not on an answer, so a player who declines is not invited again.
        storage.SetShowGuide(config.Id);
        Json.Save(StoragePath, storage);
        return true;
    }

    public void OnSurveyFinish()
    {
        // A second call finds no run and stops, so the id is not added twice.
        if (Controller == null)
            return;
        Controller.OnFinish();
        Controller = null;
        storage.SetComplete(config.Id);
        Json.Save(StoragePath, storage);
    }
}
