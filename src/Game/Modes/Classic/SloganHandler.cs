using Game.Analytics.Experiments;
using Game.Props.Rotate;
using Game.Tutorials;

namespace Game.Modes.Classic;

/// <summary>Picks the line that greets the player at the start of a classic game.</summary>
public static class SloganHandler
{
    /// <param name="gameCount">The games started since the classic mode was entered.</param>
    /// <param name="slogan">A text key.</param>
    public static bool TryGetSloganText(int gameCount, out string slogan, out string sloganId)
    {
        var greets =
            GameABTest.IsShowSlogan()
            && MainTutorialStage.FinishTutorial
            && (gameCount > 1 || RotateManager.Instance.IsRotateUnlocked);
        var picked = greets ? Pick(App.Current.Clock.Now.Hour) : null;
        (slogan, sloganId) = picked ?? ("", "");
        return picked != null;
    }

    /// <summary>Draws one of the slogans of the first row whose hours include this one.</summary>
    public static (string Key, string Id)? Pick(int hour)
    {
        if (SloganStartGameConfig.List.Find(row => Includes(row.Value, hour)) is not { } row)
            return null;
        var index = App.Current.CosmeticRandom.Next(row.Key.Length);
        return (row.Key[index], row.SloganId[index]);
    }

    static bool Includes(SloganStartGameConfigValueData hours, int hour) =>
        hours.EndTime >= hours.StartTime
            ? hour >= hours.StartTime && hour < hours.EndTime
            : hour >= hours.StartTime || hour < hours.EndTime;
}
