/*
 * Changes the running event, its level and its stored data from the console. Commands reach the
 * event through Player and its level through Level, which throw with a hint for the tester when
 * there is none. Those that put pieces into the slots meet in Offer, which checks the ids before
 * it changes the level. Commands that work by activity id or on the preferences do not ask for a
 * running event.
 */
using Game.BrickBoard.Control;
using Game.Debugging.Commands;
using Game.Events;
using Game.Events.Medals;
using static Game.Debugging.Cheats.CheatArguments;
using static Game.Debugging.DebugConsoleDefine;

namespace Game.Debugging.Cheats;

/// <summary>Commands for the timed events and their levels.</summary>
static class EventCheats
{
    /// <summary>
    /// One command sets this to 1 and another back to 0. Both log that the change counts only after
    /// a restart.
    /// </summary>
    const string ServerBundleKey = "force_use_server_bundle";

    static ActivityPlayer Player => RequireEvent();

    /// <summary>
    /// Null does not match the pattern, so a missing controller and one that is not running end in
    /// the same exception.
    /// </summary>
    static GameController Level =>
        Player.GetController() is { IsRunning: true } level
            ? level
            : throw new InvalidOperationException("Start a level of the event first.");

    /// <summary>
    /// Goes through Player, so it asks for a running event but, unlike the board commands that use
    /// Level, not for a running level.
    /// </summary>
    [DebugConsoleCheatPage("SkipActivityLevel", "跳关", "1", priority: 6, CheatPage.Page1)]
    static void SkipActivityLevel(int levelId) => Player.SkipToLevel(levelId);

    [DebugConsoleCheatPage("AddMedal", "添加活动徽章", "", priority: 6, CheatPage.Page1)]
    static void AddMedal() => MedalManager.Instance.DebugAddMedal();

    [DebugConsoleCheatPage("ClearBoard", "清楚盘面", "", priority: 6, CheatPage.Page1)]
    static void ClearBoard() => Level.ClearBoard();

    [DebugConsoleCheatPage("AddBlock", "添加块到棋盘:x y id", "0 0 1", priority: 6, CheatPage.Page1)]
    static void AddBlock(int x, int y, int cfgid) => Level.AddBlock(x, y, cfgid);

    /// <summary>
    /// Offers the same piece three times: 101 gives 101, 101 and 101.
    /// </summary>
    [DebugConsoleCheatPage("GenBlock", "生成制定块", "101", priority: 6, CheatPage.Page1)]
    static void GenBlock(int id) => Offer([id, id, id]);

    [DebugConsoleCheatPage("NextRound", "进入下一回合", "", priority: 6, CheatPage.Page1)]
    static void NextRound() => Level.ForceToNextRound();

    [DebugConsoleCheatPage(
        "SetActivityTime",
        "设置活动时间(空白或2022-6-23)",
        "2022-9-9",
        priority: 6,
        CheatPage.Page1
    )]
    static void SetActivityTime(string time) { }

    [DebugConsoleCheatPage("ForceUseServerBundle", "强制使用远程活动包", "", priority: 6, CheatPage.Page1)]
    static void ForceUseServerBundle()
    {
        App.Current.Prefs.SetInt(ServerBundleKey, 1);
        D.Error("忽略本地活动资源，强制使用远程, 重启生效");
    }

    [DebugConsoleCheatPage("CancelForceUseServerBundle", "取消强制使用远程活动包", "", priority: 6, CheatPage.Page1)]
    static void CancelForceUseServerBundle()
    {
        App.Current.Prefs.SetInt(ServerBundleKey, 0);
        D.Error("取消强制使用远程资源，有本地优先用本地，重启生效");
    }

    [DebugConsoleCheatPage("ForceActivityLevel", "活动过关", "", priority: 5, CheatPage.Page1)]
    static void ForceActivityLevel() => Player.ForceSuccess();

    /// <summary>No event takes water by force.</summary>
    [DebugConsoleCheatPage("ForceIrritate", "浇花", "10", priority: 4, CheatPage.Page1)]
    static void ForceIrritate(int power) => RequireEvent();

    [DebugConsoleCheatPage("ResetSyncTag", "清除同步标记", "", priority: 0, CheatPage.Page1)]
    static void ResetSyncTag() => ActivityManager.Instance.ClearSyncTag();

    [DebugConsoleCheatCommand("SetActivitySlots")]
    static void SetActivitySlots(int index, int id)
    {
        // Offer replaces the whole set, so the other ids must be handed back too: with 5, 7 and 9
        // in the slots, index 1 and id 3 offer 5, 3 and 9.
        int[] ids = [.. Level.SlotHandler.GetSlots().Select(static slot => slot.Id)];
        CheckSlot(index, ids.Length);
        // The array is a copy, so the level is still unchanged if Offer then refuses the id.
        ids[index] = id;
        Offer(ids);
    }

    [DebugConsoleCheatCommand("SetLevel", "set slot id")]
    static void SetLevel(int index) { }

    [DebugConsoleCheatCommand("ResetActivity", "重置活动（活动ID）")]
    static void ResetActivity(int id) => ActivityManager.Instance.ResetGameData(id, force: true);

    [DebugConsoleCheatCommand("RemoveActivity", "移除活动（活动ID）")]
    static void RemoveActivity(int id)
    {
        // The reset comes first, while the activity has not yet been deleted.
        ResetActivity(id);
        ActivityManager.DeleteActivity(id);
    }

    /// <summary>An id below 1 leaves its slot empty.</summary>
    static void Offer(int[] ids)
    {
        // All ids are checked before the level is touched, so one bad id among good ones changes
        // nothing.
        foreach (var id in ids.Where(static id => id > 0))
            CheckPiece(id);
        Level.UpdateState(updateAll: true); // so far only the fits of the old pieces are known
        Level.SlotHandler.UpdateSlots(ids);
    }

    /// <summary>
    /// Throwing instead of returning null lets the callers use the result at once and tells the
    /// tester what is missing.
    /// </summary>
    static ActivityPlayer RequireEvent() =>
        ActivityManager.Instance.GetCurrentPlayer() ?? throw new InvalidOperationException("No event is running.");
}
