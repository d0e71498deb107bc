using Game.Online.Accounts;

namespace Game.Online.Http;

public sealed class AuthService : HttpClient
{
    public static AuthService Default { get; } = new();

    public void SignIn(string idToken, string loginType, HttpCallback<ResponseAuth>? callback) =>
        Post(Api("sign_in"), ObjectToBytes(new RequestSignIn { login_type = loginType, id_token = idToken }), callback);

    public void SignInLUID(string luid, HttpCallback<ResponseAuth>? callback) =>
        Post(Api("luid_sign_in"), ObjectToBytes(new RequestLUID { luid = luid }), callback);

    /// <summary>The cached user takes the reply's name and avatar after the callback has run.</summary>
    public void PostUserInfo(string? name, string? avatar, int normalScore, int hellScore, HttpCallback<User>? callback)
    {
        var user = new User
        {
            user_name = name,
            avatar = avatar,
            email = "",
            all_score = new() { normal = normalScore, hell = hellScore },
        };
        Post<User>(
            Api("user_info"),
            ObjectToBytes(user),
            (state, message, stored) =>
            {
                callback?.Invoke(state, message, stored);
                if (state == EState.Success && stored != null)
                    Auth2Manager.Instance.UpdateUserInfo(stored.user_name, stored.avatar);
            }
        );
    }

    public void UpdateFriends(string token, HttpCallback<ResponseEmpty>? callback) =>
        Post(Api("update_friends"), ObjectToBytes(new RequestFacebook { access_token = token }), callback);
}
