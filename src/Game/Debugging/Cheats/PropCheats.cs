using Game.Debugging.Commands;
using Game.Props;
using Game.Props.Holder;
using Game.Props.Rotate;

namespace Game.Debugging.Cheats;

/// <summary>Commands for items and props.</summary>
[Unbuilt]
static class PropCheats
{
    [DebugConsoleCheatCommand("AddRotate", "添加一定的旋转道具")]
    static void AddRotate(int num) => RotateManager.Instance.AddFromDebug(num);

    [DebugConsoleCheatCommand("AddKey", "添加一定的钥匙")]
    static void AddKey(int num) => HolderManager.Instance.AddKeyForDebug(num);

    [DebugConsoleCheatCommand("addkey", "添加钥匙")]
    static void AddKeyInLowerCase(int count) => AddKey(count);

    [DebugConsoleCheatCommand("AddStar", "加星星")]
    static void AddStar(int count) => RotateManager.Instance.AddStar(count, updateUi: true);

    [DebugConsoleCheatCommand("ShowMagnetTutorial", "show magnet tutorial")]
    static void ShowMagnetTutorial() => PropManager.Instance.ShowMagnetGuideForDebug();

    [DebugConsoleCheatCommand("SetMagnetButtonCD", "设置重力道具CD")]
    static void SetMagnetButtonCD(float cd) => PropManager.Instance.DebugSetMagnetCd(cd);

    [DebugConsoleCheatCommand("ResetMagnetButtonCD", "重置重力道具CD")]
    static void ResetMagnetButtonCD() => PropManager.Instance.DebugResetMagnetCd();
}
