/*
 * Runs an event from its pack's tables and its saved storage. OnInit has to come first, because it
 * binds the storage, picks the level set and reads the levels. Start checks a level's map, then
 * InnerStartGame hands the attempt to the board's controller, and the On... methods record how the
 * play goes. A win moves the level index on and leaves one pending reward in the storage, which
 * TryObtainReward hands out later. Attempt.InGame ties these together: it decides whether a start
 * resumes, whether time counts and whether a result is accepted.
 */
using System.Text.Json;
using Game.Ads;
using Game.BrickBoard.Control;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Results;
using Game.BrickBoard.Saves;
using Game.Events.Medals;
using Game.Events.Packs;
using Game.Events.Play.Results;
using Game.Events.Progress;
using Game.Modes;
using Game.Props.Rotate;
using EndSource = Game.Analytics.Catalogue.GameEnd.SourceEnum;
using StartSource = Game.Analytics.Catalogue.NewGameStart.SourceEnum;

namespace Game.Events;

/// <summary>One event while it runs: starts its levels, records wins and losses, and hands out the rewards.</summary>
public sealed class ActivityPlayer : AbstractActivityPlayer, IActivityPlayer
{
    const string RotateReceiveType = "30";

    ActivityStorage storage = new();
    ActivitySwitch activity = new();
    List<ActivityLevelConfig> levels = [];
    GameController? controller;

    public ActivityInfo Info { get; private set; } = new();

    /// <summary>Null unless the event is a garden.</summary>
    public CropHandler? CropHandler { get; private set; }

    /// <summary>Set by a win that reaches a crop; the garden page clears it.</summary>
    public bool NeedPlayCropAnimation { get; set; }

    ActivityGameData Attempt => storage.GameData;
    /// <summary>
    /// After the last win the index equals the level count, so this gives the last level again:
    /// with 10 levels, index 10 reads entry 9.
    /// </summary>
    ActivityLevelConfig CurrentLevel => GetLevelConfig(storage.CurrentLevelIndex);
    static UIManager UI => UIManager.Instance;

    public ActivitySwitch GetActivitySwitch() => activity;

    public ActivityGameData GetActivityGameData() => Attempt;

    public override ActivityStorage ExportStorageToSave() => storage;

    /// <summary>
    /// Created at the first start and kept for later levels. ExitGame reads the field instead, so
    /// leaving does not create one.
    /// </summary>
    public GameController GetController() => controller ??= new();

    public bool IsComplete() => storage.IsComplete;

    /// <summary>Whether a level was ever started.</summary>
    public bool HasBegun => storage.CurrentLevelIndex > 0 || Attempt.Id != "";

    public int GetCurrentLevelIndex() => storage.CurrentLevelIndex;

    public int GetLevelCount() => levels.Count;

    public IReadOnlyList<ActivityLevelConfig> GetAllLevelConfigs() => levels;

    /// <summary>An index beyond the table gives the last level.</summary>
    public ActivityLevelConfig GetLevelConfig(int index) => levels[Math.Min(index, levels.Count - 1)];

    public LevelMapCfg LoadLevelMap(ActivityLevelConfig level) =>
        ActivityHelper.LoadLevelMap(ConfigPath("Levels/" + level.levelId), activity.Variant);

    // The pack's tables

    protected override void OnInit(ActivitySwitch cfg, ActivityStorage storage)
    {
        // Both fields are set before anything else, because Attempt, ConfigPath and OfSet read
        // them.
        this.storage = storage;
        activity = cfg;
        // Progress without a recorded set is pinned to set 0, whose tables have plain names,
        // before a set is chosen below.
        if (storage.SetId == ActivityStorage.NoSet && (storage.CurrentLevelIndex > 0 || Attempt.InGame))
            storage.SetId = 0;
        // OfType drops null entries, which a JSON list may hold.
        var sets = Load<List<ActivitySet>>("activity_set").OfType<ActivitySet>();
        // The choice is stored and passed in again at the next load. When no set is found, 0
        // selects the plain tables.
        storage.SetId = ActivitySet.GetActivitySet(sets, storage.SetId, ActivityManager.Instance.LevelCounts)?.id ?? 0;
        Info = Load<ActivityInfo>("activity_info");
        // Needs the SetId chosen above, since OfSet builds the table's name from it.
        levels = LoadLevels();
        if (cfg.Type != EActivityType.Plating)
            return;
        CropHandler = new();
        CropHandler.Init(storage.CropInfo, ConfigPath(OfSet("crop_config")), cfg.Variant);
    }

