namespace Game.Shell.Widgets.Texts;

/// <summary>Shows the version and the player's experiment group, so that a screenshot tells both.</summary>
public sealed class UIVersionInfo : Component
{
    protected override void OnEnable() => ((Text)Node).Value = $"v{App.Setup.Version} {ShellHost.Current.ExperimentId}";
}
