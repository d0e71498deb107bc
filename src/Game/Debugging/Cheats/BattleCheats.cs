/*
 * Closes the home page and leaves the current mode, in that order, before it shows the battle page
 * with the dialog sound.
 */
using Game.Debugging.Commands;
using Game.Modes;

namespace Game.Debugging.Cheats;

/// <summary>The only way into the battle.</summary>
static class BattleCheats
{
    [DebugConsoleCheatCommand("EnterBattle", "进入Battle模式")]
    static void EnterBattle()
    {
        UIManager.Instance.Close(UIType.HomePage);
        GameMode.Instance.ExitMode();
        UIManager.Instance.Show(UIType.BattlePlayPage, audioType: GameAudioType.AudioDlgShow);
    }
}
