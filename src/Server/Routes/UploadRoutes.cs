/*
 * Stores players' files in two steps: Sign reserves a row in the uploads table and issues a signed
 * permit, then Upload saves the bytes only if the permit verifies and their MD5 matches the
 * promised one. The row, the permit's subject, the file and its address share one id. Reserving
 * and downloading also trigger an hourly cleaning, which drops uploads of a day or older that no
 * archive names.
 */
using System.Security.Claims;
using System.Security.Cryptography;

namespace Server.Routes;

/// <summary>
/// The storage for players' files. A signed-in player gets a permit for one file with a promised digest; the upload
/// and the download need no session, and a file's address cannot be guessed.
/// </summary>
public sealed class UploadRoutes(ServerOptions options, Database database, Tokens tokens) : IRoutes, IDisposable
{
    /// <summary>
    /// This limits the whole form, so the permit and the form's own framing count against the
    /// 262,144 bytes too.
    /// </summary>
    public const int MaxBytes = 256 << 10;
    public const int MaxPermitsPerDay = 100;
    public const int MaxBytesPerHour = 2 << 20;

    const string Path = "/files";
    const string Purpose = "upload";
    const string PermitField = "permit";
    const string DigestClaim = "md5";
    const int DiskBlockBytes = 4096;

    readonly FileStorage files = new(options, "uploads", ".dat");

    // Anybody can become a new player, so the permits alone would not keep one sender from filling the disk.
    readonly Quota bytesBySender = new(MaxBytesPerHour, TimeSpan.FromHours(1));

    /// <summary>
    /// In Unix seconds. It starts at 0, so the first request that reaches DeleteForgotten cleans.
    /// </summary>
    long nextCleaning;

    long Now => options.Clock.GetUtcNow().ToUnixTimeSeconds();

    sealed record SignRequest(string Md5);

    sealed record SignReply(string CdnUrl, Dictionary<string, string> Fields, string Url);

    public Schema Schema =>
        new(
            "UploadRoutes",
            """
            CREATE TABLE uploads (id TEXT PRIMARY KEY, owner TEXT NOT NULL, signed_at INTEGER NOT NULL);
            CREATE INDEX uploads_by_owner ON uploads (owner, signed_at);
            """
        );

    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapPost("/vorlet/v1/misc/signUploadRequest", Sign);
        routes.MapPost(Path, Upload).AllowBody(MaxBytes);
        routes.MapGet(Path + "/{id:guid}", Download);
    }

    /// <summary>The file at the address, if this player has uploaded it.</summary>
    public Guid? OwnFileAt(Player player, string address)
    {
        // Comparing with the rebuilt address rejects another host or path, and also an id in
        // upper-case digits, which the parser alone would accept.
        if (!Guid.TryParseExact(address.Split('/')[^1], "N", out var id) || address != AddressOf(id))
            return null;
        using var sql = database.Open();
        var owner = sql.One($"SELECT owner FROM uploads WHERE id = {id}", row => row.GetString(0));
        // A permit that was never used has a row but no file, so it gives null. An unknown id
        // gives a null owner, which matches no player.
        return owner == player.Id && File.Exists(files.PathOf(id)) ? id : null;
    }

    /// <summary>
    /// Removes only the file. The row stays and still counts towards the owner's permits for the
    /// day.
    /// </summary>
    public void Delete(Guid id)
    {
        if (File.Exists(files.PathOf(id)))
            File.Delete(files.PathOf(id));
    }

    public string AddressOf(Guid id) => $"{options.Address}{Path}/{id:N}";

    IResult Sign(Player player, SignRequest request)
    {
        // Upload compares this text with a lower-case digest, so upper-case digits could never
        // match.
        if (request.Md5.Length != 32 || !request.Md5.All(char.IsAsciiHexDigitLower))
            throw Refusal.BadBody("md5 must be 32 lower-case hexadecimal digits.");
        var id = Reserve(player);
        var permit = tokens.Issue(Purpose, $"{id:N}", TimeSpan.FromMinutes(10), new Claim(DigestClaim, request.Md5));
        return Envelope.Ok(new SignReply(AddressOf(id), new() { [PermitField] = permit }, options.Address + Path));
    }

    IResult Download(Guid id)
    {
        DeleteForgotten();
        return files.Serve(id);
    }

    // A backup names its file at once, so a day later nobody will.
    void DeleteForgotten()
    {
        if (Now < nextCleaning)
            return;
        nextCleaning = Now + TimeSpan.SecondsPerHour;
        using var sql = database.Open();
        using var transaction = sql.BeginTransaction();
        // The archives table is not created by the schema above, yet this query needs it. An
        // upload named there is kept at any age.
        var forgotten = sql.All(
            $"SELECT id FROM uploads WHERE signed_at <= {Now - TimeSpan.SecondsPerDay} AND id NOT IN (SELECT file FROM archives)",
            row => row.GetGuid(0)
        );
        foreach (var id in forgotten)
        {
            // The file goes before its row. If a deletion fails, the rows are rolled back and a
            // later cleaning finds them again; Delete tolerates files that are already gone.
            Delete(id);
            sql.Execute($"DELETE FROM uploads WHERE id = {id}");
        }
        transaction.Commit();
    }

    Guid Reserve(Player player)
    {
        // This must come before the transaction below, because it writes through a connection of
        // its own and would wait for that transaction's lock.
        DeleteForgotten();
        using var sql = database.Open();
        using var transaction = sql.BeginTransaction();
        // Count and insert share a transaction that holds SQLite's write lock from its start, so
        // two requests cannot both see 99 and both take the hundredth permit.
        var today = sql.One(
            $"SELECT count(*) FROM uploads WHERE owner = {player.Id} AND signed_at > {Now - TimeSpan.SecondsPerDay}",
            row => row.GetInt32(0)
        );
        if (today >= MaxPermitsPerDay)
            throw Refusal.TooMany();
        var id = FileStorage.NewId();
        sql.Execute($"INSERT INTO uploads VALUES ({id}, {player.Id}, {Now})");
        transaction.Commit();
        return id;
    }

    async Task<IResult> Upload(HttpRequest request)
    {
        // The permit is inside the form, so the sender pays for the form whether or not it has one.
        request.Body = new MemoryStream(await request.Body.ReadAllBytes(Pay));
        // The form is parsed from the copy in memory, since the original body has already been
        // read to its end.
        var form = await request.ReadForm();
        var permit =
            await tokens.Verify(Purpose, form[PermitField])
            ?? throw Refusal.Forbidden("The permit is invalid or has expired.");
        var file = form.Files["file"] ?? throw Refusal.BadBody("The form has no file.");
        var bytes = await file.OpenReadStream().ReadAllBytes();
        if (Convert.ToHexStringLower(MD5.HashData(bytes)) != permit.GetClaim(DigestClaim).Value)
            throw Refusal.BadBody("The file is not the one that was promised.");
        // A small file still fills a disk block, so 10 bytes cost 4,096 on top of the form. This
        // is charged before saving.
        if (bytes.Length < DiskBlockBytes)
            Pay(DiskBlockBytes);
        files.Save(Guid.Parse(permit.Subject), bytes);
        return TypedResults.NoContent();

        void Pay(int bytes) => bytesBySender.Spend(request.HttpContext, bytes);
    }

    public void Dispose() => bytesBySender.Dispose();
}
