/*
 * Compares the keys, rotate items and magnets that the player owns with what gains and uses should
 * have left, and records a fault when they drift apart. The playthrough calls Check after each
 * look of the bot, at the end of a day and before a run ends. Key exchanges arrive separately,
 * through the Used event of the prop books, and are subtracted from the earned keys.
 */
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
sealed class Ledger
{
    readonly Diary diary;
    readonly PropBooks props = new();
    readonly Dictionary<DateTime, int> pointsByDay = [];
    readonly Dictionary<string, int> knownGaps = [];
    int exchanges;

    public Ledger(Diary diary)
    {
        this.diary = diary;
        props.Used += NoteUse;
    }

    public void Check()
    {
        props.Read();
        var today = TodayScoreManager.Instance;
        var date = today.GetGameToday().Date;
        // The highest score seen for a date stands, so a later, lower reading on that date takes
        // back no gift.
        pointsByDay[date] = Math.Max(pointsByDay.GetValueOrDefault(date), today.GetScore());
        var earned = today.GetGifts().Sum(KeysFrom);
        if (earned > 0)
            diary.Reach(Station.Gift);
        Compare(
            "keys",
            HolderManager.Instance.GetKeyCount(),
            earned - exchanges * KeyExchangeManager.RequiredKeyNumber
        );
        Compare("rotate items", RotateManager.Instance.ItemCount, props["rotate"]);
        Compare("magnets", PropManager.Instance.GetPropCount(PropType.Magnet), props["magnet"]);
    }

    /// <summary>
    /// Counts the days that reached the gift's score. With a score of 100, a reward of 2 and days
    /// of 120, 80 and 100 points, a Once gift gives 2 keys and a Gift or Trophy 4.
    /// </summary>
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

    void NoteUse(string prop)
    {
        if (prop == "key")
            exchanges++;
        diary.Reach(
            prop switch
            {
                "key" => Station.KeyExchange,
                "magnet" => Station.Magnet,
                _ => Station.Rotation,
            }
        );
    }

    void Compare(string what, int owned, int due)
    {
        // A steady gap is reported once: 5 owned against 4 due is a fault, 6 against 5 afterwards
        // is not another. A missing entry counts as a gap of 0.
        if (owned - due == knownGaps.GetValueOrDefault(what))
            return;
        knownGaps[what] = owned - due;
        diary.Fault($"The player has {owned} {what}, but earned less spent is {due}.");
    }
}
