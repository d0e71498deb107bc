/*
 * Serves and updates two leaderboards held in memory over the players table. Readers take the
 * current pair of immutable boards without a lock, while loading and replacing the pair happen
 * under one lock. PostScore raises the stored score first and then has Refresh copy the player's
 * row into the boards, so the database leads and memory follows.
 */
namespace Server.Ranks;

/// <summary>
/// The leaderboards of the classic and the hard mode. The scores are stored with the players, and read into memory at
/// the first request.
/// </summary>
public sealed class RankRoutes(Database database) : IRoutes
{
    const string Path = "/vorlet/v1/rank";

    readonly Lock writing = new();
    /// <summary>
    /// Null until the first load. Both boards hang on one reference, so a single write swaps them
    /// together.
    /// </summary>
    volatile Boards? boards;

    sealed record Boards(Leaderboard Normal, Leaderboard Hell);

    sealed record StoredPlayer(Standing Normal, Standing Hell);

    sealed record ScoreUpload(int HighestScore, string Mode);

    sealed record Row(string UserName, string Avatar, int HighestScore, int Rank);

    sealed record RankReply(int MyGlobalIndex, int MyFriendsIndex, List<Row> FriendsList, List<Row> GlobalList);

    Boards Current => boards ?? Load();

    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapGet(Path, GetRank);
        routes.MapPost(Path, PostScore);
        routes.MapPost("/vorlet/v1/update_friends", (Player _) => Envelope.Ok()); // nobody has friends on this server
    }

    /// <summary>Must be called after a change of a player's name, avatar or scores, or a deletion, has been committed.</summary>
    public void Refresh(Player player)
    {
        // Only the player's id is used; the rest is read afresh inside the lock, so a slower
        // refresh cannot put back an older row. Before the first load there is nothing to update.
        // A missing row or an empty name takes the player off both boards.
        lock (writing)
            if (boards != null)
                boards = Read(player) is { Normal.Name: not "" } stored
                    ? new(boards.Normal.With(stored.Normal), boards.Hell.With(stored.Hell))
                    : new(boards.Normal.Without(player.Id), boards.Hell.Without(player.Id));
    }

    IResult GetRank(Player player, string? mode)
    {
        // Held in a local, so the rank and the rows come from the same board even if a score
        // arrives meanwhile.
        var board = IsHell(mode) ? Current.Hell : Current.Normal;
        var ownRank = board.RankOf(player.Id);
        // With enough players, rank 150 gives ranks 0 to 99 and 150 to 162, so the player's index
        // in the list is 100.
        List<Row> world = [.. board.RanksShownTo(ownRank).Select(rank => RowOf(board[rank], rank))];
        // A player without a name is not on the board, so the score comes from the database. The
        // rank is then -1, which no row has, and the index in the reply is -1 too.
        var own =
            board.Find(player.Id)
            ?? (IsHell(mode) ? Read(player)?.Hell : Read(player)?.Normal)
            ?? throw Refusal.NotSignedIn(); // the device has taken up another identity since this session began
        return Envelope.Ok(new RankReply(world.FindIndex(row => row.Rank == ownRank), 0, [RowOf(own, rank: 0)], world));
    }

    IResult PostScore(Player player, ScoreUpload upload)
    {
        // The other mode gets 0, which cannot raise its stored score.
        var (normal, hell) = IsHell(upload.Mode) ? (0, upload.HighestScore) : (upload.HighestScore, 0);
        if (upload.HighestScore < 0)
            throw Refusal.BadBody("A score cannot be negative.");

        // Writers queue here, because SQLite would have them sleep and try again.
        lock (writing)
        {
            using var sql = database.Open();
            var changed = sql.Execute(
                $"""
                UPDATE players SET normal = max(normal, {normal}), hell = max(hell, {hell})
                WHERE id = {player.Id} AND (normal < {normal} OR hell < {hell})
                """
            );
            // An upload of 50 against a stored 70 changes no row and leaves the boards alone.
            // Refresh takes the lock again, which Lock allows on the same thread.
            if (changed > 0)
                Refresh(player);
        }
        return Envelope.Ok();
    }

    Boards Load()
    {
        lock (writing)
        {
            // Another request may have loaded the boards while this one waited. Reading under the
            // lock also keeps a score posted meanwhile from being missed.
            if (boards != null)
                return boards;
            var named = Query($"SELECT id, name, avatar, normal, hell FROM players WHERE name <> ''");
            return boards = new(
                new(named.ConvertAll(player => player.Normal)),
                new(named.ConvertAll(player => player.Hell))
            );
        }
    }

    StoredPlayer? Read(Player player) =>
        Query($"SELECT id, name, avatar, normal, hell FROM players WHERE id = {player.Id}").SingleOrDefault();

    /// <summary>
    /// Columns are read by position, so a query must select id, name, avatar, normal and hell in
    /// that order.
    /// </summary>
    List<StoredPlayer> Query(FormattableString query)
    {
        using var sql = database.Open();
        return sql.All(
            query,
            row =>
            {
                var normal = new Standing(row.GetString(0), row.GetString(1), row.GetString(2), row.GetInt32(3));
                return new StoredPlayer(normal, normal with { Score = row.GetInt32(4) });
            }
        );
    }

    /// <summary>
    /// A missing mode is refused like an unknown one, and case matters.
    /// </summary>
    static bool IsHell(string? mode) =>
        mode is "normal" or "hell" ? mode == "hell" : throw Refusal.BadBody("The mode is normal or hell.");

    static Row RowOf(Standing standing, int rank) => new(standing.Name, standing.Avatar, standing.Score, rank);
}
