namespace Game.Modes.Hud;

/// <summary>Marks the node that holds the scores.</summary>
public sealed class ScorePanel : Component;
