/*
 * Holds a survey as a tree of plain fields: SurveyConfig has the questions, and a question may
 * carry options, an input, or both. Nothing here validates or fills in values, so code that walks
 * the tree must allow for null at each nullable level.
 */
namespace Game.Foundation.Config.Tables;

/// <summary>A survey as the server sends it.</summary>
public sealed class SurveyConfig
{
    /// <summary>
    /// Stays false when nothing assigns it, as the numbers stay 0, so an unset field looks like one
    /// set to that value.
    /// </summary>
    public bool IsReleased;
    public int Id;
    public int Livingdays;
    public string[]? Country;
    public string[]? Language;
    public string? minVersion;
    public string? maxVersion;
    public string? Campaign;
    public string? MediaSource;
    public long StartTime;
    public long EndTime;
    public string? ABTest;
    public string? StartTitle;
    public string? StartContent;
    public string? FinishTitle;
    public string? FinishContent;
    public string? MainTitle;
    public ShowTiming? ShowTiming;
    public int RewardCount;
    public List<QuestionConfig>? Question;
}

public sealed class QuestionConfig
{
    public int Id;
    public int Type;
    public bool IsForce;
    public int PageId;
    public string? Title;
    public int NextId;
    public string? PropertyId;
    public List<OptionConfig>? Options;
    public InputConfig? Input;
    public bool Random;
}

public sealed class OptionConfig
{
    public int Id;
    public int Type;
    public string? Content;
    public int NextId;
    public string? PropertyId;
    public string? PropertyValue;
    public bool StayInRandom;
}

public sealed class InputConfig
{
    public string? Content;
}

public sealed class ShowTiming
{
    public int Type;
    public int Count;
}
