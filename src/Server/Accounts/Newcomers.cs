namespace Server.Accounts;

/// <summary>
/// Counts the identities, installs and accounts that each sender makes. They cost nothing, so one sender could
/// otherwise fill the database and the leaderboards.
/// </summary>
public sealed class Newcomers : IDisposable
{
    public const int MaxPerHour = 100;

    readonly Quota bySender = new(MaxPerHour, TimeSpan.FromHours(1));

    /// <summary>Refuses the request if its sender has made too many.</summary>
    public void Admit(HttpContext http) => bySender.Spend(http);

    public void Dispose() => bySender.Dispose();
}
