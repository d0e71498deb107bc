using Device.Analytics;
using Game.Board.Grid;
using Game.Progression.Keys;
using Game.Progression.Today;
using Game.Props;
using Game.Props.Holder;
using Game.Props.Rotate;
using static Game.Progression.Today.TodayScoreDefine;

namespace Dev.ThirtyDays;

/// <summary>
/// Keeps its own books over all runs. Keys are worked out from each day's points and the table of gifts; rotate items and
/// magnets are summed from the gains and uses that the game reports.
/// </summary>
sealed class Ledger(Diary diary)
{
    readonly Dictionary<DateTime, int> pointsByDay = [];
    readonly Dictionary<string, int> reported = new() { ["rotate"] = 0, ["magnet"] = 0 };
    readonly Dictionary<string, int> knownGaps = [];
    AnalyticsEvent? lastRead;
    int exchanges;

    public void Check()
    {
        ReadReports();
        var today = TodayScoreManager.Instance;
        var date = today.GetGameToday().Date;
        pointsByDay[date] = Math.Max(pointsByDay.GetValueOrDefault(date), today.GetScore());
        var earned = today.GetGifts().Sum(KeysFrom);
        if (earned > 0)
            diary.Reach(Station.Gift);
        Compare(
            "keys",
            HolderManager.Instance.GetKeyCount(),
            earned - exchanges * KeyExchangeManager.RequiredKeyNumber
        );
        Compare("rotate items", RotateManager.Instance.ItemCount, reported["rotate"]);
        Compare("magnets", PropManager.Instance.GetPropCount(PropType.Magnet), reported["magnet"]);
    }

    int KeysFrom(TodayScoreConfig gift)
    {
        var days = pointsByDay.Values.Count(points => points >= gift.score);
        return gift.reward_name
            * gift.type switch
            {
                GiftType.Once => Math.Min(days, 1),
                GiftType.Gift or GiftType.Trophy => days,
                _ => 0,
            };
    }

    void ReadReports()
    {
        var sent = AnalyticsService.Instance.Sent.ToList();
        foreach (var report in sent.Skip(sent.FindLastIndex(each => ReferenceEquals(each, lastRead)) + 1))
            if (report.Name is "prop_get" or "prop_use")
                Book(report.Pairs.ToDictionary(), isGain: report.Name == "prop_get");
        lastRead = sent.LastOrDefault();
    }

    void Book(Dictionary<string, object> report, bool isGain)
    {
        var prop = (string)report["prop_name"];
        var count = (int)report["prop_num"];
        switch (prop, isGain)
        {
            case ("key", false):
                exchanges++;
                diary.Reach(Station.KeyExchange);
                return;
            // The guide's magnet is lent: a guide that is broken off gives the same one again.
            case ("magnet", true) when report["source"] is "0":
                reported[prop] = 1;
                return;
            case ("rotate" or "magnet", true):
                reported[prop] += count;
                return;
            case ("rotate" or "magnet", false) when count > 0:
                reported[prop] -= count;
                diary.Reach(prop == "magnet" ? Station.Magnet : Station.Rotation);
                return;
        }
    }

    void Compare(string what, int owned, int due)
    {
        if (owned - due == knownGaps.GetValueOrDefault(what))
            return;
        knownGaps[what] = owned - due;
        diary.Fault($"The player has {owned} {what}, but earned less spent is {due}.");
    }
}
