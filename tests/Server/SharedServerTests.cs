/*
 * Starts the server without a game around it and checks its secrets, its refusal to start and its
 * certificates. Two tests go through GameServer.StartAsync in this process, as does the first one,
 * while the test of startup messages runs the real program as a child process to see its exit code
 * and error output. FreeAddress supplies a port and Certificate writes the PEM text that the
 * server reads from its folder. Files that cause trouble must be in place before the server
 * starts.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Http.Headers;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Engine.Web;
using Game.Surveys.Feedback.Upload;
using Server;

namespace Tests.Server;

/// <summary>A server that runs alone, for other people's games.</summary>
public sealed class SharedServerTests : IDisposable
{
    const string SignRequest = """{"key":"vorlet/feedback/a.png"}""";
    const string ChatMessage =
        """{"text":"Hello","entrance":"E001","language":"en","app_id":"","user_id":"","custom_data":""}""";

    /// <summary>
    /// Extended key usage identifiers from the certificate standard. Certificate puts one of them
    /// into what it makes, and a server has to turn down a certificate that is meant for clients.
    /// </summary>
    const string ForServers = "1.3.6.1.5.5.7.3.1";
    const string ForClients = "1.3.6.1.5.5.7.3.2";

    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    static string FreeAddress()
    {
        // Port 0 lets the system choose a free port. The listener is closed on return, so that the
        // server can bind to the same address.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return $"http://{listener.LocalEndpoint}";
    }

    /// <summary>
    /// The last row is the important one: both sides have the same empty secret, so a plain
    /// comparison would match, yet the server must refuse.
    /// </summary>
    [Theory]
    [InlineData("abc123", "abc123", 200, 201)]
    [InlineData("abc123", "", 403, 403)]
    [InlineData("", "", 403, 403)]
    public async Task Pictures_and_chat_messages_need_a_secret_that_is_not_empty(
        string ofServer,
        string ofSender,
        int signStatus,
        int chatStatus
    )
    {
        var address = FreeAddress();
        await using var server = await GameServer.StartAsync(
            new()
            {
                Folder = folder.Path,
                Address = address,
                FeedbackApiKey = "vorlet",
                FeedbackSecret = ofServer,
                HelpAppKey = ofServer,
            }
        );
        // Without this, a proxy set on the machine could receive the requests for the loopback
        // address.
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });

        async Task<int> Post(string path, string key, string body)
        {
            using var content = new StringContent(body, new MediaTypeHeaderValue("application/json"));
            content.Headers.Add("api-key", key);
            using var reply = await http.PostAsync(address + path, content, TestContext.Current.CancellationToken);
            return (int)reply.StatusCode;
        }

        // The signature is the MD5 of the body followed by the secret, so the secret itself is not
        // sent. The chat route differs: there the secret travels in the api-key header.
        var signature = FeedbackUtils.CreateMd5(SignRequest + ofSender);
        Assert.Equal(signStatus, await Post($"/Norvell/v3/signedUrl?sign={signature}", "vorlet", SignRequest));
        Assert.Equal(chatStatus, await Post("/support/messages", ofSender, ChatMessage));
    }

    /// <summary>
    /// The first two rows have an address that cannot be served, with port 0 or with a path. In the
    /// others, trouble names the file in the server folder that is in the way.
    /// </summary>
    [Theory]
    [InlineData("http://localhost:0", "")]
    [InlineData("http://localhost:9000/game", "")]
    [InlineData("http://localhost:9000", "server.db")]
    [InlineData("http://localhost:9000", "lock")]
    [InlineData("https://localhost:9000", "certificate.pem")]
    public async Task A_server_that_cannot_serve_says_why_in_one_line_and_closes_its_lock_to_others(
        string address,
        string trouble
    )
    {
        var server = Path.Combine(folder.Path, "server");
        Directory.CreateDirectory(server);
        // Holds the lock in this process until the test ends, so the child process finds the
        // folder taken. In the other rows it is null, which using accepts.
        using var other = trouble == "lock" ? FolderLock.TryTake(server) : null;
        if (trouble == "server.db")
            File.WriteAllText(Path.Combine(server, trouble), new string('x', 5000));
        // A well-formed certificate that has not expired, so its usage is the one thing wrong with
        // it.
        if (trouble == "certificate.pem")
            File.WriteAllText(Path.Combine(server, trouble), Certificate(ForClients));

        var program = typeof(Vorlet.CommandLine).Assembly.Location;
        using var process = Process.Start(
            new ProcessStartInfo("dotnet", [program, "--serve", "--server", address, "--data", folder.Path])
            {
                RedirectStandardError = true,
            }
        )!;
        // Reads to the end before waiting for the exit, because a child process that fills the
        // pipe would block and never exit.
        var said = await process.StandardError.ReadToEndAsync(TestContext.Current.CancellationToken);
        await process.WaitForExitAsync(TestContext.Current.CancellationToken);
        // Exit code 2 and a single line. TrimEnd drops the final line break, which would otherwise
        // count as a second line.
        Assert.Equal((2, 1), (process.ExitCode, said.TrimEnd().Split('\n').Length));
        var taken = new FileInfo(Path.Combine(server, "lock"));
        // A start that fails early may not have created the lock file, so its permissions are
        // checked only if it exists.
        if (taken.Exists && !OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, taken.UnixFileMode);
    }

    [Fact]
    public async Task A_server_does_not_start_with_a_certificate_that_has_run_out()
    {
        // Fifty years from the Unix epoch are over, so the certificate is right in all but its end
        // date.
        var certificate = Certificate(ForServers, until: DateTimeOffset.UnixEpoch.AddYears(50));
        File.WriteAllText(Path.Combine(folder.Path, GameServer.CertificateFile), certificate);
        var address = FreeAddress().Replace("http:", "https:");
        await Assert.ThrowsAsync<CryptographicException>(async () =>
        {
            // If the server did start against expectation, it would be disposed here and the test
            // would fail for want of an exception.
            await using var server = await GameServer.StartAsync(new() { Folder = folder.Path, Address = address });
        });
    }

    [Fact]
    public async Task The_log_of_a_machine_that_does_not_trust_the_certificate_says_so()
    {
        var address = FreeAddress().Replace("http:", "https:");
        File.WriteAllText(Path.Combine(folder.Path, GameServer.CertificateFile), Certificate(ForServers));
        await using var server = await GameServer.StartAsync(new() { Folder = folder.Path, Address = address });
        using var game = new HeadlessHost(
            new(new() { DataFolder = Path.Combine(folder.Path, "game"), Network = _ => new HttpConnection(address) })
        );
        List<string> log = [];
        // Listening begins after the game is built, so the list holds what the request causes and
        // not what the start wrote.
        game.App.Log.Written += line => log.Add(line.Text);
        game.App.Network.Send(new(HttpMethod.Get, address), static _ => { });
        game.Run(0);
        // The certificate is self-signed, so the machine does not trust it. The log must name the
        // address and the reason, in exactly one line.
        Assert.StartsWith($"[Network] No reply from {address}: The remote certificate is invalid", Assert.Single(log));
    }

    static string Certificate(string usage, DateTimeOffset? until = null)
    {
        using var key = ECDsa.Create();
        var request = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256);
        request.CertificateExtensions.Add(new X509EnhancedKeyUsageExtension([new Oid(usage)], critical: false));
        // Self-signed and valid from the Unix epoch. Without an end date it runs to the latest
        // date that can be expressed.
        using var certificate = request.CreateSelfSigned(DateTimeOffset.UnixEpoch, until ?? DateTimeOffset.MaxValue);
        // Certificate and private key go into one text, since the server is given a single file.
        return certificate.ExportCertificatePem() + "\n" + key.ExportPkcs8PrivateKeyPem();
    }
}
