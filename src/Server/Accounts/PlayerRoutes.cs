using System.Globalization;
using Server.Ranks;

namespace Server.Accounts;

/// <summary>The players: signing in, and the name, avatar and best scores of each.</summary>
public sealed class PlayerRoutes(
    Database database,
    Sessions sessions,
    IdentityRoutes identities,
    ProfilePictures pictures,
    RankRoutes ranks,
    Newcomers newcomers
) : IRoutes
{
    public const int MaxNameLength = 100;

    const int BuiltInAvatars = 15;

    sealed record TokenSignIn(string LoginType, string? IdToken);

    sealed record InstallSignIn(string Luid);

    sealed record SignInReply(User User);

    sealed record User(string UserName, string Avatar, string? Email, Scores AllScore);

    sealed record Scores(int Normal, int Hell);

    // The name and the avatar are empty until the player has posted them.
    public Schema Schema =>
        new(
            "PlayerRoutes",
            """
            CREATE TABLE players (
                id TEXT PRIMARY KEY,
                name TEXT NOT NULL DEFAULT '',
                avatar TEXT NOT NULL DEFAULT '',
                normal INTEGER NOT NULL DEFAULT 0,
                hell INTEGER NOT NULL DEFAULT 0);
            """
        );

    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapPost("/vorlet/v1/sign_in", SignInWithToken);
        routes.MapPost("/vorlet/v1/luid_sign_in", SignInWithInstall);
        routes.MapPost("/vorlet/v1/user_info", PostUserInfo);
    }

    async Task<IResult> SignInWithToken(HttpContext http, TokenSignIn request) =>
        request.LoginType == "firebase"
            ? SignIn(http, await identities.Verify(request.IdToken))
            : throw Refusal.BadBody("This login type is not offered.");

    IResult SignInWithInstall(HttpContext http, InstallSignIn request)
    {
        var playerId = "install-" + DeviceSecret.Digest(request.Luid);
        using (var sql = database.Open())
            if (!sql.One($"SELECT 1 FROM players WHERE id = {playerId}", _ => true))
                newcomers.Admit(http);
        return SignIn(http, playerId);
    }

    IResult SignIn(HttpContext http, string playerId)
    {
        using var sql = database.Open();
        sql.Execute($"INSERT OR IGNORE INTO players (id) VALUES ({playerId})");
        sessions.Open(http, playerId);
        return Envelope.Ok(new SignInReply(Read(sql, playerId)));
    }

    IResult PostUserInfo(Player player, User user)
    {
        if (string.IsNullOrWhiteSpace(user.UserName) || user.UserName.Length > MaxNameLength)
            throw Refusal.BadBody($"A name has 1 to {MaxNameLength} characters.");
        if (!IsBuiltIn(user.Avatar) && !pictures.Has(user.Avatar))
            throw Refusal.BadBody("The avatar is neither built in nor a picture of this server.");
        using var sql = database.Open();
        using var transaction = sql.BeginTransaction();

        // A fresh machine sends lower scores than the player has earned.
        var changed = sql.Execute(
            $"""
            UPDATE players
            SET name = {user.UserName}, avatar = {user.Avatar},
                normal = max(normal, {user.AllScore.Normal}), hell = max(hell, {user.AllScore.Hell})
            WHERE id = {player.Id}
            """
        );
        if (changed == 0)
            throw Refusal.NotSignedIn(); // the device has taken up another identity since this session began
        var stored = Read(sql, player.Id);
        transaction.Commit();
        ranks.Refresh(player);
        return Envelope.Ok(stored);
    }

    static bool IsBuiltIn(string avatar) =>
        Enumerable.Range(0, BuiltInAvatars).Any(index => avatar == index.ToString(CultureInfo.InvariantCulture));

    static User Read(Sql sql, string playerId) =>
        sql.One(
            $"SELECT name, avatar, normal, hell FROM players WHERE id = {playerId}",
            row => new User(row.GetString(0), row.GetString(1), Email: "", new(row.GetInt32(2), row.GetInt32(3)))
        )!;
}