    /// <summary>Reads the tables again after another version of the pack was installed. The progress stays.</summary>
    public void ReloadPack(ActivitySwitch cfg)
    {
        // Kept in case the new pack's level table is missing, broken or empty; GetLevelConfig
        // needs at least one level to index.
        var before = levels;
        OnInit(cfg, storage);
        if (levels.Count == 0)
            levels = before;
    }

    List<ActivityLevelConfig> LoadLevels()
    {
        try
        {
            var table = ActivityHelper.LoadScriptObject<Shell.Assets.TextAsset>(
                ConfigPath(OfSet("activity_levels")),
                activity.Variant
            );
            // A missing table and one with broken JSON both give an empty list, which ReloadPack
            // takes as a sign to keep the old levels.
            return table == null ? [] : Json.ReadSaved<List<ActivityLevelConfig>>(table.Bytes);
        }
        catch (JsonException e)
        {
            ActivityHelper.Error($"Activity:{ActivityId} load level config failed.{e}");
            return [];
        }
    }

    /// <summary>
    /// Absent and broken tables both come back as an empty record, so callers need no null check.
    /// </summary>
    T Load<T>(string name)
        where T : class, new() => ActivityHelper.LoadDataFromBundle<T>(ConfigPath(name), activity.Variant) ?? new();

    string ConfigPath(string name) => $"{activity.ResRoot}Config/{name}";

    /// <summary>
    /// Set 2 turns "activity_levels" into "activity_levels_2"; set 0 leaves the name as it is.
    /// </summary>
    string OfSet(string table) => storage.SetId > 0 ? $"{table}_{storage.SetId}" : table;

    // Starting a level. Each way returns false, and leaves the screens alone, when the level is broken.

    public bool StartFromLevelPage() => Start(StartSource.SourceEventListScr);

    public bool StartFromGuide()
    {
        // The home page is closed only after the start succeeded, so a broken level leaves the
        // player on it.
        if (!Start(StartSource.SourceGuideScr))
            return false;
        UI.Close(UIType.HomePage);
        return true;
    }

    public bool StartFromCollection() =>
        !IsComplete() && Start(StartSource.SourceEventCollectionScr, closing: UIType.HomePage);

    /// <summary>Goes on from a result dialog: into the current level, or to the level page if there is none.</summary>
    public void StartFromEnd()
    {
        // With the flag cleared, Start begins a new attempt instead of resuming this one.
        Attempt.InGame = false;
        // Without the check for completion, the index past the table would start the last level
        // again.
        if (IsComplete() || !Start(StartSource.SourceEventEndingScr, UIType.HomePage, UIType.ActivityLevelPage))
            BackToLevelPageFromGame();
    }

    public override void RestartGame()
    {
        // Reported first, while Attempt still has the id and time of the abandoned game;
        // InnerStartGame replaces both.
        LevelReporter.Ended(Attempt, CurrentLevel, EndSource.SourceRefresh);
        InnerStartGame(LoadLevelMap(CurrentLevel), isNewGame: true, StartSource.SourceRefreshBtn);
    }

    bool Start(StartSource source, params ReadOnlySpan<UIType> closing)
    {
        // The map is loaded and checked before a mode is left, a screen closed or the storage
        // changed, so a refusal has nothing to undo.
        var map = LoadLevelMap(CurrentLevel);
        if (!LevelCheck.Accept(CurrentLevel, map))
            return false;
        GameMode.Instance.ExitMode();
        foreach (var screen in closing)
            UI.Close(screen);
        // An attempt still marked InGame is resumed under its old id. This is read here because
        // InnerStartGame sets the flag.
        InnerStartGame(map, isNewGame: !Attempt.InGame, source);
        return true;
    }

