using Engine.Web;

namespace Dev.Monkeys;

/// <summary>Holds requests back, some beyond their time-out, so that replies find their screens gone.</summary>
sealed class SlowConnection(IConnection line, Random random, Machine machine) : IConnection
{
    public string ServerAddress => line.ServerAddress;
    public bool IsReachable => machine.IsOnline;

    public float DelayOf(WebRequest request) =>
        IsReachable && machine.IsSlow ? random.Pick(0, 0, 0, 0, 0, .2f, .2f, .2f, 1, 1, 4, 70) : 0;

    public Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) =>
        IsReachable ? line.SendAsync(request, cancel) : throw new HttpRequestException("There is no network.");

    public void Dispose() => line.Dispose();
}
