namespace Engine.Web;

/// <summary>One request on its way. Its time-out runs on the game's real-time clock, so a test need not sit it out.</summary>
sealed class Transfer(WebRequest request, Action<WebReply> done, IConnection connection, double now)
{
    const float NoDataSeconds = 30;

    // A server on a busy machine answers sooner than this, and one that never does must not hang a headless game.
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    readonly CancellationTokenSource cancel = new();
    readonly double departure = now + connection.DelayOf(request);
    double deadline = now + (request.Timeout ?? NoDataSeconds);
    Task<WebReply>? exchange;
    volatile bool gotData;

    public string Url => request.Url;
    public Action<WebReply> Done => done;
    public bool FromSystem => request.FromSystem;

    /// <summary>Why the server gave no reply, if it was asked for one.</summary>
    public string? Obstacle { get; private set; }

    public void StartIfDue(double time)
    {
        if (exchange == null && time >= departure)
            exchange = connection.IsReachable
                ? Task.Run(Exchange)
                : Task.FromResult(WebReply.Failure(Network.Unreachable));
    }

    /// <summary>Returns null while the request is under way.</summary>
    public WebReply? Poll(double time)
    {
        if (exchange is { IsCompleted: true })
            return exchange.Result;
        if (gotData && request.Timeout == null)
        {
            gotData = false;
            deadline = time + NoDataSeconds;
        }
        if (time >= deadline)
        {
            Abort();
            return WebReply.Failure(Obstacle = "Request timeout");
        }
        StartIfDue(time);
        return null;
    }

    public void Wait()
    {
        if (exchange?.Wait(Patience) == false)
            Abort();
    }

    public void Abort() => cancel.Cancel();

    async Task<WebReply> Exchange()
    {
        if (!WebAddress.IsAllowed(request.Url))
            return WebReply.Failure($"The address is not {WebAddress.Rule}");
        try
        {
            using var message = new HttpRequestMessage(request.Method, request.Url) { Content = request.Content };
            foreach (var (name, value) in request.Headers)
                message.Headers.Add(name, value);
            using var response = await connection.SendAsync(message, cancel.Token);
            var status = (int)response.StatusCode;
            return new(
                status,
                await ReadBody(response),
                status < 400 ? null : $"HTTP {status} {response.ReasonPhrase}"
            );
        }
        catch (Exception e) // whatever the cause, the caller must get its one reply
        {
            if (e is HttpRequestException)
                Obstacle = e.GetBaseException().Message; // only the innermost says what is wrong with a certificate
            return WebReply.Failure(e.Message);
        }
    }

    async Task<byte[]> ReadBody(HttpResponseMessage response)
    {
        await using var stream = await response.Content.ReadAsStreamAsync(cancel.Token);
        await using var body = OpenTarget();
        var buffer = new byte[16 << 10];
        while (await stream.ReadAsync(buffer, cancel.Token) is > 0 and var count)
        {
            if (body.Length + count > request.MaxReplyBytes)
                throw new IOException("The reply is too long");
            body.Write(buffer, 0, count);
            gotData = true;
        }
        return (body as MemoryStream)?.ToArray() ?? [];
    }

    Stream OpenTarget()
    {
        if (request.SaveTo is not { } path)
            return new MemoryStream();
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return File.Create(path);
    }
}