    void InnerStartGame(LevelMapCfg map, bool isNewGame, StartSource source)
    {
        Attempt.InGame = true;
        // Reset on a resume too, so it counts from this start and not from the attempt's first
        // one.
        Attempt.UsingTime = 0;
        if (isNewGame)
            Attempt.Id = App.Current.NewId();
        // The icons are static and are set before the page opens and the board starts; ExitGame
        // clears them. A missing asset gives an empty set.
        ActivitySprites.Icon =
            ActivityHelper.LoadScriptObject<ActivityCollectSprites>(
                activity.ResRoot + "Prefabs/ActivityIcon",
                activity.Variant
            ) ?? new();
        UI.Show(UIType.ActivityPlayPage, GetController(), UISourceType.OrrivaneListScr);
        GetController().StartGame(this, Attempt, CurrentLevel, map, isNewGame);
        GameAdManager.Instance.ShowOrrivaneInter(GameAdsDefine.Position.OrrivaneStartInter);
        LevelReporter.Started(storage, CurrentLevel, source);
        ActivityManager.Instance.SetPlayed(ActivityId);
        InnerSave();
    }

    // Playing

    public override void Update()
    {
        // Time counts only during an attempt, for the attempt and for its round alike.
        if (Attempt.InGame)
        {
            Attempt.UsingTime += App.Current.Clock.Delta;
            Attempt.RoundData.UsingTime += App.Current.Clock.Delta;
        }
        SaveIfDirty(); // so that a kill does not lose the moves since the last pause
    }

    public override void OnFillSuccess(FillResult result)
    {
        // A fill that clears no line is not reported, but it is still saved.
        if (result.HasClearedLine())
            LevelReporter.Cleared(Attempt, result.GetClearedLineCount());
        Save(immediate: false);
    }

    public override void SendRoundEvent()
    {
        LevelReporter.RoundEnded(Attempt);
        Save(immediate: false);
    }

    public override void OnGameFail()
    {
        // A second call finds InGame false and stops, so one attempt counts as one loss.
        if (!Attempt.InGame)
            return;
        // Counts losses since the last win, which sets it back to 0.
        Attempt.FailTimes++;
        Attempt.InGame = false;
        InnerSave();
        LevelReporter.Ended(Attempt, CurrentLevel, EndSource.SourceLose);
    }

    public override LevelCompleteResult? OnGameSuccess()
    {
        // Guards against counting a win twice; the caller gets null when no attempt is running.
        if (!Attempt.InGame)
            return null;
        TryObtainReward(out _); // there is room for only one pending reward
        // Kept because the index moves on below, while the reward, the report and the result still
        // concern this level.
        var won = storage.CurrentLevelIndex;
        Attempt.InGame = false;
        Attempt.FailTimes = 0;
        // The reward is only noted here. The game's id is noted with it, since the next new game
        // replaces Attempt.Id.
        storage.MissRewardIndex = won;
        storage.RewardGameId = Attempt.Id;
        storage.CurrentLevelIndex = storage.CropInfo.CurLevel = won + 1;
        // With 10 levels, winning index 9 completes the event and leaves the index at 10.
        storage.IsComplete = won >= levels.Count - 1;
        ActivityManager.Instance.AddLevelCompleteStorage(won);
        // Runs after CurLevel has moved on. Without a garden there is no handler and the flag is
        // false.
        NeedPlayCropAnimation = CropHandler?.TrySetReward() ?? false;
        InnerSave();
        // CurrentLevel would already be the next level here.
        LevelReporter.Ended(Attempt, GetLevelConfig(won), EndSource.SourceWin);
        return new(won);
    }

