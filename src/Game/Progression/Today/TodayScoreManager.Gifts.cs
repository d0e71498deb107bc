/*
 * Opens the gifts that today's score has reached and answers what was opened and what comes next.
 * UpdateGifts walks the gift table, marks each newly reached gift in the saved data, hands it to
 * Give and raises OnGetGift once at the end. Ids of one-time types also go into openedOnceGift, so
 * they still count as opened after a new day has emptied todayOpenedGifts.
 */
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Records;
using static Game.Progression.Today.TodayScoreDefine;

namespace Game.Progression.Today;

// What the points of a day give away.
public sealed partial class TodayScoreManager
{
    public List<TodayScoreConfig> GetGifts() => Config<TodayScoreConfig>.Instance.GetDataList();

    public List<int> GetOpenedGifts() => Data.todayOpenedGifts;

    /// <summary>Those that the last points opened.</summary>
    public List<int> GetNewGifts() => [.. newGifts];

    /// <summary>
    /// An id in either list is enough: one holds the gifts of today, the other the one-time gifts
    /// of earlier days as well.
    /// </summary>
    public bool IsOpenedGift(int id) => Data.todayOpenedGifts.Contains(id) || Data.openedOnceGift.Contains(id);

    public bool IsOnceGiftOpened() => IsOpenedGift(1);

    public static bool IsOnceGift(int type) => type is GiftType.Once or GiftType.FragmentOnce or GiftType.ROTATE_ONCE;

    public static bool FilterOnceReward(TodayScoreConfig gift) => gift.type == GiftType.Once;

    public void UpdateGifts()
    {
        newGifts.Clear();
        foreach (var gift in GetGifts())
        {
            // A gift opens when its score is equal to today's score, and an id that is already
            // marked is skipped, so repeated calls do not give it twice.
            if (gift.score > GetScore() || IsOpenedGift(gift.id))
                continue;
            if (IsOnceGift(gift.type))
                Data.openedOnceGift.Add(gift.id);
            Data.todayOpenedGifts.Add(gift.id);
            newGifts.Add(gift.id);
            Give(gift);
        }
        if (newGifts.Count == 0)
            return;
        GameInfo.Instance.SetDirty();
        OnGetGift?.Invoke();
    }

    static void Give(TodayScoreConfig gift)
    {
        // The guarded Trophy case must stand before the plain one: it redirects the reward to
        // RotateManager while IsRotateAward holds.
        switch (gift.type)
        {
            case GiftType.Once:
                HolderManager.Instance.UnLockedFromOnce();
                HolderManager.Instance.AddKeyForFree(gift.reward_name);
                break;
            case GiftType.Gift:
                HolderManager.Instance.AddKeyForGift(gift.reward_name);
                break;
            case GiftType.Trophy when RotateManager.Instance.IsRotateAward:
                RotateManager.Instance.AddFromFree(gift.reward_name, false);
                break;
            case GiftType.Trophy:
                HolderManager.Instance.AddKeyForTrophy(gift.reward_name);
                break;
            case GiftType.ROTATE:
                RotateManager.Instance.AddFromFree(gift.reward_name, false);
                break;
        }
    }

    /// <param name="withException">The tutorial that should have handed it over ended without.</param>
    public void OpenRotateOnceGift(TodayScoreConfig? gift, bool withException)
    {
        if (gift is not { type: GiftType.ROTATE_ONCE } || Data.openedOnceGift.Contains(gift.id))
            return;
        Data.openedOnceGift.Add(gift.id);
        if (withException)
            RotateManager.Instance.AddFromTutorialSkipException(gift.reward_name);
        else
            RotateManager.Instance.AddFromFree(gift.reward_name, true);
    }

    /// <summary>The gift that is nearest above today's score.</summary>
    public TodayScoreConfig? GetNextGift()
    {
        // The strict comparison keeps the first of two gifts with equal scores. Null means that no
        // gift is left above the score.
        TodayScoreConfig? next = null;
        foreach (var gift in GetGifts())
            if (
                gift.score > GetScore()
                && gift.score < (next?.score ?? int.MaxValue)
                && !(gift.type is GiftType.Once or GiftType.ROTATE_ONCE && IsOpenedGift(gift.id))
            )
                next = gift;
        return next;
    }

    public int GetNextGiftScore() => GetNextGift()?.score ?? int.MaxValue;

    public int GetLastGiftScore()
    {
        // Takes the highest score reached, so the table needs no order. With gifts at 100 and 300
        // and a score of 250, this gives 100 and GetNextGiftScore gives 300.
        var last = 0;
        foreach (var gift in GetGifts())
            if (gift.type != GiftType.Once && gift.score <= GetScore())
                last = Math.Max(last, gift.score);
        return last;
    }
}
