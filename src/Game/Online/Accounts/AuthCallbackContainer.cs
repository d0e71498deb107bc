namespace Game.Online.Accounts;

public enum EAuthWithType
{
    BestScore,
    UserInfo,
    RankBoard,
    FriendsBoard,
}

public sealed record AuthWithCallBack(
    EAuthWithType Type,
    Action<Auth2User>? OnAuthSuccess,
    Action<FailedReason>? OnAuthFailed
);

/// <summary>The requests that wait for a sign-in. A newer one replaces the older one of its type.</summary>
public sealed class AuthCallbackContainer
{
    List<AuthWithCallBack> waiting = [];

    public void Add(AuthWithCallBack request)
    {
        waiting.RemoveAll(older => older.Type == request.Type);
        waiting.Add(request);
    }

    public void OnAuthSuccess(Auth2User user) =>
        AnswerAll(request => request.OnAuthSuccess?.Invoke(user), "[Auth]: AuthWithSuccess Exception --- ");

    public void OnAuthFailed(FailedReason reason) =>
        AnswerAll(request => request.OnAuthFailed?.Invoke(reason), "[Auth]: AuthWithFailed Exception --- ");

    void AnswerAll(Action<AuthWithCallBack> answer, string faultPrefix)
    {
        // The list is taken out first, because a callback may make a new request.
        var requests = waiting;
        waiting = [];
        foreach (var request in requests)
        {
            try
            {
                answer(request);
            }
            catch (Exception e)
            {
                App.Current.Log.Error(faultPrefix + e);
            }
        }
    }
}
