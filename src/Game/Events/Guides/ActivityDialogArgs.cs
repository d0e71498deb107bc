namespace Game.Events.Guides;

public sealed record ActivityGuideArgs(ActivityPlayer Player, ActivitySwitch ActivityCfg);

public sealed record ActivityDialogArgs(ActivitySwitch ActivityCfg, ActivityPlayer? ActivityPlayer = null);
