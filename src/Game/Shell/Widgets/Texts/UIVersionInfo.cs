namespace Game.Shell.Widgets.Texts;

/// <summary>Says which version this is and which group the player is in, so that a picture of the screen tells both.</summary>
public sealed class UIVersionInfo : Component
{
    protected override void OnEnable() => ((Text)Node).Value = $"v{App.Setup.Version} {ShellHost.Current.ExperimentId}";
}
