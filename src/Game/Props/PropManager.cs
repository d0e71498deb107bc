/*
 * Holds the magnet record in memory, answers whether a magnet may be earned or used, and tells
 * listeners when that may have changed. Changes mark the record dirty; grants and cool-down
 * changes are written at once, others wait for the next SaveData. Limited blocks a further grant
 * until OnCdEnd lifts it, which a new game also does. The cool-down is not timed here: callers set
 * its start and report its end.
 */
using Game.Analytics.Senders;
using Game.Board.Grid;
using Game.Modes;
using Game.Records;

namespace Game.Props;

/// <summary>Owns the player's magnets, their guide and their cool-down. The magnet is the only prop so far.</summary>
public sealed class PropManager : Manager<PropManager>, ISerializableData
{
    public const string FileName = "prop_data";
    const int MagnetUnlockDay = 10;

    readonly Dictionary<PropType, Action<bool>> listeners = [];
    PropData data = new();
    /// <summary>
    /// Not saved, and false until UpdateMeetCase is first called.
    /// </summary>
    bool magnetWouldMove;

    public bool IsDirty => data.IsDirty;

    /// <summary>Set by the debug console.</summary>
    public (bool IsDebug, bool IsLocked) DebugFunction { get; private set; }

    public bool IsMagnetAdVideoTip
    {
        get => Magnet.IsVideoTip;
        set
        {
            // Compared before the assignment, and combined with |= so that an earlier unsaved
            // change stays marked.
            data.IsDirty |= value != Magnet.IsVideoTip;
            Magnet.IsVideoTip = value;
        }
    }

    MagnetData Magnet => data.Magnet;

    protected override void OnWake()
    {
        LoadData();
        PlayerLifeCycle.AddStartNewGameEvent(OnNewGameStart);
    }

    /// <summary>
    /// Replaces the whole record, unsaved changes included. Without a readable one the player
    /// starts from the defaults.
    /// </summary>
    public void LoadData() => data = Json.Load<PropData>(FileName) ?? new();

    public void SaveData()
    {
        if (!data.IsDirty)
            return;
        // Cleared before the write, so that a change made meanwhile marks the record again. A
        // failed write sets the flag back, and the next SaveData tries again.
        data.IsDirty = false;
        App.Files.Write(FileName, Json.Write(data, JsonForm.DecimalPoint), written => data.IsDirty |= !written);
    }

    public bool IsUnLocked(PropType type) => type == PropType.Magnet && Env.LifeDayCount >= MagnetUnlockDay;

    public bool IsGuided(PropType type) => type == PropType.Magnet && Magnet.IsGuide;

    public int GetPropCount(PropType type) => type == PropType.Magnet ? Magnet.Count : 0;

    public int GetPropUsingTimes(PropType type) => data.UsingTimes.GetValueOrDefault(type);

    /// <summary>
    /// Can hold with no magnet in hand, as long as one may still be earned; IsConsumable is the
    /// check that requires one.
    /// </summary>
    public bool IsCanUse(PropType type) => IsCanRewardMagnet(type) && IsMeetCase(type);

    public bool IsConsumable(PropType type) => IsUnLocked(type) && Magnet.Count > 0 && IsMeetCase(type);

    /// <summary>Whether the prop would have moved something after the last placement.</summary>
    public bool IsMeetCase(PropType type) => type == PropType.Magnet && magnetWouldMove;

    /// <summary>
    /// With Limited set, a count of 0 gives false and a count of 1 gives true: a magnet already
    /// owned stays usable during the limit.
    /// </summary>
    public bool IsCanRewardMagnet(PropType type) => IsUnLocked(type) && (!Magnet.Limited || Magnet.Count > 0);

    public void UpdateMeetCase(bool isMeetCase) => magnetWouldMove = isMeetCase;

    public void AddPropCount(PropType type, int count)
    {
        if (type == PropType.Magnet)
            AddMagnet(count);
    }

    public void AddMagnet(int count)
    {
        Magnet.Count += count;
        Magnet.Limited = true;
        // Saved before the listeners run, so the write of a granted magnet does not depend on what
        // they do.
        SaveNow();
        UpdatePropState(PropType.Magnet, true);
        AnalyticsItem.SendPropGet("magnet", "1", count, Magnet.Count);
    }

