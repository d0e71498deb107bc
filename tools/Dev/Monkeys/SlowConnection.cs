using Engine.Web;

namespace Dev.Monkeys;

/// <summary>Holds requests back, some beyond their time-out, so that replies find their screens gone.</summary>
sealed class SlowConnection(IConnection line, Random random) : IConnection
{
    public string ServerAddress => line.ServerAddress;
    public bool IsReachable => line.IsReachable;

    public float DelayOf(WebRequest request) => random.Pick(0, 0, 0, .2f, .2f, 1, 1, 4, 70);

    public Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) =>
        line.SendAsync(request, cancel);

    public void Dispose() => line.Dispose();
}
