namespace Game.Ads.Interstitials;

public static class RoundEndAdDefine
{
    public enum EControlType
    {
        None,
        Time,
        Score,

        /// <summary>Never at the end of a round, but whenever a gift is collected.</summary>
        Trophy,

        /// <summary>Every so many rounds. A board that is too full puts the ad off.</summary>
        RoundCount,

        /// <summary>Every so many rounds. A board that is too full skips the ad.</summary>
        RoundCountInd,
    }
}

/// <summary>The rule for interstitials in the middle of a game, and how far it has counted. It is not saved.</summary>
public sealed class RoundEndAdData
{
    public RoundEndAdDefine.EControlType ControlType { get; set; }

    /// <summary>In Unix seconds.</summary>
    public int LastShowTime { get; set; }
    public int LastShowScore { get; set; }

    /// <summary>The rounds left before the next ad.</summary>
    public int RoundCountCd { get; set; }
    public int TimeCountDownValue { get; set; }
    public int ScoreCountDownValue { get; set; }
    public int RoundCountDownValue { get; set; }

    /// <summary>The most filled cells at which the rules that count rounds show an ad.</summary>
    public int FillCountLimit { get; set; }
}
