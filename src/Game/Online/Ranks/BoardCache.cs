using Game.Online.Http;
using static Game.Online.Ranks.RankData;

namespace Game.Online.Ranks;

/// <summary>The boards of one mode as they last arrived.</summary>
sealed class BoardCache(RankType type)
{
    public Cooldown Fetches { get; } = new(seconds: 30);

    /// <summary>The fetch that waits for what is under way to the server.</summary>
    public Routine? WaitingFetch { get; set; }
    public RankBoardData? World { get; set; }
    public RankBoardData? Friends { get; set; }

    public void Store(ResponseRank reply)
    {
        World = ToBoard(reply.global_list, reply.my_global_index);
        Friends = ToBoard(reply.friends_list, reply.my_friends_index);
    }

    public void Report(BoardsCallback callback) => callback(World, Friends);

    RankBoardData ToBoard(List<RankUser>? users, int selfIndex)
    {
        var rows = (users ?? []).ConvertAll(static user => new ResponseRankData(
            user?.user_name,
            user?.avatar,
            user?.highest_score ?? 0,
            user?.rank ?? 0
        ));
        return new(type, rows, rows.ElementAtOrDefault(selfIndex));
    }
}