    /// <summary>Spends a magnet, which the caller must know the player to have. It is saved with the board.</summary>
    public void OnUseMagnet()
    {
        // Nothing stops the count at zero here, and a negative count fails MagnetData.IsValid.
        Magnet.Count--;
        data.UsingTimes[PropType.Magnet] = GetPropUsingTimes(PropType.Magnet) + 1;
        data.IsDirty = true;
        // Worked out after the count has dropped: spending the last magnet while Limited is set
        // sends false.
        UpdatePropState(PropType.Magnet, IsCanUse(PropType.Magnet));
    }

    /// <summary>Sets the count instead of adding to it, so that a guide that starts again gives no second magnet.</summary>
    public void StartMagnetGuide()
    {
        Magnet.Count = 1;
        UpdatePropState(PropType.Magnet, IsCanUse(PropType.Magnet));
        AnalyticsItem.SendPropGet("magnet", "0", 1, Magnet.Count);
    }

    public void FinishedGuide(PropType type)
    {
        if (type != PropType.Magnet)
            return;
        Magnet.IsGuide = true;
        data.IsDirty = true;
    }

    public void OnBoardFillSuccess(bool over)
    {
        // Sends true whether or not a magnet would move anything, so a listener that cares must
        // ask IsMeetCase itself.
        if (!over && IsUnLocked(PropType.Magnet) && Magnet.IsGuide)
            UpdatePropState(PropType.Magnet, true);
    }

    public void OnNewGameStart(StartGameSource source, EGameMode mode)
    {
        if (mode is not (EGameMode.Tradition or EGameMode.Hell) || !IsUnLocked(PropType.Magnet))
            return;
        // Cleared first, because OnCdEnd calls the listeners and they may read IsInCd.
        Magnet.IsInCd = false;
        OnCdEnd();
    }

    public bool IsInCd() => Magnet.IsInCd;

    /// <inheritdoc cref="MagnetData.ExpiredTime"/>
    public long GetExpiredTime() => Magnet.ExpiredTime;

    public float GetMagnetCd() => Magnet.Cd;

    public void SetMagnetCd(float cd) => Magnet.Cd = cd;

    /// <summary>Starts a cool-down at a Unix time in seconds, or ends it.</summary>
    public void SetExpiredTime(long expiredTime, bool isInCd)
    {
        Magnet.ExpiredTime = isInCd ? expiredTime : 0;
        Magnet.IsInCd = isInCd;
        SaveNow();
    }

    /// <summary>
    /// Allows a new grant but leaves IsInCd alone, so a caller that ends a running cool-down has to
    /// clear that too, as OnNewGameStart does.
    /// </summary>
    public void OnCdEnd()
    {
        if (!IsUnLocked(PropType.Magnet))
            return;
        Magnet.Limited = false;
        data.IsDirty = true;
        UpdatePropState(PropType.Magnet, true);
    }

    void SaveNow()
    {
        // SaveData skips a record that is not marked, so the mark must come first.
        data.IsDirty = true;
        SaveData();
    }

    public void AddStateListener(PropType type, Action<bool> listener)
    {
        // Listeners are chained, so the same one added twice runs twice for each update.
        if (type != PropType.None)
            listeners[type] = listeners.GetValueOrDefault(type) + listener;
    }

    /// <summary>Removes every listener of the type, whichever is passed.</summary>
    public void RemoveStateListener(PropType type, Action<bool> listener) => listeners.Remove(type);

    /// <summary>
    /// Runs the listeners before returning, in the order they were added; a type without any is
    /// ignored. The state is passed on as given and stored nowhere.
    /// </summary>
    public void UpdatePropState(PropType type, bool state) => listeners.GetValueOrDefault(type)?.Invoke(state);

    public void ShowMagnetGuideForDebug() => StartMagnetGuide();

    public void SetFunctionInDebug(bool debug, bool locked) => DebugFunction = (debug, locked);

    public void DebugSetMagnetCd(float cd) => SetMagnetCd(cd);

    public void DebugResetMagnetCd() => SetExpiredTime(0, isInCd: false);
}
