using Game.Modes;
using Game.Modes.Classic;
using Game.Progression.Today;
using Game.Records;
using Game.Tutorials;

namespace Game.Props.Rotate;

public sealed class RotateGiftUI : GiftRevealUI
{
    /// <summary>Covers the screen once the items have landed, so that a click anywhere closes the dialog.</summary>
    public readonly UIButton CloseBtn = new() { Anchor = Anchor.Fill, Active = false };

    public RotateGiftUI()
        : base(Sprites.MarkRotate) => Add(CloseBtn);
}

/// <summary>
/// Grants and shows the items that end the rotate tutorial, and closes by itself. Its argument may be an action to run
/// when it has closed.
/// </summary>
public sealed class RotateGiftLogic : BaseUI<RotateGiftUI>
{
    /// <summary>The seconds from the box's appearance until the message fades.</summary>
    const float ShowSeconds = 8.85f;

    static IBlockBoard? Hud => TraditionalManager.Instance.gameController?.GetBlockBoardUI();

    protected override void OnCreate() => UI.CloseBtn.actionClick = PlayOutAnimation;

    protected override void OnShow(bool reshow) => Run(Play(RotateManager.TutorialGift));

    IEnumerator<Wait> Play(TodayScoreConfig? gift)
    {
        TodayScoreManager.Instance.OpenRotateOnceGift(gift, withException: false);
        SerializeDataManager.Instance.SaveNow();
        var target = Hud?.GetRotateFallTarget();
        TutorialUI.Instance.UnloadMask(immediately: false);
        TutorialUI.Instance.ShowHighLight(target, 10);
        TutorialUI.Instance.SetAllHighlightRaycaster(false);
        yield return Wait.Seconds(.25f);

        Run(ShowItems(gift, target));
        yield return Wait.Seconds(ShowSeconds);
        UI.Message.FadeTo(0, .3f);
        yield return Wait.Seconds(1);
        PlayOutAnimation();
    }

    IEnumerator<Wait> ShowItems(TodayScoreConfig? gift, Node? target)
    {
        if (gift != null)
            UI.GiftBox.Init(gift, target);
        yield return Run(UI.Reveal(target));
        if (gift != null)
            Hud?.DispatchScoreUIGetGift(gift);
        UI.CloseBtn.Active = true;
        yield return Wait.Seconds(.25f);
        UI.HideGift();
        yield return Wait.Seconds(.5f);
        UI.Message.Show($"{TextString.ui_rotate_gift_txt}\n{TextString.rotate_tu}");
        if (target != null)
            UI.Message.PointAt(target);
    }

    protected override bool OnBackClicked()
    {
        if (UI.CloseBtn.Active)
            PlayOutAnimation();
        return true;
    }

    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);

    protected override void OnClose()
    {
        TutorialUI.Instance.SetAllHighlightRaycaster(true);
        TutorialUI.Instance.CancelAllHighlight();
        (Arg as Action)?.Invoke();
    }
}
