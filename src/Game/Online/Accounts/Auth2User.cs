using Game.Online.Http;

namespace Game.Online.Accounts;

/// <summary>The signed-in player as the server knows them. Both texts are empty until user info has been posted.</summary>
public class Auth2User(string? userName, string? avatar, UserScoreInfo? scores = null)
{
    public string UserName { get; } = userName ?? "";

    /// <summary>The index of a built-in avatar, or the address of a picture.</summary>
    public string Avatar { get; } = avatar ?? "";

    /// <summary>The best scores that the server is known to have, or -1.</summary>
    public UserScoreInfo Scores { get; } = scores ?? new() { normal = -1, hell = -1 };

    public override string ToString() => $"Name: {UserName}, Avatar: {Avatar}";
}

public sealed class FirebaseAuth2User(
    string? userName,
    string? avatar,
    FirebaseAuth2User.LoginMethod method,
    UserScoreInfo? scores = null
) : Auth2User(userName, avatar, scores)
{
    public enum LoginMethod
    {
        Anonymous,
        Facebook,
    }

    public LoginMethod Method => method;
}
