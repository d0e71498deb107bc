namespace Game.Online.Accounts;

/// <summary>One way to sign in. It caches the user, and all who ask during a sign-in share its outcome.</summary>
public abstract class Auth2Handler
{
    List<(Action<Auth2User>? Success, Action<FailedReason>? Failure)> waiters = [];

    public Auth2User? User { get; private set; }

    public void DoAuth(Action<Auth2User>? onAuthSuccess = null, Action<FailedReason>? onAuthFailure = null)
    {
        if (User != null)
        {
            DumpResult(fromCache: true, null);
            onAuthSuccess?.Invoke(User);
            return;
        }
        waiters.Add((onAuthSuccess, onAuthFailure));
        if (waiters.Count > 1)
            return;
        Dump();
        RealDoAuth(user => Finish(user, null), reason => Finish(null, reason));
    }

    public void Update(string? userName, string? avatar) => User = new(userName, avatar, User?.Scores);

    /// <summary>Called when the player has signed in to an account, which may be another player's.</summary>
    public void Update(Auth2User user) => User = user;

    public void SetAuthInvalid() => User = null;

    public virtual void SetTokenInvalid() => User = null;

    /// <summary>Signs in and calls exactly one of the two.</summary>
    protected abstract void RealDoAuth(Action<Auth2User> success, Action<FailedReason> fail);

    /// <summary>A hook for debugging, called as a sign-in starts.</summary>
    protected virtual void Dump() { }

    protected virtual void DumpResult(bool fromCache, FailedReason? failedReason) { }

    void Finish(Auth2User? user, FailedReason? reason)
    {
        User = user;
        DumpResult(fromCache: false, reason);
        var answered = waiters;
        waiters = [];
        foreach (var (success, failure) in answered)
        {
            if (user != null)
                Callbacks.Tell(() => success?.Invoke(user));
            else
                Callbacks.Tell(() => failure?.Invoke(reason!));
        }
    }
}
