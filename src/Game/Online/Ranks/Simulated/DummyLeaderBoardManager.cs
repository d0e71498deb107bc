using Game.Online.Http;
using static Game.Online.Ranks.RankData;

namespace Game.Online.Ranks.Simulated;

/// <summary>
/// Places a player without an account among invented rivals. Lower scores are looked up in a table; higher ones move
/// the remembered place by how much the record has grown.
/// </summary>
public sealed class DummyLeaderBoardManager : Manager<DummyLeaderBoardManager>
{
    public const string markerPlayedFirstLeaderBoard = "marker-leaderboard";
    public const int RankUndefined = -1;
    public const int MaxDummyInQueue = 6;

    const string RankKey = "dummy-leaderboard-rank";
    const int AllTimeTableLimit = 5000;
    const int PeriodTableLimit = 4000;
    const int LastPlaceAboveTable = 20;
    const int MaxClimb = 10;

    int rank;

    /// <param name="FrontPlayers">The scores ahead, best first.</param>
    /// <param name="BackPlayers">The scores behind, worst first.</param>
    public sealed record DummyResult(int CurrentRank, int[] FrontPlayers, int[] BackPlayers)
    {
        public RankBoardData ToBoard(int ownScore)
        {
            var self = new ResponseRankData(TextString.ui_leaderboard_you, null, ownScore, CurrentRank);
            var ahead = Rivals(FrontPlayers, CurrentRank - FrontPlayers.Length).Where(row => row.rank >= 0);
            var behind = Rivals(Enumerable.Reverse(BackPlayers), CurrentRank + 1);
            return new(RankType.Normal, [.. ahead, self, .. behind], self);
        }

        static IEnumerable<ResponseRankData> Rivals(IEnumerable<int> scores, int firstRank) =>
            scores.Select(
                (score, i) => new ResponseRankData(TextString.ui_leaderboard_player, null, score, firstRank + i)
            );
    }

    public int Rank
    {
        get => rank;
        set => App.Prefs.SetInt(RankKey, rank = value);
    }

    protected override void OnWake() => Init();

    public void Init() => rank = App.Prefs.GetInt(RankKey, RankUndefined);

    /// <summary>Counts the entries of a strictly falling array that are greater than the target.</summary>
    public static int BinarySearchIndex(int[] array, int target)
    {
        var found = Array.BinarySearch(array, target, Comparer<int>.Create(static (a, b) => b.CompareTo(a)));
        return found < 0 ? ~found : found;
    }

    /// <summary>The all-time result. Every call moves the remembered place.</summary>
    public DummyResult GetResult(int newBest, int preBest)
    {
        var result =
            newBest < AllTimeTableLimit
                ? LookUp(Scores(DummyScoresConfig.AllTime), newBest)
                : Invent(PlaceAboveTable(newBest, preBest), newBest);
        Rank = result.CurrentRank;
        return result;
    }

    public DummyResult GetResultForWeeks(int newBest) => PeriodResult(Scores(DummyScoresConfig.Week), newBest);

    public DummyResult GetResultForMonthsAndYears(int newBest) =>
        PeriodResult(Scores(DummyScoresConfig.MonthAndYear), newBest);

    static int[] Scores(int board) => Config<DummyScoresConfig>.Instance.GetData(board)!.scores;

    DummyResult PeriodResult(int[] table, int best)
    {
        if (best < PeriodTableLimit)
            return LookUp(table, best);
        RememberedPlace();
        return Invent(Math.Max(1, BinarySearchIndex(table, best) - 9), best);
    }

    int RememberedPlace() => Rank == RankUndefined ? Rank = LastPlaceAboveTable : Rank;

    int PlaceAboveTable(int newBest, int preBest)
    {
        var before = Math.Min(RememberedPlace(), LastPlaceAboveTable); // it may come from the table
        return Math.Clamp(before - PlacesGained(newBest, preBest), 1, LastPlaceAboveTable);
    }

    /// <summary>Negative for a record that has hardly grown. The mix of float and double decides the borderline cases.</summary>
    static int PlacesGained(int newBest, int preBest)
    {
        var growth = (float)newBest / Math.Max(AllTimeTableLimit, preBest);
        return Math.Min(MaxClimb, (int)((growth - 1.15) * 20 + 10000f / newBest));
    }

    static DummyResult LookUp(int[] table, int best)
    {
        var better = BinarySearchIndex(table, best);
        var firstBehind = better < table.Length && table[better] == best ? better + 1 : better;
        var behind = Math.Clamp(table.Length - 1 - firstBehind, 0, 3);
        var ahead = Math.Min(5, MaxDummyInQueue - behind);
        return new(
            better + 1,
            table[(firstBehind - 1 - ahead)..(firstBehind - 1)],
            [.. table.Skip(firstBehind).Take(behind).Reverse()]
        );
    }

    DummyResult Invent(int place, int best)
    {
        var random = App.CosmeticRandom;
        return new(
            place,
            [(int)(best * 1.1 + random.Next(500, 1000)), (int)(best * 1.05 + random.Next(100, 500))],
            [Behind(.85), Behind(.88), Behind(.92), Behind(.95)]
        );

        int Behind(double share) => (int)(best * share - random.Next(100));
    }
}
