using System.Collections.Immutable;

namespace Server.Ranks;

/// <summary>One player's best score in one mode.</summary>
sealed record Standing(string PlayerId, string Name, string Avatar, int Score);

/// <summary>
/// The named players of one mode, best first. It is a balanced tree that counts its nodes, so a rank is found in
/// logarithmic time, and it never changes, so readers need no lock.
/// </summary>
sealed class Leaderboard
{
    const int Leaders = 100;
    const int RowsBehind = 12;

    /// <summary>Equal scores are ordered by id, so no two players share a rank.</summary>
    static readonly Comparer<Standing> bestFirst = Comparer<Standing>.Create(
        static (a, b) => a.Score != b.Score ? b.Score.CompareTo(a.Score) : string.CompareOrdinal(a.PlayerId, b.PlayerId)
    );

    readonly ImmutableSortedSet<Standing> byRank;
    readonly ImmutableDictionary<string, Standing> byPlayer;

    public Leaderboard(List<Standing> standings)
        : this(standings.ToImmutableSortedSet(bestFirst), standings.ToImmutableDictionary(row => row.PlayerId)) { }

    Leaderboard(ImmutableSortedSet<Standing> byRank, ImmutableDictionary<string, Standing> byPlayer)
    {
        this.byRank = byRank;
        this.byPlayer = byPlayer;
    }

    public Standing this[int rank] => byRank[rank];

    public Standing? Find(string playerId) => byPlayer.GetValueOrDefault(playerId);

    /// <summary>Counts from 0; -1 for a player who is not on the board.</summary>
    public int RankOf(string playerId) => Find(playerId) is { } standing ? byRank.IndexOf(standing) : -1;

    public Leaderboard With(Standing standing)
    {
        var others = Find(standing.PlayerId) is { } earlier ? byRank.Remove(earlier) : byRank;
        return new(others.Add(standing), byPlayer.SetItem(standing.PlayerId, standing));
    }

    public Leaderboard Without(string playerId) =>
        Find(playerId) is { } standing ? new(byRank.Remove(standing), byPlayer.Remove(playerId)) : this;

    /// <summary>The leaders, then the given rank and those just behind it.</summary>
    public IEnumerable<int> RanksShownTo(int rank) =>
        Enumerable
            .Range(0, Leaders)
            .Union(rank < 0 ? [] : Enumerable.Range(rank, 1 + RowsBehind))
            .Where(shown => shown < byRank.Count);
}
