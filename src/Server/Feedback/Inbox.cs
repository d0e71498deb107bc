using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Server.Feedback;

/// <summary>
/// The folder in which the operator reads what players have sent: a JSON file for each form and chat message, and the
/// pictures that the forms name. Anybody may write to it, so it takes only so much a day.
/// </summary>
sealed class Inbox(ServerOptions options)
{
    const long MaxBytesPerDay = 1 << 30;
    const int LeastBytesPerFile = 64 << 10;

    static readonly JsonSerializerOptions readable = new()
    {
        WriteIndented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
    };

    readonly Lock counting = new();
    DateTime day;
    long bytesToday;

    public static string Digest(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>A picture's name in the inbox. It is a digest, so nothing of a request's key reaches the disk.</summary>
    public static string PictureName(string key) =>
        $"pictures/{Digest(key)[..32]}{(key.EndsWith(".jpg", StringComparison.Ordinal) ? ".jpg" : ".png")}";

    public string PathOf(string name) => Path.GetFullPath(Path.Combine(options.Folder, "feedback", name));

    public void Keep(string kind, object message) =>
        Write(
            $"{options.Clock.GetUtcNow():yyyyMMdd-HHmmss}-{kind}-{FileStorage.NewId():N}.json",
            JsonSerializer.SerializeToUtf8Bytes(message, readable)
        );

    public void Write(string name, byte[] bytes)
    {
        Count(Math.Max(bytes.Length, LeastBytesPerFile));
        PrivateFiles.Write(PathOf(name), bytes);
    }

    void Count(int bytes)
    {
        var today = options.Clock.GetUtcNow().Date;
        lock (counting)
        {
            if (day != today)
                bytesToday = 0;
            day = today;
            if (bytesToday + bytes > MaxBytesPerDay)
                throw Refusal.TooMany();
            bytesToday += bytes;
        }
    }
}
