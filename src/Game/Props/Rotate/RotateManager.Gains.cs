using Game.Analytics.Senders;

namespace Game.Props.Rotate;

// Where items come from. The analytics know each place by its code; some that give many kinds of things bring their own.
public sealed partial class RotateManager
{
    public void AddFromFree(int count, bool needUpdate) => Add(RotateSourceType.Free, count, "0", needUpdate);

    public void AddFromTutorialSkipException(int count) => Add(RotateSourceType.Free, count, "1");

    public void AddFromAd(int count) => Add(RotateSourceType.OldAd, count, "2");

    public void AddFromBlockItem() => Add(RotateSourceType.RotateItem, 1, "9");

    public void AddFromQuestion(int count) => Add(RotateSourceType.Question, count, "10");

    public void AddFromStar(int count) => Add(RotateSourceType.RotateItemStar, count, "11");

    public void AddFromPuzzle(int count, bool isAd) =>
        Add(isAd ? RotateSourceType.PuzzleChestAd : RotateSourceType.PuzzleChest, count, isAd ? "13" : "12");

    public void AddFromExchange(int count) => Add(RotateSourceType.KeyExchange, count, "14");

    public void AddFromResult(int count) => Add(RotateSourceType.ResultVideo, count, "19");

    public void AddFromSessionFree(int count, string receiveType) => Add(RotateSourceType.NewAd, count, receiveType);

    public void AddFromActivity(string receiveType, int count, string gameId) =>
        Add(RotateSourceType.Activity, count, receiveType, gameId: gameId);

    public void AddFromPrizeWheelFree(int count) => Add(RotateSourceType.DailyRewardPopup, count, "32");

    /// <param name="rvSpinCount">The first, second or third spin for a video today.</param>
    public void AddFromPrizeWheelRv(int count, int rvSpinCount)
    {
        if (rvSpinCount is >= 1 and <= 3)
            Add(RotateSourceType.DailyRewardPopup, count, $"{32 + rvSpinCount}");
    }

    // Whoever calls these shows the items on their way, and tells when they have arrived.
    public void AddFromComb(string receiveType, int count) =>
        Add(RotateSourceType.Comb, count, receiveType, needUpdate: false);

    public void AddFromFloatWindowReward(string receiveType, int count) =>
        Add(RotateSourceType.FloatWindowReward, count, receiveType, needUpdate: false);

    public void AddFromPointerReward(string receiveType, int count) =>
        Add(RotateSourceType.PointerReward, count, receiveType, needUpdate: false);

    public void AddFromDebug(int count) => Add(RotateSourceType.Debug, count, "-19", needUpdate: false);

    /// <summary>The backup knows how many there were.</summary>
    public void SetItemCount(int count)
    {
        Data.count = count;
        SetChanged();
        BroadcastCountChangeEvent(RotateSourceType.DataSync, 0);
    }

    void Add(RotateSourceType source, int count, string receiveType, bool needUpdate = true, string gameId = "")
    {
        Data.count += count;
        SetChanged();
        AnalyticsItem.SendPropGet("rotate", receiveType, count, Data.count, gameId);
        if (needUpdate)
            BroadcastCountChangeEvent(source, count);
    }
}
