namespace Game.Surveys;

[Unbuilt]
public static class RateLogic
{
    /// <summary>True in countries where players are never asked for a rating.</summary>
    public static bool IsNoNeed() => false;

    /// <summary>True when the player has rated, or was already asked on the home page or after a game.</summary>
    public static bool NoPuzzleRateIsShowed() => App.Current.Prefs.GetInt("rate-complete") is 1 or 255;

    public static bool PuzzleRateIsShowed() => App.Current.Prefs.GetInt("rate-complete") is 2 or 255;

    public static bool RateIsShowed() => App.Current.Prefs.GetInt("rate-complete") > 0;
}
