namespace Game.Surveys;

[Unbuilt]
public static class RateLogic
{
    public static bool RateIsShowed() => App.Current.Prefs.GetInt("rate-complete") > 0;
}
