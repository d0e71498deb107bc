using System.Text.Json;
using Game.Events;
using Game.Events.Packs;
using Server;

namespace Vorlet;

/// <summary>
/// Lets a headless game begin on the day that events open, with this week's pack installed and its guide seen, as if
/// the server had been asked the day before.
/// </summary>
sealed class InstalledEvent : Component
{
    static readonly JsonSerializerOptions ManifestForm = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
    };

    int installedId;

    /// <summary>The same time of the week, in the first week from <paramref name="now"/> on that has this pack.</summary>
    public static DateTime FirstTimeWith(string pack, DateTime now)
    {
        foreach (var time in (DateTime[])[now, now.AddDays(7)])
            if (EventCalendar.PackOf(EventCalendar.WeekAt(new(time.Ticks, TimeSpan.Zero))) == pack)
                return time;
        throw new FormatException($"There is no event '{pack}': try climb or garden.");
    }

    protected override void OnWake()
    {
        var calendar = new EventCalendar(App.Setup.ContentFolder, App.Network.ServerAddress);
        var list = calendar.Around(App.Clock.WallClock.GetUtcNow());
        var running = list[1];
        var folder = ActivityResPath.GetPersistentStorageRoot(running.Id);
        if (Directory.Exists(folder))
            return;
        installedId = running.Id;
        ActivityHelper.UnzipFileToPath(calendar.ZipOf(running.Name)!, folder);
        Json.Save(
            ActivityResPath.GetInstallInfoPath(running.Id),
            new ActivityInstallInfo { ActivityId = running.Id, Version = running.ResourceVersion }
        );
        App.Files.Write(
            ActivityResPath.ManifestCache,
            JsonSerializer.SerializeToUtf8Bytes(new { Data = new { List = list } }, ManifestForm)
        );
    }

    protected override void OnLateUpdate()
    {
        if (Env.LifeDayCount < ActivityManager.OpeningDay)
            Env.ModifyLivingDay(ActivityManager.OpeningDay);
        if (!ActivityManager.Exists)
            return;
        ActivityManager.Instance.GetActivityOverview(installedId, addIfWithout: false)?.IsGuideShowed = true;
        ActivityManager.Instance.SaveData();
        Destroy();
    }
}
