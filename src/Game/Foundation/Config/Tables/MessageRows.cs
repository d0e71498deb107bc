namespace Game.Foundation.Config.Tables;

public enum EPushRuleType
{
    FixedTime = 0,
    FixedTimeDelayOneDay = 1,
    RotateAdAward = 3,
}

/// <summary>When a notification comes, and with which words.</summary>
[ConfigBin]
public sealed class PushRulesConfig : TableVO
{
    public required EPushRuleType type;
    public required int[] day;
    public required string title;

    /// <summary>One of these is drawn each time.</summary>
    public required string[] txt_key;
    public required int[] time_;
}

/// <summary>What the game says when it starts at certain hours.</summary>
[ConfigBin]
public sealed class SloganStartGameConfigData : Packable
{
    public required int Id;
    public required SloganStartGameConfigValueData Value;
    public required string[] Key;

    /// <summary>What analytics calls each of the keys.</summary>
    public required string[] SloganId;
}

/// <summary>From the start hour to before the end hour, past midnight when the end is the smaller one.</summary>
[ConfigBin]
public sealed class SloganStartGameConfigValueData : Packable
{
    public required int StartTime;
    public required int EndTime;
}

public static class SloganStartGameConfig
{
    static readonly PerRun<List<SloganStartGameConfigData>> list = new(() => []);

    /// <summary>Empty until <see cref="Create"/>.</summary>
    public static List<SloganStartGameConfigData> List => list.Value;

    public static void Create()
    {
        List.Clear();
        List.AddRange(
            ConfigLoadManager.LoadConfigList<SloganStartGameConfigData>("GameConfig/slogan_startgame_config")
        );
    }
}
