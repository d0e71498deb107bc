using Game.Analytics.Experiments;
using Game.Analytics.Senders;

namespace Game.Modes.Hard;

/// <summary>
/// The home page's switch between classic and hard mode. While hard mode is locked it is hidden or, in one experiment,
/// tells the unlock score when tapped.
/// </summary>
public sealed class HellToggleWidget : Node
{
    readonly UITextToggle toggle = new(TextString.ui_home_classic, TextString.ui_home_hard, selected: true);
    event Action<EGameMode>? GameModeSelectChangeAction;

    public HellToggleWidget()
    {
        Size = toggle.Size;
        Add(toggle);
    }

    static HellManager Hell => HellManager.Instance;
    static bool IsClassic => GameMode.Instance.ScoreMode == EGameMode.Tradition;

    public EGameMode SelectedMode => ModeOf(toggle.Selected);

    static EGameMode ModeOf(bool classic) => classic ? EGameMode.Tradition : EGameMode.Hell;

    public void AddChangeModeAction(Action<EGameMode> callback) => GameModeSelectChangeAction += callback;

    public void RemoveChangeModeAction(Action<EGameMode> callback) => GameModeSelectChangeAction -= callback;

    public void Apply()
    {
        // The page can be shown again while it is open, and must not subscribe twice.
        DisApply();
        ShowState();
        toggle.ClickEvent += OnClick;
        toggle.StateChangeEvent += OnStateChange;
        Hell.UnlockEvent += ShowState;
    }

    public void DisApply()
    {
        Hell.UnlockEvent -= ShowState;
        toggle.ClickEvent -= OnClick;
        toggle.StateChangeEvent -= OnStateChange;
    }

    void ShowState()
    {
        Active = GameABTest.IsLimitValueStart() || Hell.IsUnlocked;
        toggle.CanStateChange = Hell.IsUnlocked;
        toggle.Selected = IsClassic;
    }

    void OnStateChange(bool classic) => GameModeSelectChangeAction?.Invoke(ModeOf(classic));

    void OnClick(bool classic)
    {
        if (toggle.CanStateChange)
        {
            AnalyticsBtnClick.Click(classic ? "classic_btn" : "hard_btn", "home_scr");
            return;
        }
        var tip = string.Format(TextString.ui_hardmode_unlock_hint, $"{Hell.LowUnlockScore:N0}");
        UIManager.Instance.Show(
            UIType.BubblePopUp,
            new BubblePopUpArgs(BubblePopUpArgs.Corner.Bottom, tip, ToWorld(new(0, Rect.Max.Y + 3))),
            audioType: GameAudioType.AudioDlgShow
        );
    }
}
