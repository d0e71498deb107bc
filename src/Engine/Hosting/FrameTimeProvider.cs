namespace Engine.Hosting;

/// <summary>A wall clock that advances with the frames, so that a script sees the same times on every run.</summary>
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
