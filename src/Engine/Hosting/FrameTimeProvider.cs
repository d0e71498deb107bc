namespace Engine.Hosting;

/// <summary>A wall clock that moves with the frames, so that the same script sees the same day.</summary>
public sealed class FrameTimeProvider(DateTime now, TimeZoneInfo? zone = null) : TimeProvider
{
    readonly TimeZoneInfo zone = zone ?? TimeZoneInfo.Utc;
    DateTimeOffset utc = new(
        TimeZoneInfo.ConvertTimeToUtc(DateTime.SpecifyKind(now, DateTimeKind.Unspecified), zone ?? TimeZoneInfo.Utc)
    );

    public override TimeZoneInfo LocalTimeZone => zone;

    public override DateTimeOffset GetUtcNow() => utc;

    public void Advance(TimeSpan by) => utc += by;
}
