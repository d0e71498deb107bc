using System.Globalization;

namespace Game.Online.Ranks;

/// <summary>The built-in avatars, which are stored and sent as their index.</summary>
public static class Avatar
{
    public const int Count = 15;

    public static Sprite GetByIndex(int index) => Sprites.Avatar[index];

    /// <summary>Anything but a valid index gives the first avatar.</summary>
    public static Sprite GetByIndex(string? index) =>
        GetByIndex(int.TryParse(index, CultureInfo.InvariantCulture, out var n) && n is >= 0 and < Count ? n : 0);
}

/// <summary>The names that <see cref="RankManager.GetAvatar"/> knows.</summary>
public static class AvatarConst
{
    public const string Avatar1 = "Avatar1";
    public const string Avatar2 = "Avatar2";
    public const string Avatar3 = "Avatar3";
    public const string Avatar4 = "Avatar4";
    public const string Avatar5 = "Avatar5";
    public const string Avatar6 = "Avatar6";
    public const string Avatar7 = "Avatar7";
    public const string Avatar8 = "Avatar8";

    internal static ReadOnlySpan<string> All =>
        new[] { Avatar1, Avatar2, Avatar3, Avatar4, Avatar5, Avatar6, Avatar7, Avatar8 };
}
