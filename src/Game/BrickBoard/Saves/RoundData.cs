using Game.Analytics.Catalogue;

namespace Game.BrickBoard.Saves;

public sealed class RoundData
{
    /// <summary>Counted from 1.</summary>
    public int Round;

    /// <summary>The kind of set that the generator dealt.</summary>
    public int Type;
    public int Score;
    public float UsingTime;

    /// <summary>Goes back to the first round.</summary>
    public void Reset()
    {
        Round = 1;
        RoundDataExtend.Reset(this);
    }
}

public static class RoundDataExtend
{
    /// <summary>Clears all but the number of the round.</summary>
    public static void Reset(RoundData data)
    {
        data.Type = data.Score = 0;
        data.UsingTime = 0;
    }

    public static RoundEnd.RoundTypeEnum GetTypeEnum(this RoundData data) => data.GetTypeStr();

    public static string GetTypeStr(this RoundData data) =>
        data.Type switch
        {
            1 => "happy",
            2 => "aha",
            3 => "revive_mode",
            4 => "blank_mode",
            5 => "die_mode",
            _ => "common",
        };
}
