namespace Game.Events.Guides;

public sealed record ActivityGuideArgs(ActivityPlayer Player, ActivitySwitch ActivityCfg);

public sealed record ActivityDialogArgs(ActivitySwitch ActivityCfg, ActivityPlayer? ActivityPlayer = null);

/// <param name="closeAction">Called after the dialog has closed.</param>
public sealed record ActivityTutorialDialogArgs(Action? closeAction);
