/*
 * Lists texts under which values are kept in the preferences. Changing a text cuts the game off
 * from what players have already stored under it.
 */
namespace Game.Foundation;

public static class PlayerPrefsKeys
{
    /// <summary>
    /// Without the blank, Env.Init would not find the flag of existing players and would treat them
    /// as new.
    /// </summary>
    public const string NEW_USER_FLAG = " new-user-flag"; // stored with the blank in front
    public const string AdsProtect = "ads_protect";
    public const string AllNewGameCount = "AllNewGameCount";
    public const string NormalGameSessionInfoKey = "NormalGameSessionInfoKey";
    public const string HellGameSessionInfoKey = "HellGameSessionInfoKey";
    public const string RoundStepInfoKey = "RoundStepInfoKey";
    public const string LastLaunchDateTime = "LastLaunchDateTime";
    public const string LastNewGameTime = "LastNewGame";
    public const string LastMainPageInterstitial = "LastMainPageInterstitial";
    public const string NewRecordGameIdx = "NewRecordGameIdx";
    public const string LastBestScore = "LastBestScore";
    public const string LastBestScoreDay = "LastBestScoreDay";
    public const string LastEndGameTime = "LastEndGameTime";
}
