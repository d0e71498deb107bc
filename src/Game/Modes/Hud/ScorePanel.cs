namespace Game.Modes.Hud;

/// <summary>Marks the place of the scores.</summary>
public sealed class ScorePanel : Component;
