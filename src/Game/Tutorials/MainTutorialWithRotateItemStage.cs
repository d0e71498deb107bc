namespace Game.Tutorials;

/// <summary>The guided first game in which pieces are turned.</summary>
[Unbuilt]
public sealed class MainTutorialWithRotateItemStage;
