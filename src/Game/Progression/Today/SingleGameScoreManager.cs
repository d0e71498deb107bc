using Game.Records;
using Game.Shell.Assets;

namespace Game.Progression.Today;

/// <summary>Awards gifts for the score of a single game instead of the day's total.</summary>
[Unbuilt]
public sealed class SingleGameScoreManager : Manager<SingleGameScoreManager>
{
    static TodayScoreData Data => GameInfo.Instance.todayScoreData;

    public void AddScore(EGameMode mode, int addedScore, out SingleGameScoreAddResult result) => result = default;

    public int GetCurScore(EGameMode mode) =>
        mode switch
        {
            EGameMode.Tradition => Data.gameScore,
            EGameMode.Hell => Data.hellGameScore,
            _ => 0,
        };

    public List<TodayScoreConfig> GetGifts() => [];

    public List<int> GetOpenedGifts() => Data.todayOpenedGifts;

    public bool IsOpenedGift(int id) => TodayScoreManager.Instance.IsOpenedGift(id);

    public Sprite? GetSprite() => ResourceManager.Instance.LoadSpriteFromBundleSync("NoAtlas/Trophy/box");
}
