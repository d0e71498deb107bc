using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Server.Feedback;

/// <summary>
/// Takes feedback forms, their pictures and the messages of the support chat into the <see cref="Inbox"/>. A form is
/// unsigned and comes before its pictures, each of which needs a signed address.
/// </summary>
sealed class FeedbackRoutes(ServerOptions options, Tokens tokens) : IRoutes, IDisposable
{
    const int MaxPictureBytes = 8 << 20;
    const int MaxKeyLength = 256;
    const string KeyPrefix = "vorlet/feedback/";
    const string UploadPath = "/feedback/pictures";
    const string Purpose = "feedback-picture";

    readonly Inbox inbox = new(options);

    sealed record SignRequest(string? Key);

    sealed record ChatMessage(
        string Text,
        string Entrance,
        string Language,
        string AppId,
        string UserId,
        string CustomData
    );

    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapPost("/feedback", KeepForm);
        routes.MapPost("/Norvell/v3/signedUrl", SignAddress);
        routes.MapPut(UploadPath, KeepPicture).AllowBody(MaxPictureBytes);
        routes.MapGet($"/{KeyPrefix}{{**rest}}", ServePicture);
        routes.MapPost("/support/messages", KeepChatMessage);
    }

    async Task<IResult> KeepForm(HttpRequest request)
    {
        var fields = (await request.ReadForm()).ToDictionary(field => field.Key, field => field.Value.ToString());
        if (!fields.ContainsKey("feedback"))
            throw Refusal.BadBody("The form has no feedback.");
        // A LUID signs its player in, so only its digest is kept, as with the accounts.
        if (fields.GetValueOrDefault("luid") is { Length: > 0 } luid)
            fields["luid"] = Inbox.Digest(luid);
        var pictures = fields
            .GetValueOrDefault("images", "")
            .Split(',')
            .Where(address => address.Contains(KeyPrefix))
            .Select(address => Inbox.PictureName(address[address.LastIndexOf(KeyPrefix, StringComparison.Ordinal)..]));
        inbox.Keep(request.HttpContext, "form", new { fields, pictures });
        return Envelope.Ok();
    }

    // The signature covers the body exactly as it was sent, indentation included.
    async Task<IResult> SignAddress(HttpRequest request, string? sign)
    {
        RequireConfigured(options.FeedbackSecret);
        var body = await request.Body.ReadAllBytes();
        Require(request.Headers["api-key"], options.FeedbackApiKey, "The key is wrong.");
        var digest = MD5.HashData([.. body, .. Encoding.UTF8.GetBytes(options.FeedbackSecret)]);
        Require(sign, Convert.ToHexStringLower(digest), "The signature is wrong.");
        var permit = tokens.Issue(Purpose, KeyIn(body), TimeSpan.FromMinutes(10));
        return Envelope.Ok(new { Url = $"{options.Address}{UploadPath}?permit={permit}" });
    }

    static string KeyIn(byte[] body)
    {
        try
        {
            var key = JsonSerializer.Deserialize<SignRequest>(body, JsonSerializerOptions.Web)?.Key;
            return key is { Length: <= MaxKeyLength } && key.StartsWith(KeyPrefix, StringComparison.Ordinal)
                ? key
                : throw Refusal.BadBody($"A picture's key begins with {KeyPrefix}.");
        }
        catch (JsonException)
        {
            throw Refusal.BadBody();
        }
    }

    async Task<IResult> KeepPicture(HttpRequest request, string? permit)
    {
        var token =
            await tokens.Verify(Purpose, permit) ?? throw Refusal.Forbidden("The address is invalid or has expired.");
        var bytes = await request.Body.ReadAllBytes(count => inbox.Pay(request.HttpContext, count));
        if (bytes is not ([0x89, (byte)'P', (byte)'N', (byte)'G', ..] or [0xFF, 0xD8, 0xFF, ..]))
            throw Refusal.BadBody("A PNG or a JPEG is expected.");
        var name = Inbox.PictureName(token.Subject);
        if (File.Exists(inbox.PathOf(name)))
            throw Refusal.Conflict("This picture is here already.");
        inbox.Write(request.HttpContext, name, bytes);
        return TypedResults.NoContent();
    }

    IResult ServePicture(string rest) =>
        inbox.PathOf(Inbox.PictureName(KeyPrefix + rest)) is var path && File.Exists(path)
            ? TypedResults.PhysicalFile(path, "image/png")
            : throw Refusal.NotFound();

    IResult KeepChatMessage(HttpRequest request, ChatMessage message)
    {
        RequireConfigured(options.HelpAppKey);
        Require(request.Headers["api-key"], options.HelpAppKey, "The key is wrong.");
        inbox.Keep(request.HttpContext, "chat", message);
        return TypedResults.Created();
    }

    // Anybody can sign with an empty secret.
    void RequireConfigured(string secret)
    {
        if (secret == "" && !options.IsLocal)
            throw Refusal.Forbidden("This server is not set up for that.");
    }

    static void Require(string? given, string expected, string otherwise)
    {
        if (
            !CryptographicOperations.FixedTimeEquals(
                Encoding.UTF8.GetBytes(given ?? ""),
                Encoding.UTF8.GetBytes(expected)
            )
        )
            throw Refusal.Forbidden(otherwise);
    }

    public void Dispose() => inbox.Dispose();
}
