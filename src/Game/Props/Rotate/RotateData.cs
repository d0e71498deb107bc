namespace Game.Props.Rotate;

/// <summary>The player's rotate items, saved in the main record.</summary>
public sealed class RotateData : ICheckedRecord
{
    /// <summary>Rotating costs no items.</summary>
    public bool isFree;
    public int starCount;
    public int count;
    public int totalUsed;

    /// <summary>The timestamp in milliseconds from which the next video for free items is available.</summary>
    public long nextAdTimeStamp;
    public long lastGiftReceiveTimeStamp;
    public bool hasShownTutorial;

    /// <summary>
    /// The day on which <see cref="freeRotateTimes"/> was counted. It ends at <see cref="tomorrowStampMs"/>.
    /// </summary>
    public int lastFreeRotateDay;
    public int freeRotateTimes;
    public long tomorrowStampMs;

    public bool IsValid() => starCount >= 0 && count >= 0 && totalUsed >= 0;
}
