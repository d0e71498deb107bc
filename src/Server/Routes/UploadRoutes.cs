using System.Security.Claims;
using System.Security.Cryptography;

namespace Server.Routes;

/// <summary>
/// The storage for players' files. A signed-in player gets a permit for one file with a promised digest; the upload
/// and the download need no session, and a file's address cannot be guessed.
/// </summary>
public sealed class UploadRoutes(ServerOptions options, Database database, Tokens tokens) : IRoutes, IDisposable
{
    public const int MaxBytes = 4 << 20;
    public const int MaxPermitsPerDay = 100;
    public const int MaxBytesPerHour = 32 << 20;

    const string Path = "/files";
    const string Purpose = "upload";
    const string PermitField = "permit";
    const string DigestClaim = "md5";
    const int DiskBlockBytes = 4096;

    readonly FileStorage files = new(options, "uploads", ".dat");

    // Anybody can become a new player, so the permits alone would not keep one sender from filling the disk.
    readonly Quota bytesBySender = new(MaxBytesPerHour, TimeSpan.FromHours(1));

    sealed record SignRequest(string Md5);

    sealed record SignReply(string CdnUrl, Dictionary<string, string> Fields, string Url);

    public IReadOnlyList<string> Schema =>
        [
            """
                CREATE TABLE uploads (id TEXT PRIMARY KEY, owner TEXT NOT NULL, signed_at INTEGER NOT NULL);
                CREATE INDEX uploads_by_owner ON uploads (owner, signed_at);
                """,
        ];

    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapPost("/vorlet/v1/misc/signUploadRequest", Sign);
        routes.MapPost(Path, Upload).AllowBody(MaxBytes);
        routes.MapGet(Path + "/{id:guid}", (Guid id) => files.Serve(id));
    }

    /// <summary>The file at the address, if this player has uploaded it.</summary>
    public Guid? OwnFileAt(Player player, string address)
    {
        if (!Guid.TryParseExact(address.Split('/')[^1], "N", out var id) || address != AddressOf(id))
            return null;
        using var sql = database.Open();
        var owner = sql.One($"SELECT owner FROM uploads WHERE id = {id}", row => row.GetString(0));
        return owner == player.Id && File.Exists(files.PathOf(id)) ? id : null;
    }

    public void Delete(Guid id) => File.Delete(files.PathOf(id));

    public string AddressOf(Guid id) => $"{options.Address}{Path}/{id:N}";

    IResult Sign(Player player, SignRequest request)
    {
        if (request.Md5.Length != 32 || !request.Md5.All(char.IsAsciiHexDigitLower))
            throw Refusal.BadBody("md5 must be 32 lower-case hexadecimal digits.");
        var id = Reserve(player);
        var permit = tokens.Issue(Purpose, $"{id:N}", TimeSpan.FromMinutes(10), new Claim(DigestClaim, request.Md5));
        return Envelope.Ok(new SignReply(AddressOf(id), new() { [PermitField] = permit }, options.Address + Path));
    }

    Guid Reserve(Player player)
    {
        var now = options.Clock.GetUtcNow().ToUnixTimeSeconds();
        using var sql = database.Open();
        using var transaction = sql.BeginTransaction();
        var today = sql.One(
            $"SELECT count(*) FROM uploads WHERE owner = {player.Id} AND signed_at > {now - TimeSpan.SecondsPerDay}",
            row => row.GetInt32(0)
        );
        if (today >= MaxPermitsPerDay)
            throw Refusal.TooMany();
        var id = FileStorage.NewId();
        sql.Execute($"INSERT INTO uploads VALUES ({id}, {player.Id}, {now})");
        transaction.Commit();
        return id;
    }

    async Task<IResult> Upload(HttpRequest request)
    {
        // The permit is inside the form, so the sender pays before the form is read into memory.
        bytesBySender.Spend(
            request.HttpContext,
            (int)Math.Clamp(request.ContentLength ?? MaxBytes, DiskBlockBytes, MaxBytes)
        );
        var form = await request.ReadForm();
        var permit =
            await tokens.Verify(Purpose, form[PermitField])
            ?? throw Refusal.Forbidden("The permit is invalid or has expired.");
        var file = form.Files["file"] ?? throw Refusal.BadBody("The form has no file.");
        var bytes = await file.OpenReadStream().ReadAllBytes();
        if (Convert.ToHexStringLower(MD5.HashData(bytes)) != permit.GetClaim(DigestClaim).Value)
            throw Refusal.BadBody("The file is not the one that was promised.");
        files.Save(Guid.Parse(permit.Subject), bytes);
        return TypedResults.NoContent();
    }

    public void Dispose() => bytesBySender.Dispose();
}
