namespace Game.Shell.Widgets;

[Unbuilt]
public sealed class ClickEffectManager : Manager<ClickEffectManager>;
