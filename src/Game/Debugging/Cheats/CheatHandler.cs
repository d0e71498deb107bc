/*
 * Runs the console commands that act on the whole app: its dialogs, its sound, its language and
 * its saved data. A language or a sound is checked by name first, and a wrong one throws before
 * anything changes. Clearing the data ends with the app quitting.
 */
using Game.Debugging.Commands;
using static Game.Debugging.Cheats.CheatArguments;
using static Game.Debugging.DebugConsoleDefine;

namespace Game.Debugging.Cheats;

/// <summary>The commands that belong to no area: screens, sounds, the language and the saves.</summary>
public static class CheatHandler
{
    [DebugConsoleCheatCommand("ShowAllUI", "开启所有UI")]
    public static void ForceShowAllUi() => UIManager.Instance.ShowAll();

    [DebugConsoleCheatCommand("ForcePopUI", "强制关闭")]
    public static void ForcePopUi() => UIManager.Instance.PopUI();

    [DebugConsoleCheatCommand("SetLang", "设置语言")]
    static void SetLang(string lang)
    {
        // Compares the language that the lookup gives back with the one asked for, so a code that
        // resolves to another language is refused before the setting changes.
        if (App.Current.Terms.In(lang).Language != lang)
            throw new ArgumentException($"There is no language {lang}.");
        App.Current.SetLanguage(lang);
    }

    [DebugConsoleCheatCommand("PlayAudio", "播放音效")]
    static void PlayAudio(string audioName) => AudioPlayer.PlayAudio(Named<GameAudioType>(audioName));

    [DebugConsoleCheatCommand("PlaySound")]
    static void PlaySound() => AudioPlayer.DebugPlaySound();

    [DebugConsoleCheatCommand("SetMusicVolume", "设置背景音音量")]
    static void SetMusicVolume(float value) => AudioPlayer.DebugSetMusicVolume(value);

    [DebugConsoleCheatPage("UploadCoverageRecord", "上传代码覆盖文件", "", priority: 100, CheatPage.Page4)]
    static void UploadCoverageRecord() { }

    [DebugConsoleCheatCommand("ClearData", "清除游戏数据")]
    static void ClearData()
    {
        // Comes before the deletion, so that whatever this still writes falls under it.
        App.Current.FlushSaves();
        App.Current.Files.StopWriting(); // or quitting would save everything again
        SavedFiles.DeleteAll();
        App.Current.Quit();
    }
}
