namespace Game.Events.Packs;

/// <summary>Which version of a pack is installed.</summary>
public sealed record ActivityInstallInfo
{
    public static ActivityInstallInfo NotInstall { get; } = new() { IsNotInstall = true };

    public bool IsNotInstall { get; init; }
    public int ActivityId { get; init; }
    public int Version { get; init; }

    /// <summary>Whether the pack is built into the app.</summary>
    public bool IsLocalActivity { get; init; }
}

/// <summary>The list of the packs that are built into the app.</summary>
public sealed class LocalResActivity
{
    public List<ActivityInstallInfo> LocalActivities = [];
}
