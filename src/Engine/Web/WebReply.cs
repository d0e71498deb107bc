using System.Text;

namespace Engine.Web;

/// <summary>How a request ended.</summary>
/// <param name="Status">The HTTP status, or 0 when no whole reply arrived.</param>
/// <param name="Error">What went wrong; null for a status below 400.</param>
public sealed record WebReply(int Status, byte[] Body, string? Error)
{
    public bool IsNetworkError => Status == 0;
    public bool IsHttpError => Status >= 400;
    public bool Succeeded => Error == null;
    public string Text => Encoding.UTF8.GetString(Body);

    internal static WebReply Failure(string error) => new(0, [], error);
}
