namespace Game.Surveys;

[Unbuilt]
public static class RateLogic
{
    /// <summary>Where the player lives, nobody is asked.</summary>
    public static bool IsNoNeed() => false;

    /// <summary>Asked already, from the home page or after a game, or rated.</summary>
    public static bool NoPuzzleRateIsShowed() => App.Current.Prefs.GetInt("rate-complete") is 1 or 255;

    public static bool RateIsShowed() => App.Current.Prefs.GetInt("rate-complete") > 0;
}
