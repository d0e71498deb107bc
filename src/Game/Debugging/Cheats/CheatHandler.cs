using Game.Debugging.Commands;

namespace Game.Debugging.Cheats;

/// <summary>The commands that belong to no area: screens, sounds and the language.</summary>
public static class CheatHandler
{
    [DebugConsoleCheatCommand("ShowAllUI", "开启所有UI")]
    public static void ForceShowAllUi() => UIManager.Instance.ShowAll();

    [DebugConsoleCheatCommand("ForcePopUI", "强制关闭")]
    public static void ForcePopUi() => UIManager.Instance.PopUI();

    [DebugConsoleCheatCommand("SetLang", "设置语言")]
    static void SetLang(string lang) => App.Current.SetLanguage(lang);

    [DebugConsoleCheatCommand("PlayAudio", "播放音效")]
    static void PlayAudio(string audioName)
    {
        if (!Enum.IsDefined(typeof(GameAudioType), audioName))
            throw new ArgumentException($"There is no sound called {audioName}.");
        AudioPlayer.PlayAudio(Enum.Parse<GameAudioType>(audioName));
    }

    [DebugConsoleCheatCommand("PlaySound")]
    static void PlaySound() => AudioPlayer.DebugPlaySound();

    [DebugConsoleCheatCommand("SetMusicVolume", "设置背景音音量")]
    static void SetMusicVolume(float value) => AudioPlayer.DebugSetMusicVolume(value);
}
