using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Identity;
using Microsoft.AspNetCore.Mvc;

namespace Server.Accounts;

/// <summary>Accounts with a name and a password. Signing in to one gives an access token, which reads its profile.</summary>
public sealed class AccountRoutes(Database database, Tokens tokens, ProfilePictures pictures, Newcomers newcomers)
    : IRoutes,
        IDisposable
{
    public const int AttemptsPerName = 300;
    public const int AttemptsPerNameAndSender = 10;
    public const int AttemptsPerSender = 30;

    const string Purpose = "access";
    const int MaxNameLength = 24;
    const int MinPasswordLength = 8;
    const int MaxPasswordLength = 128;

    static readonly TimeSpan TokenLife = TimeSpan.FromDays(60);

    readonly PasswordHasher<Credentials> hasher = new();

    // Strangers must not be able to use up the owner's attempts.
    readonly Quota attemptsByNameAndSender = new(AttemptsPerNameAndSender, TimeSpan.FromMinutes(1));
    readonly Quota attemptsByName = new(AttemptsPerName, TimeSpan.FromMinutes(1));
    readonly Quota attemptsBySender = new(AttemptsPerSender, TimeSpan.FromMinutes(1));

    public sealed record Account(string Id, string Name, int Picture);

    sealed record Credentials(string Name, string Password)
    {
        /// <summary>Names that differ only in case or in spaces around them are one account.</summary>
        public string Key() => Name.Trim().Normalize(NormalizationForm.FormKC).ToUpperInvariant();
    }

    sealed record Renewal(string AccessToken);

    sealed record Grant(string AccessToken, int ExpiresIn);

    public Schema Schema =>
        new(
            "AccountRoutes",
            """
            CREATE TABLE accounts (
                id TEXT PRIMARY KEY,
                name_key TEXT NOT NULL UNIQUE,
                name TEXT NOT NULL,
                password_hash TEXT NOT NULL,
                picture INTEGER NOT NULL);
            """
        );

    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapPost("/accounts/create", Create);
        routes.MapPost("/accounts/sign_in", SignIn);
        routes.MapPost("/accounts/refresh", async (Renewal old) => GrantFor((await Verify(old.AccessToken)).Id));
        routes.MapGet("/accounts/me", Profile);
    }

    /// <summary>The account that an access token stands for. Any other token is refused.</summary>
    public async Task<Account> Verify(string? accessToken)
    {
        var token = await tokens.Verify(Purpose, accessToken) ?? throw Refusal.BadToken();
        using var sql = database.Open();
        return sql.One(
                $"SELECT name, picture FROM accounts WHERE id = {token.Subject}",
                row => new Account(token.Subject, row.GetString(0), row.GetInt32(1))
            ) ?? throw Refusal.BadToken();
    }

    IResult Create(HttpContext http, Credentials given)
    {
        CountAttempt(http, given);
        if (given.Password.Length is < MinPasswordLength or > MaxPasswordLength)
            throw Refusal.BadBody($"A password has {MinPasswordLength} to {MaxPasswordLength} characters.");
        newcomers.Admit(http);
        var id = $"{FileStorage.NewId():N}";
        var hash = hasher.HashPassword(given, given.Password);
        var picture = RandomNumberGenerator.GetInt32(ProfilePictures.Count);
        using var sql = database.Open();
        var added = sql.Execute(
            $"INSERT OR IGNORE INTO accounts VALUES ({id}, {given.Key()}, {given.Name.Trim()}, {hash}, {picture})"
        );
        return added == 1 ? GrantFor(id) : throw Refusal.Conflict("The name is taken.");
    }

    IResult SignIn(HttpContext http, Credentials given)
    {
        CountAttempt(http, given);
        using var sql = database.Open();
        var (id, hash) = sql.One(
            $"SELECT id, password_hash FROM accounts WHERE name_key = {given.Key()}",
            row => (row.GetString(0), row.GetString(1))
        );
        if (id == null || hasher.VerifyHashedPassword(given, hash, given.Password) == PasswordVerificationResult.Failed)
            throw Refusal.Forbidden("The name or the password is wrong.");
        return GrantFor(id);
    }

    void CountAttempt(HttpContext http, Credentials given)
    {
        if (given.Name.Trim().Length is 0 or > MaxNameLength || given.Name.Any(IsUnprintable))
            throw Refusal.BadBody($"A name has 1 to {MaxNameLength} printable characters.");
        attemptsBySender.Spend(http);
        attemptsByNameAndSender.Spend($"{Quota.SenderOf(http.Connection.RemoteIpAddress)} {given.Key()}");
        attemptsByName.Spend(given.Key());
    }

    static bool IsUnprintable(char c) => char.IsControl(c) || c >= '\uFFFE';

    IResult GrantFor(string accountId) =>
        Envelope.Ok(new Grant(tokens.Issue(Purpose, accountId, TokenLife), (int)TokenLife.TotalSeconds));

    // The game reads a profile as it stands, without an envelope.
    async Task<IResult> Profile([FromQuery(Name = "access_token")] string? accessToken)
    {
        var account = await Verify(accessToken);
        var picture = new { Data = new { Url = pictures.AddressOf(account.Picture) } };
        return TypedResults.Ok(
            new
            {
                account.Id,
                account.Name,
                Picture = picture,
            }
        );
    }

    public void Dispose()
    {
        attemptsByNameAndSender.Dispose();
        attemptsByName.Dispose();
        attemptsBySender.Dispose();
    }
}
