namespace Game.Platform.Intents;

/// <summary>The life cycle of the game's activity. An intent is null when none came or it could not be read.</summary>
public interface IAndroidCallback
{
    void OnNewIntent(Intent? intent);
    void OnCreate(Intent? intent);
    void OnResume(Intent? intent);
    void ToForeground();
    void ToBackground();
}
