namespace Game.Props.Rotate;

/// <summary>The rotate items of the player. It is kept in the main record.</summary>
public sealed class RotateData
{
    /// <summary>Turning costs nothing.</summary>
    public bool isFree;
    public int starCount;
    public int count;
    public int totalUsed;

    /// <summary>From this moment on, in milliseconds, there is another video for free items.</summary>
    public long nextAdTimeStamp;
    public long lastGiftReceiveTimeStamp;
    public bool hasShownTutorial;

    /// <summary>The day on which <see cref="freeRotateTimes"/> was counted. It ends at <see cref="tomorrowStampMs"/>.</summary>
    public int lastFreeRotateDay;
    public int freeRotateTimes;
    public long tomorrowStampMs;
}
