namespace Game.Tutorials;

/// <summary>The first game's tutorial. It has no steps yet, so it always counts as finished.</summary>
[Unbuilt]
public static class MainTutorialStage
{
    public static bool FinishTutorial => true;
}
