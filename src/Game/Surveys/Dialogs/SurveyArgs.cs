/*
 * Carries what the survey's dialogs need when they are shown; each dialog matches its Arg against
 * its own record.
 */
namespace Game.Surveys.Dialogs;

public sealed record SurveyGuideArgs(
    SurveyController Controller,
    string? TitleStr,
    string? ContentStr,
    int RewardCount,
    UISourceType Source
);

public sealed record SurveyMainArgs(SurveyController Controller, string? TitleStr);

public sealed record SurveyFinishArgs(string? TitleStr, string? ContentStr, int RewardCount);
