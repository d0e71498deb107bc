namespace Game.Debugging.Settings;

/// <summary>The settings that a console starts from. It works on a copy of them.</summary>
public sealed record DebugConsoleSettingsObject(DebugConsoleSettings settings);
