/*
 * Lets the player pick classic or hard mode and passes the choice to subscribers. Apply reads the
 * unlock state, sets the toggle and attaches the handlers; DisApply detaches them and must run
 * before the next Apply, or each handler would be attached twice. A widget that starts hidden also
 * waits for HellManager's unlock event, and shows itself from there.
 */
using System.Globalization;
using Game.Analytics;
using Game.Board;
using Game.Shell.Audio;
using Game.Shell.Ui;
using Game.Shell.Widgets;

namespace Game.Modes;

/// <summary>Classic or hard. It shows once the player may choose; while it only could show, a tap tells what is missing.</summary>
public sealed class HellToggleWidget : Node
{
    readonly UITextToggle toggle = new(TextString.ui_home_classic, TextString.ui_home_hard, selected: true);
    event Action<EGameMode>? GameModeSelectChangeAction;
    /// <summary>
    /// Whether OnUnlock is subscribed. Wait keeps this in step with the event, so the handler is
    /// attached at most once.
    /// </summary>
    bool waits;

    public HellToggleWidget()
    {
        Size = toggle.Size;
        Add(toggle);
    }

    static HellManager Hell => HellManager.Instance;
    /// <summary>
    /// Puzzle mode and no mode count as classic too.
    /// </summary>
    static bool IsClassic => GameMode.Instance.CurGameMode != EGameMode.Hell;

    /// <summary>What it shows now.</summary>
    public EGameMode Choice => ModeOf(toggle.Selected);
    static EGameMode ModeOf(bool classic) => classic ? EGameMode.Tradition : EGameMode.Hell;

    public void AddChangeModeAction(Action<EGameMode> callback) => GameModeSelectChangeAction += callback;
    public void RemoveChangeModeAction(Action<EGameMode> callback) => GameModeSelectChangeAction -= callback;

    public void Apply()
    {
        // In the limit-value experiment the toggle is visible while hard mode is still locked. It
        // then cannot change state, and a tap leads to the hint in OnClick.
        Active = GameABTest.IsLimitValueStart() || Hell.IsUnlocked;
        toggle.CanStateChange = Hell.IsUnlocked;
        // Set before the handlers are attached, so showing the current mode is not passed on as a
        // choice by the player.
        toggle.Selected = IsClassic;
        toggle.ClickEvent += OnClick;
        toggle.StateChangeEvent += OnStateChange;
        if (!Active) Wait(true);
    }

    public void DisApply()
    {
        Wait(false);
        toggle.ClickEvent -= OnClick;
        toggle.StateChangeEvent -= OnStateChange;
    }

    void Wait(bool wait)
    {
        // Makes repeated calls harmless, so DisApply can stop waiting without knowing whether it
        // ever began.
        if (waits == wait) return;
        waits = wait;
        if (wait) Hell.UnlockEvent += OnUnlock;
        else Hell.UnlockEvent -= OnUnlock;
    }

    void OnUnlock()
    {
        Active = Hell.IsUnlocked;
        toggle.Selected = IsClassic;
        // Unsubscribing during the event is allowed, since a delegate's invocation list does not
        // change while it is being called.
        Wait(false);
    }

    void OnStateChange(bool classic) => GameModeSelectChangeAction?.Invoke(ModeOf(classic));

    void OnClick(bool classic)
    {
        if (toggle.CanStateChange)
        {
            // Reports the click only; the choice itself travels through OnStateChange.
            AnalyticsBtnClick.Click(classic ? "classic_btn" : "hard_btn", "home_scr");
            return;
        }
        // The invariant culture fixes the separator: 1000 becomes "1,000" whatever the device's
        // language.
        var tip = string.Format(CultureInfo.InvariantCulture, TextString.ui_hardmode_unlock_hint, Hell.LowUnlockScore.ToString("N0", CultureInfo.InvariantCulture));
        UIManager.Instance.Show(UIType.BubblePopUp, new BubblePopUpArgs(BubblePopUpArgs.Corner.Bottom, tip, ToWorld(new(0, Rect.Max.Y + 3))), audioType: GameAudioType.AudioDlgShow);
    }
}
