/*
 * Turns rank calls into requests to one endpoint: GetRank puts the mode in the query, UpdateScore
 * posts it with the score, and replies go to the callback.
 */
namespace Game.Online.Http;

public sealed class RankService : HttpClient
{
    public static RankService Default { get; } = new();

    public void GetRank(RankType type, HttpCallback<ResponseRank>? callback) =>
        Get(Api($"rank?mode={ModeOf(type)}"), callback);

    public void UpdateScore(RankType type, int score, HttpCallback<ResponseEmpty>? callback) =>
        Post(Api("rank"), ObjectToBytes(new RequestUpload { highest_score = score, mode = ModeOf(type) }), callback);

    static string ModeOf(RankType type) => type == RankType.Normal ? "normal" : "hell";
}
