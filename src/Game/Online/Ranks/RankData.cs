using Game.Online.Http;

namespace Game.Online.Ranks;

/// <summary>The records that the leaderboard's screens read, and its fixed texts.</summary>
public static class RankData
{
    /// <param name="rank">Counts from 0; every screen shows one more.</param>
    public sealed record ResponseRankData(string? user_name, string? avatar, int highest_score, int rank);

    /// <param name="Self">The player's own row, which is one of <paramref name="Rank"/>.</param>
    public sealed record RankBoardData(RankType Type, List<ResponseRankData> Rank, ResponseRankData? Self)
    {
        /// <summary>The row this many after the player's own, or before it for a negative number.</summary>
        public ResponseRankData? RowFromSelf(int offset) =>
            Self == null ? null : Rank.ElementAtOrDefault(Rank.FindIndex(row => ReferenceEquals(row, Self)) + offset);
    }

    public sealed class FbResponseUserInfo
    {
        public string id = "";
        public string name = "";
        public string picture_url = "";
        public string email = "";
    }

    public static class Error
    {
        public const string TOKEN_IS_NULL = "token is null!";
        public const string USER_INFO_ERROR = "info is not correct!";
        public const string FB_NOT_READY_ERROR = "facebook is not ready";
    }

    public static class ApiUrl
    {
        public const string FB_INFO = "me?fields=id,name,email,picture&access_token=";
    }

    /// <summary>The member names of a Facebook profile.</summary>
    public static class StructData
    {
        public const string ID = "id";
        public const string NAME = "name";
        public const string PICTURE = "picture";
        public const string DATA = "data";
        public const string URL = "url";
        public const string EMAIL = "email";
    }
}

/// <summary>Gets the boards of one mode; both are null while none have arrived.</summary>
public delegate void BoardsCallback(RankData.RankBoardData? world, RankData.RankBoardData? friends);

public delegate void OutcomeCallback(string? message, bool success);
