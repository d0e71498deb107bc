namespace Game.Tutorials;

/// <summary>The guided first game. There is none yet, so nobody has one before them.</summary>
[Unbuilt]
public static class MainTutorialStage
{
    public static bool FinishTutorial => true;
}
