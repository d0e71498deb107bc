namespace Game.Props.Magnet;

public enum EMagnetButtonCmd
{
    Update,
    Click,
    DangerHint,
}

/// <summary>What the magnet button tells its current state.</summary>
public abstract record MagnetButtonCmd(EMagnetButtonCmd Type);

/// <summary>The magnets, their cool-down or the video's readiness may have changed.</summary>
public sealed record UpdateCmd(bool HasVideo) : MagnetButtonCmd(EMagnetButtonCmd.Update);

public sealed record ClickCmd(bool Clickable, bool HasVideo) : MagnetButtonCmd(EMagnetButtonCmd.Click);

/// <summary>The game is about to be lost, and a magnet might save it.</summary>
public sealed record DangerHintCmd() : MagnetButtonCmd(EMagnetButtonCmd.DangerHint);
