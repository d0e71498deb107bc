using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Server.Feedback;

/// <summary>
/// The folder in which the operator reads what players have sent: a JSON file for each form and chat message, and the
/// pictures that the forms name. Anybody may write to it, so it takes only so much a day, and from one sender
/// only so much of that as leaves room for the others.
/// </summary>
sealed class Inbox(ServerOptions options) : IDisposable
{
    const int MaxBytesPerDay = 1 << 30;
    const int MaxBytesPerSender = 64 << 20;
    const int BytesPerFile = 64 << 10;

    static readonly JsonSerializerOptions readable = new()
    {
        WriteIndented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
    };

    readonly Quota bytesBySender = new(MaxBytesPerSender, TimeSpan.FromDays(1));
    readonly Quota bytesOfAll = new(MaxBytesPerDay, TimeSpan.FromDays(1));

    public static string Digest(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>A picture's name in the inbox. It is a digest, so nothing of a request's key reaches the disk.</summary>
    public static string PictureName(string key) =>
        $"pictures/{Digest(key)[..32]}{(key.EndsWith(".jpg", StringComparison.Ordinal) ? ".jpg" : ".png")}";

    public string PathOf(string name) => Path.GetFullPath(Path.Combine(options.Folder, "feedback", name));

    public void Keep(HttpContext sender, string kind, object message) =>
        Write(
            sender,
            $"{options.Clock.GetUtcNow():yyyyMMdd-HHmmss}-{kind}-{FileStorage.NewId():N}.json",
            JsonSerializer.SerializeToUtf8Bytes(message, readable)
        );

    /// <summary>Writes a file at the price of a message. A picture's bytes are paid for as they arrive.</summary>
    public void Write(HttpContext sender, string name, byte[] bytes)
    {
        Pay(sender, BytesPerFile);
        PrivateFiles.Write(PathOf(name), bytes);
    }

    public void Pay(HttpContext sender, int bytes)
    {
        bytesBySender.Spend(sender, bytes);
        bytesOfAll.Spend("", bytes);
    }

    public void Dispose()
    {
        bytesBySender.Dispose();
        bytesOfAll.Dispose();
    }
}
