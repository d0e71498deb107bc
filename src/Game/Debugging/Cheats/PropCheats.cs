/*
 * Hands out items and changes the props and the daily reward popup from the console. The commands
 * that add something first check the total that would result against the game's data and then let
 * a manager make the change; the others pass their arguments straight to a manager.
 */
using Game.Debugging.Commands;
using Game.Progression.Wheel;
using Game.Props;
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Records;
using static Game.Debugging.Cheats.CheatArguments;

namespace Game.Debugging.Cheats;

/// <summary>Commands for items, props and the wheel.</summary>
static class PropCheats
{
    [DebugConsoleCheatCommand("AddRotate", "添加一定的旋转道具")]
    static void AddRotate(int num)
    {
        // Checks the total and not the amount, so a negative num can take items away: with 3 held,
        // -3 passes and -4 throws. The long keeps a large sum from wrapping.
        CheckCount((long)GameInfo.Instance.rotateData.count + num);
        RotateManager.Instance.AddFromDebug(num);
    }

    [DebugConsoleCheatCommand("AddKey", "添加一定的钥匙")]
    static void AddKey(int num)
    {
        CheckCount((long)GameInfo.Instance.holderData.keys + num);
        HolderManager.Instance.AddKeyForDebug(num);
    }

    /// <summary>
    /// The command's name comes from the attribute, so both spellings lead to the same check and
    /// the same manager.
    /// </summary>
    [DebugConsoleCheatCommand("addkey", "添加钥匙")]
    static void AddKeyInLowerCase(int count) => AddKey(count);

    [DebugConsoleCheatCommand("AddStar", "加星星")]
    static void AddStar(int count)
    {
        // Stars are counted apart from the rotate items but keep to the same range, from 0 to
        // int.MaxValue.
        CheckCount((long)GameInfo.Instance.rotateData.starCount + count);
        RotateManager.Instance.AddStar(count, updateUi: true);
    }

    [DebugConsoleCheatCommand("SetProp", "set the property's state")]
    static void SetProp(bool debug, bool state) => PropManager.Instance.SetFunctionInDebug(debug, state);

    [DebugConsoleCheatCommand("ShowMagnetTutorial", "show magnet tutorial")]
    static void ShowMagnetTutorial() => PropManager.Instance.ShowMagnetGuideForDebug();

    [DebugConsoleCheatCommand("SetMagnetButtonCD", "设置重力道具CD")]
    static void SetMagnetButtonCD(float cd) => PropManager.Instance.DebugSetMagnetCd(cd);

    [DebugConsoleCheatCommand("ResetMagnetButtonCD", "重置重力道具CD")]
    static void ResetMagnetButtonCD() => PropManager.Instance.DebugResetMagnetCd();

    [DebugConsoleCheatCommand("SetDailyRewardPopupAlwaysShow", "始终显示转盘")]
    static void SetDailyRewardPopupAlwaysShow() => DailyRewardHandler.Instance.DebugAllowShowPopup();
}
