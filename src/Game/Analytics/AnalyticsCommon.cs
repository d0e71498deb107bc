/*
 * Takes reports of shown screens, shown dialogs and flipped switches; the bodies are empty, so a
 * call sends nothing.
 */
using Game.Shell.Ui;

namespace Game.Analytics;

[Unbuilt]
public static class AnalyticsCommon
{
    public static void SendScrShow(string name, UISourceType source) { }
    public static void SendDlgShow(string name, UIActiveType activeType, UISourceType source) { }
    public static void SendSwClick(string name, bool isOn, string source) { }
}
