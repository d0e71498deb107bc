/*
 * Carries a string and a callback that may be null, so check before invoking it.
 */
namespace Game.Shell.Ui;

public sealed record RateDialogArgs(string From, Action? RateCloseCallback);
