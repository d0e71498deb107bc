/*
 * Keeps one event's progress tied to its file, while subclasses hold the state and the rules. Init
 * must come first, since it sets the path that saving uses and hands the loaded storage to OnInit.
 * Saving asks the subclass for a fresh storage through ExportStorageToSave, either at once or when
 * SaveIfDirty finds the flag set.
 */
using Game.BrickBoard.Control;
using Game.BrickBoard.Rules.Results;
using Game.Events.Packs;
using Game.Records;

namespace Game.Events.Progress;

/// <summary>Loads and saves the progress of one event.</summary>
public abstract class AbstractActivityPlayer
{
    string path = "";
    bool isDirty;

    public int ActivityId { get; private set; }

    public void Init(ActivitySwitch cfg)
    {
        ActivityId = cfg.Id;
        path = ActivityResPath.GetProgressPath(cfg.Id);
        var storage = ActivityHelper.LoadStorageFromPath<ActivityStorage>(path);
        storage.GameData.Check();
        // Overwrites the loaded id, so the storage matches the event even if its file was new or
        // held another id.
        storage.ActivityId = cfg.Id;
        OnInit(cfg, storage);
    }

    /// <summary>Without <paramref name="immediate"/> the progress waits for <see cref="SaveIfDirty"/>.</summary>
    public void Save(bool immediate)
    {
        if (immediate)
            InnerSave();
        else
            isDirty = true;
    }

    public void SaveIfDirty()
    {
        if (isDirty)
            InnerSave();
    }

    /// <summary>Saves the progress together with what the player has spent and won in the level.</summary>
    public void InnerSave()
    {
        // An immediate save also covers a waiting one, so the next SaveIfDirty does nothing unless
        // Save(false) is called in between.
        isDirty = false;
        Json.Save(path, ExportStorageToSave(), OnWritten);
        SerializeDataManager.Instance.SaveNow();
    }

    void OnWritten(bool succeeded)
    {
        if (!succeeded)
            ActivityHelper.Error($"SaveFileFailed-{ActivityId}:{path}");
    }

    protected abstract void OnInit(ActivitySwitch cfg, ActivityStorage storage);
    public abstract ActivityStorage ExportStorageToSave();
    public abstract void OnFillSuccess(FillResult result);
    public abstract void OnGameFail();
    public abstract LevelCompleteResult? OnGameSuccess();
    public abstract void SendRoundEvent();
    public abstract void BackToLevelPageFromGame();
    public abstract void RestartGame();

    public virtual void Update() { }
}
