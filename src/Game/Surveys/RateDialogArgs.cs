/*
 * Tells the rating dialog who asked and what to run on closing.
 */
namespace Game.Surveys;

public sealed record RateDialogArgs(string From, Action? RateCloseCallback);
