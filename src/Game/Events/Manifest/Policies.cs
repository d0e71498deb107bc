namespace Game.Events.Manifest;

/// <summary>When an installed pack is replaced by another version.</summary>
public enum EUpdatePolicy
{
    /// <summary>Only before the event has been played.</summary>
    PreInstallOnly = 0,

    /// <summary>Also afterwards, at the cost of the progress.</summary>
    All = 1,
}

public enum EOverrideType
{
    /// <summary>Who has played the old event stays with it.</summary>
    Soft = 0,
    Hard = 1,
}

/// <summary>What becomes of an earlier event's progress or medals.</summary>
public enum EImportType
{
    DoNothing = 0,
    ClearOld = 1,
    Move = 2,
    Copy = 3,
}

public enum ETimeTag
{
    Expired = 0,
    ExpiredWith1Day = 1,
    Running = 2,

    /// <summary>Starts within one day, despite its name.</summary>
    LaunchIn7Day = 3,
    StandBy = 4,
}
