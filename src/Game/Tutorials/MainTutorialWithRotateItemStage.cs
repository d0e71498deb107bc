namespace Game.Tutorials;

/// <summary>The variant of the first game's tutorial that includes rotating.</summary>
[Unbuilt]
public sealed class MainTutorialWithRotateItemStage;
