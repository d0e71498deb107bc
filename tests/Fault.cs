using System.IO.Pipelines;
using System.Net;
using System.Text;

namespace Tests;

/// <summary>What goes wrong between a game and its <see cref="TestServer"/>. Delays pass on the game's clock.</summary>
/// <param name="Answer">Makes the reply; its argument asks the real server.</param>
public sealed record Fault(
    float Seconds = 0,
    Func<Func<Task<HttpResponseMessage>>, Task<HttpResponseMessage>>? Answer = null
)
{
    public static Fault Silence { get; } = Delay(float.PositiveInfinity);
    public static Fault Refused { get; } = new(Answer: _ => throw new HttpRequestException("Connection refused"));
    public static Fault Html { get; } = Reply("<html><h1>Sign in to this network</h1></html>");

    /// <summary>The server does its work, but the connection breaks halfway through the reply.</summary>
    public static Fault Cut { get; } = new(Answer: CutInHalf);

    public static Fault Delay(float seconds) => new(seconds);

    public static Fault Status(int status) => Reply($"status {status}", status);

    public static Fault ErrorCode(int code, string message = "refused") =>
        Reply($$"""{"status":{"message":"{{message}}","code":{{code}} } }""");

    public static Fault Reply(string body, int status = 200) => Reply(Encoding.UTF8.GetBytes(body), status);

    public static Fault Reply(byte[] body, int status = 200) =>
        new(Answer: _ =>
            Task.FromResult(new HttpResponseMessage((HttpStatusCode)status) { Content = new ByteArrayContent(body) })
        );

    static async Task<HttpResponseMessage> CutInHalf(Func<Task<HttpResponseMessage>> askServer)
    {
        using var whole = await askServer();
        var body = await whole.Content.ReadAsByteArrayAsync();
        var pipe = new Pipe(new(pauseWriterThreshold: 0));
        await pipe.Writer.WriteAsync(body.AsMemory(0, body.Length / 2));
        await pipe.Writer.CompleteAsync(new IOException("The response ended prematurely."));
        return new(whole.StatusCode) { Content = new StreamContent(pipe.Reader.AsStream()) };
    }
}
