using System.Globalization;
using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Modes;
using Game.Progression.Today;
using Game.Records;
using Game.Tutorials;

namespace Game.Props.Holder;

/// <summary>
/// Owns the holder's lock and the player's keys, which open puzzles and can be exchanged for rotate items.
/// </summary>
public sealed class HolderManager : Manager<HolderManager>
{
    const string KeyCountPrefsKey = "key_number_back";

    bool unlocked;
    bool needPlayUnlockEffect;

    static HolderData Data => GameInfo.Instance.holderData;

    public bool IsHolderAvailable => unlocked && !GameABTest.IsForbidHolder();

    public int GetKeyCount() => Data.keys;

    protected override void OnWake()
    {
        unlocked =
            PrefsTool.GetKey(HolderDefine.KeySpecial, TodayScoreManager.Instance.IsOnceGiftOpened() ? 1 : 0) == 1
            || GuideManager.Instance.IsKeyOpened
            || !Env.Is200OrLater();
        // The preference is never older than the main record.
        Data.keys = PrefsTool.GetCount(KeyCountPrefsKey, Data.keys);
    }

    /// <summary>Unlocks the holder permanently.</summary>
    public void UnLockedFromOnce()
    {
        unlocked = true;
        PrefsTool.SetKey(HolderDefine.KeySpecial, 1);
    }

    /// <summary>Unlocks the holder until the program ends. The guide saves its own progress.</summary>
    public void UnLockedFromTeachingGuide() => UnLocked();

    public void UnLocked() => unlocked = true;

    /// <summary>False, because gifts unlock the holder instead of stars.</summary>
    public bool IsActiveUnlockFromStar() => false;

    public bool IsUnlockedFromStar() => PrefsTool.GetKey(HolderDefine.UnlockFromStarKey, 0) == 1;

    public void SetUnlockedFromStar(bool value)
    {
        PrefsTool.SetKey(HolderDefine.UnlockFromStarKey, value ? 1 : 0);
        needPlayUnlockEffect = true;
        EventBus.Call(EventDef.HolderKeyAdd, 0);
    }

    public bool IsNeedPlayUnlockEffect() => needPlayUnlockEffect;

    public void RestorePlayUnlockEffect() => needPlayUnlockEffect = false;

    /// <summary>Lets the first star unlock the holder where no gift of the day does.</summary>
    public void OnAddStar()
    {
        if (!IsUnlockedFromStar() && !unlocked && !GameABTest.IsTodayScore())
            SetUnlockedFromStar(true);
    }

    public void AddKeyForFree(int num) => AddKey(num, "1");

    public void AddKeyForGift(int num) => AddKey(num, InHardMode ? "4" : "2");

    public void AddKeyForTrophy(int num) => AddKey(num, InHardMode ? "5" : "3");

    public void AddKeyForRewardAd(int num) => AddKey(num);

    public void AddKeyForDebug(int num) => AddKey(num);

    static bool InHardMode => GameMode.Instance.CurGameMode == EGameMode.Hell;

    public static void AddKey(int num, string source = "")
    {
        SetKeys(Data.keys + num, num, KeyChangedType.Add);
        if (source != "")
            AnalyticsItem.SendPropGet("key", source, num, Data.keys);
    }

    /// <summary>The caller must check that the player has enough keys.</summary>
    public void UseKey(int count) => SetKeys(Data.keys - count, -count);

    public void UseKeyForPuzzle(int count) => UseKey(count);

    public void UseOneKey()
    {
        AudioPlayer.PlayAudio(GameAudioType.AudioClick);
        UseKey(1);
    }

    public void UseKeyForExchangeRotate(int count)
    {
        UseKey(count);
        AnalyticsItem.SendPropUse("key", "rotate_chest", count, Data.keys);
    }

    /// <summary>Restores the count from a backup.</summary>
    public void SetKeyCount(int keyCount) => SetKeys(keyCount, 0);

    static void SetKeys(int keys, int change, string type = "")
    {
        Data.keys = keys;
        PrefsTool.SetKey(KeyCountPrefsKey, keys);
        if (type == KeyChangedType.Add)
            EventBus.Call(EventDef.HolderKeyAdd, 1);
        EventBus.Call(EventDef.OnKeyExchange, new KeyChangedEvent(keys, change, type));
    }

    static string TodayAdCountPrefsKey =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"{HolderDefine.RewardAdKeyCountKey}_{App.Current.Clock.Now.GetOADate()}"
        );

    /// <summary>Returns how many videos were watched for keys today.</summary>
    public int GetTodayRewardKeyCount() => PrefsTool.GetCount(TodayAdCountPrefsKey);

    public void CostTodayRewardKeyCount() => PrefsTool.SetKey(TodayAdCountPrefsKey, GetTodayRewardKeyCount() + 1);
}
