namespace Game.Online.Http;

public sealed class RequestSignIn
{
    public string? login_type;
    public string? id_token;
}

public sealed class RequestLUID
{
    public string? luid;
}

public sealed class RequestFacebook
{
    public string? access_token;
}

public sealed class ResponseAuth
{
    public User? user;
}

public sealed class User
{
    public string? user_name;
    public string? avatar;
    public string? email;
    public UserScoreInfo? all_score;
}

/// <summary>The best scores of the classic and the hard mode.</summary>
public sealed class UserScoreInfo
{
    public int normal;
    public int hell;

    public int Of(RankType type) => type == RankType.Hell ? hell : normal;

    public void Raise(RankType type, int score)
    {
        if (type == RankType.Hell)
            hell = Math.Max(hell, score);
        else
            normal = Math.Max(normal, score);
    }
}
