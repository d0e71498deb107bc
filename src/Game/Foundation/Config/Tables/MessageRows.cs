namespace Game.Foundation.Config.Tables;

public enum EPushRuleType
{
    FixedTime = 0,
    FixedTimeDelayOneDay = 1,
    RotateAdAward = 3,
}

/// <summary>The time and texts of a push notification.</summary>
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

/// <summary>The slogans that may greet a new game at certain hours.</summary>
[ConfigBin]
public sealed class SloganStartGameConfigData : Packable
{
    public required int Id;
    public required SloganStartGameConfigValueData Value;
    public required string[] Key;

    /// <summary>The analytics id of each text key.</summary>
    public required string[] SloganId;
}

/// <summary>
/// The hours from the start to before the end; the range wraps past midnight when the end is smaller.
/// </summary>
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
