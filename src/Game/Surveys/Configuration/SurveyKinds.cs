namespace Game.Surveys.Configuration;

public enum EQuestionType
{
    Single = 1,
    Multiple = 2,
    Input = 3,
}

public enum EOptionType
{
    Normal = 1,

    /// <summary>The option has a text box, shown while it is chosen.</summary>
    Input = 2,
}

public enum EShowTiming
{
    BackToHome = 1,
    StartGame = 2,
    EndGame = 3,
}

/// <summary>A configuration stores its kinds as plain numbers, which may be ones that this version does not know.</summary>
public static class SurveyKinds
{
    public static EQuestionType Kind(this QuestionConfig question) => (EQuestionType)question.Type;

    public static EOptionType Kind(this OptionConfig option) => (EOptionType)option.Type;

    public static bool HasChoices(this QuestionConfig question) =>
        question.Kind() is EQuestionType.Single or EQuestionType.Multiple;
}

public sealed record SurveySwitch(SurveyConfig Config, bool IsOpen);
