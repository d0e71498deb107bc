using Game.Online.Http;

namespace Game.Online.Accounts;

/// <summary>The signed-in player as the server knows them. Both texts are empty until user info has been posted.</summary>
public class Auth2User(string? userName, string? avatar)
{
    public string UserName { get; } = userName ?? "";

    /// <summary>The index of a built-in avatar, or the address of a picture.</summary>
    public string Avatar { get; } = avatar ?? "";

    /// <summary>The best scores that the server had at the sign-in, if it said so.</summary>
    public UserScoreInfo? Scores { get; init; }

    public override string ToString() => $"Name: {UserName}, Avatar: {Avatar}";
}

public sealed class FirebaseAuth2User(string? userName, string? avatar, FirebaseAuth2User.LoginMethod method)
    : Auth2User(userName, avatar)
{
    public enum LoginMethod
    {
        Anonymous,
        Facebook,
    }

    public LoginMethod Method => method;
}
