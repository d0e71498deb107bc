/*
 * Carries the leaderboard endpoint's data: RankService posts RequestUpload as the body of a score
 * update, and BoardCache turns a ResponseRank into the world and friends boards.
 */
namespace Game.Online.Http;

public enum RankType
{
    Normal,
    Hell,
}

public sealed class RequestUpload
{
    public int highest_score;
    public string? mode;
}

public sealed class ResponseRank
{
    public int my_global_index;
    public int my_friends_index;
    public List<RankUser>? friends_list;
    public List<RankUser>? global_list;
}

public sealed class RankUser
{
    public string? user_name;
    public string? avatar;
    public int highest_score;
    public int rank;
}
