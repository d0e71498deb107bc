using Game.Modes;
using Game.Props.Holder;
using Game.Records;
using Game.Shell.Assets;
using Game.Tutorials;
using static Game.Progression.Today.SingleGameScoreDefine;

namespace Game.Progression.Today;

/// <summary>Awards gifts for the score of a single game instead of the day's total.</summary>
public sealed class SingleGameScoreManager : Manager<SingleGameScoreManager>
{
    const string UnclaimedKeysKey = "unclaimed_gift_keys";

    List<TodayScoreConfig> onceGifts = [];

    static TodayScoreData Data => GameInfo.Instance.todayScoreData;

    protected override void OnWake()
    {
        PlayerLifeCycle.AddStartNewGameEvent((_, mode) => SetCurScore(mode, 0));
        onceGifts = TodayScoreManager.Instance.GetGifts().FindAll(TodayScoreManager.FilterOnceReward);
    }

    // The program may have ended while a gift was still on the screen.
    protected override void OnStart() => ClaimKeys();

    /// <summary>Opens the one-time gifts that the points reach. The caller hands over the keys of the result.</summary>
    public void AddScore(EGameMode mode, int addedScore, out SingleGameScoreAddResult result)
    {
        result = default;
        if (GameTutorial.IsPlayingTutorial)
            return;
        if (mode is EGameMode.Tradition or EGameMode.Hell)
        {
            var score = GetCurScore(mode) + addedScore;
            result = new(score / RewardScore * RewardKeyCount);
            SetCurScore(mode, score % RewardScore);
        }
        foreach (var gift in onceGifts)
            if (gift.score <= GetCurScore(mode) && !IsOpenedGift(gift.id))
                Open(gift);
    }

    static void Open(TodayScoreConfig gift)
    {
        Data.openedOnceGift.Add(gift.id);
        Data.todayOpenedGifts.Add(gift.id);
        HolderManager.Instance.UnLockedFromOnce();
        HolderManager.Instance.AddKeyForFree(gift.reward_name);
    }

    /// <summary>Returns the points scored since the game's start or its last gift.</summary>
    public int GetCurScore(EGameMode mode) =>
        mode switch
        {
            EGameMode.Tradition => Data.gameScore,
            EGameMode.Hell => Data.hellGameScore,
            _ => 0,
        };

    static void SetCurScore(EGameMode mode, int score)
    {
        if (mode == EGameMode.Tradition)
            Data.gameScore = score;
        else if (mode == EGameMode.Hell)
            Data.hellGameScore = score;
        GameInfo.Instance.SetDirty();
    }

    /// <summary>Saves keys that are won but not yet handed over, until <see cref="ClaimKeys"/> or the next launch.</summary>
    public void ReserveKeys(int count) =>
        PrefsTool.SetKey(UnclaimedKeysKey, PrefsTool.GetCount(UnclaimedKeysKey) + count);

    /// <summary>Gives the player the reserved keys, and returns how many they were.</summary>
    public int ClaimKeys()
    {
        var count = PrefsTool.GetCount(UnclaimedKeysKey);
        App.Prefs.Delete(UnclaimedKeysKey);
        if (count > 0)
            HolderManager.Instance.AddKeyForGift(count);
        return count;
    }

    public List<TodayScoreConfig> GetGifts() => onceGifts;

    public List<int> GetOpenedGifts() => Data.todayOpenedGifts;

    public bool IsOpenedGift(int id) => TodayScoreManager.Instance.IsOpenedGift(id);

    public static bool IsOnceGift(int type) => TodayScoreManager.IsOnceGift(type);

    public Sprite? GetSprite() => ResourceManager.Instance.LoadSpriteFromBundleSync("NoAtlas/Trophy/box");
}