    public void ShowSuccess(LevelOutcome outcome) =>
        UI.Show(
            UIType.ActivityLevelSucceed,
            ActivityLevelSuccessArgs.Of(outcome, this),
            audioType: GameAudioType.AudioLevelSuccess
        );

    public void ShowFailure(LevelOutcome outcome) =>
        UI.Show(
            UIType.ActivityLevelFailure,
            ActivityLevelFailureArgs.Of(outcome, this),
            audioType: GameAudioType.AudioLevelFail
        );

    // Leaving

    public void ExitGame()
    {
        controller?.ExitGame(); // first, because the level's last state may still need the page and its pictures
        UI.Close(UIType.ActivityPlayPage);
        ActivitySprites.Icon = null;
    }

    public override void BackToLevelPageFromGame()
    {
        BackToLevelPage(UISourceType.ActivityMain);
        InnerSave();
    }

    public void BackToLevelPageFromEnd() => BackToLevelPage(UISourceType.OrrivaneEndScr);

    void BackToLevelPage(UISourceType source)
    {
        ExitGame();
        UI.Show(UIType.ActivityLevelPage, new ActivityLevelPageArgs(this), source);
    }

    // Rewards

    /// <summary>Hands out the reward of the last won level, once. Returns false when there is none.</summary>
    public bool TryObtainReward(out (int LevelIndex, int RewardType, int RewardCount) reward)
    {
        reward = default;
        if (storage.MissRewardIndex == ActivityStorage.NoReward)
            return false;
        // Reads the level by the noted index, not by the current one, which the win has already
        // moved on.
        var level = GetLevelConfig(storage.MissRewardIndex);
        var gameId = storage.RewardGameId ?? "";
        reward = (storage.MissRewardIndex, level.reward_type, level.reward_count);
        // Cleared before the reward is given, so a call made meanwhile finds nothing pending.
        storage.MissRewardIndex = ActivityStorage.NoReward;
        storage.RewardGameId = null;
        // Type 0 gives nothing, 1 gives rotates, and a higher one is itself the medal's id: type 5
        // adds medal 5, whatever the count.
        if (level.reward_type == ActivityDefine.Reward_Rotate)
            ObtainRotate(level.reward_count, gameId);
        else if (level.reward_type != ActivityDefine.Reward_None)
            ObtainCollect(level.reward_type);
        InnerSave();
        // A level without a reward still empties the slot and fills the out value, yet returns
        // false.
        return level.reward_type != ActivityDefine.Reward_None;
    }

    public void ObtainRotate(int count, string gameId) =>
        RotateManager.Instance.AddFromActivity(RotateReceiveType, count, gameId);

    public void ObtainCollect(int medalId)
    {
        var today = App.Current.Clock.Now;
        // A garden's medal is named after its flower, a climb's after the event.
        var title = activity.Type == EActivityType.Plating ? Info.FlowerName : Info.EventTitle;
        var date = $"{today.Year}.{today.Month:00}.{today.Day:00}";
        MedalManager.Instance.AddMedal(ActivityId, activity.Type, title, medalId, date);
    }

    // For the debug console

    /// <summary>Starts the event afresh, in memory.</summary>
    public void ResetGame() => OnInit(activity, new() { ActivityId = ActivityId });

    /// <summary>
    /// Goes through the normal win, so it does nothing unless an attempt is running.
    /// </summary>
    public void ForceSuccess() => OnGameSuccess();

    /// <summary>Wins levels until <paramref name="levelId"/> of them are won.</summary>
    public void SkipToLevel(int levelId)
    {
        // The target is a number of wins, capped at the table's length: with 10 levels, 25 stops
        // at 10.
        while (storage.CurrentLevelIndex < Math.Min(levelId, levels.Count))
        {
            // OnGameSuccess ignores a win outside an attempt, so without this the index would
            // stand still and the loop never end. Each win also hands out the reward of the one
            // before; the last stays pending.
            Attempt.InGame = true;
            OnGameSuccess();
        }
    }
}
