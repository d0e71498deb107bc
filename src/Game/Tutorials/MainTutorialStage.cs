namespace Game.Tutorials;

[Unbuilt]
public static class MainTutorialStage
{
    public static bool FinishTutorial => App.Current.Prefs.GetInt("tutorial_main") == 100;
}
