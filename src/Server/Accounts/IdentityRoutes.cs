using Server.Ranks;

namespace Server.Accounts;

/// <summary>
/// Says who sits at a device. A device starts with an anonymous identity; linked to an account, that identity can be
/// taken up on other devices. Every reply carries a short-lived ID token, with which the game signs in.
/// </summary>
public sealed class IdentityRoutes(
    Database database,
    Tokens tokens,
    AccountRoutes accounts,
    RankRoutes ranks,
    Newcomers newcomers
) : IRoutes
{
    const string Purpose = "identity";

    static readonly TimeSpan TokenLife = TimeSpan.FromMinutes(10);

    /// <param name="Secret">The device makes it, so a request whose reply was lost can be repeated.</param>
    sealed record Request(string Secret, string? AccessToken = null);

    sealed record Reply(string Id, string? AccountId, string? AccountName, string IdToken, int ExpiresIn);

    public Schema Schema =>
        new(
            "IdentityRoutes",
            """
            CREATE TABLE identities (id TEXT PRIMARY KEY, account TEXT UNIQUE);
            CREATE TABLE devices (secret_digest TEXT PRIMARY KEY, identity TEXT NOT NULL REFERENCES identities);
            """
        );

    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapPost(
            "/identity/anonymous",
            (HttpContext http, Request request) => Answer(http, request, static (_, own) => own)
        );
        routes.MapPost("/identity/sign_in", SignIn);
        routes.MapPost("/identity/link", Link);
        routes.MapPost("/identity/unlink", Unlink);
    }

    /// <summary>The identity that an ID token stands for. Any other token is refused.</summary>
    public async Task<string> Verify(string? idToken) =>
        (await tokens.Verify(Purpose, idToken) ?? throw Refusal.BadToken()).Subject;

    // An account without an identity adopts the device's, so that the player keeps one row on the leaderboard.
    Task<IResult> SignIn(HttpContext http, Request request) =>
        AnswerAccount(
            http,
            request,
            (sql, own, account) =>
                IdentityOf(sql, account) ?? (TryLink(sql, own, account) ? own : NewIdentity(http, sql, account))
        );

    Task<IResult> Link(HttpContext http, Request request) =>
        AnswerAccount(
            http,
            request,
            static (sql, own, account) =>
                IdentityOf(sql, account) == own || TryLink(sql, own, account)
                    ? own
                    : throw Refusal.Conflict("The account or the identity is linked to another.")
        );

    Task<IResult> Unlink(HttpContext http, Request request) =>
        AnswerAccount(
            http,
            request,
            static (sql, own, account) =>
                TryUnlink(sql, own, account)
                    ? own
                    : throw Refusal.Conflict("The identity is linked to another account.")
        );

    /// <param name="choose">Is also given the account to which the request has signed in.</param>
    async Task<IResult> AnswerAccount(HttpContext http, Request request, Func<Sql, string, string, string> choose)
    {
        var account = (await accounts.Verify(request.AccessToken)).Id;
        return Answer(http, request, (sql, own) => choose(sql, own, account));
    }

    /// <param name="choose">Given the device's identity, returns the one that it has from now on.</param>
    IResult Answer(HttpContext http, Request request, Func<Sql, string, string> choose)
    {
        var device = DeviceSecret.Digest(request.Secret);
        using var sql = database.Open();
        using var transaction = sql.BeginTransaction();
        var known = sql.One($"SELECT identity FROM devices WHERE secret_digest = {device}", row => row.GetString(0));
        var identity = choose(sql, known ?? NewIdentity(http, sql, account: null));
        var merged = false;
        if (identity != known)
        {
            sql.Execute($"INSERT OR REPLACE INTO devices VALUES ({device}, {identity})");
            merged = known != null && TryMerge(sql, known, identity);
        }
        var (accountId, accountName) = sql.One(
            $"SELECT accounts.id, name FROM identities JOIN accounts ON accounts.id = account WHERE identities.id = {identity}",
            row => (row.GetString(0), row.GetString(1))
        );
        transaction.Commit();
        if (merged)
        {
            ranks.Refresh(new(known!));
            ranks.Refresh(new(identity));
        }
        var idToken = tokens.Issue(Purpose, identity, TokenLife);
        return Envelope.Ok(new Reply(identity, accountId, accountName, idToken, (int)TokenLife.TotalSeconds));
    }

    /// <summary>Leaves a player's better scores to another, unless an account or a device can still be that player.</summary>
    static bool TryMerge(Sql sql, string left, string heir)
    {
        var isInUse = sql.One(
            $"""
            SELECT 1 FROM identities WHERE id = {left} AND account IS NOT NULL
            UNION ALL SELECT 1 FROM devices WHERE identity = {left}
            """,
            _ => true
        );
        if (isInUse)
            return false;
        sql.Execute(
            $"""
            INSERT INTO players SELECT {heir}, name, avatar, normal, hell FROM players WHERE id = {left}
            ON CONFLICT (id) DO UPDATE SET normal = max(normal, excluded.normal), hell = max(hell, excluded.hell)
            """
        );
        return sql.Execute($"DELETE FROM players WHERE id = {left}") == 1;
    }

    static string? IdentityOf(Sql sql, string account) =>
        sql.One($"SELECT id FROM identities WHERE account = {account}", row => row.GetString(0));

    static bool TryLink(Sql sql, string identity, string account) =>
        sql.Execute($"UPDATE OR IGNORE identities SET account = {account} WHERE id = {identity} AND account IS NULL")
        == 1;

    // True also for an identity without an account, so a request whose reply was lost can be repeated.
    static bool TryUnlink(Sql sql, string identity, string account) =>
        sql.Execute(
            $"UPDATE identities SET account = NULL WHERE id = {identity} AND (account IS NULL OR account = {account})"
        ) == 1;

    string NewIdentity(HttpContext http, Sql sql, string? account)
    {
        newcomers.Admit(http);
        var id = $"{FileStorage.NewId():N}";
        sql.Execute($"INSERT INTO identities VALUES ({id}, {account})");
        return id;
    }
}
