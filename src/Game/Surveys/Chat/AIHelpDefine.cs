/*
 * Holds the fixed names used by the chat and reads its keys from the settings at each access, so
 * App.Current must exist before they are used.
 */
namespace Game.Surveys.Chat;

public static class AIHelpDefine
{
    public const bool EnableLogging = false;
    public const string EntranceId = "E001";
    public const string DataSavePath = "ai_help_data";
    public const string EventMsgChange = EventDef.EventMsgChange;
    public const string EventSessionOpen = "EventSessionOpen";

    public static string AppKey => App.Current.Settings.Keys.HelpAppKey;
    public static string AppId => App.Current.Settings.Keys.HelpAppId;
    public static string Domain => App.Current.Settings.Keys.HelpDomain;
}
