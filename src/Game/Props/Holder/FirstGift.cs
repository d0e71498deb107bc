using Game.Modes;
using Game.Modes.ScoreGame;
using Game.Tutorials;

namespace Game.Props.Holder;

public sealed class FirstGiftUI() : GiftRevealUI(Sprites.Key);

/// <summary>
/// Shows the keys of the first gift, which the player already owns, and then waits for a piece to be put into the
/// holder. No piece can be placed on the board meanwhile.
/// </summary>
public sealed class FirstGiftLogic : BaseUI<FirstGiftUI>
{
    FirstGiftUIArgs? args;
    ScoreGameController? game;
    bool blocksPlacements;

    IBlockBoard Hud => game!.GetBlockBoardUI();

    bool CanTeachHolder =>
        Hud.IsActive()
        && !game!.IsEnding
        && game.IsHolderEmpty()
        && HolderManager.Instance.IsHolderAvailable
        && !game.GetBlockSlotHandler().IsAllSlotsEmpty();

    protected override void OnShow(bool reshow)
    {
        args = Arg as FirstGiftUIArgs;
        game = GameMode.Instance.GetCurrentGameController() as ScoreGameController;
        GuideManager.Instance.IsFirstGiftTutorial = blocksPlacements = true;
        Run(PlayEffect());
    }

    IEnumerator<Wait> PlayEffect()
    {
        yield return Wait.Seconds(1);
        if (game != null && args?.CurGameMode == GameMode.Instance.CurGameMode)
        {
            yield return Run(ShowKeys(args.Gift));
            if (CanTeachHolder)
                yield return Run(TeachHolder(args.TipsKey));
        }
        Leave();
    }

    IEnumerator<Wait> ShowKeys(TodayScoreConfig gift)
    {
        UI.GiftBox.Init(gift, null);
        yield return Run(UI.Reveal(Hud.GetKeyFallTarget()));
        if (!Hud.IsActive())
            yield break;
        // A game that has ended gets no lesson, so its holder stays where it is.
        if (!game!.IsEnding)
            Hud.ShowFirstGiftHolderTutorial();
        Hud.DispatchScoreUIGetGift(gift);
        yield return Wait.Seconds(1.5f);
    }

    IEnumerator<Wait> TeachHolder(string tipsKey)
    {
        EventBus.Register(this, RefactoringTempEventDef.BlockHandlerOnPutHolder, _ => Leave());
        Hud.ShowFirstGiftTutorial();
        UI.HideGift();
        yield return Wait.Seconds(.5f);
        UI.Message.Show(App.Terms[tipsKey]);
        UI.Message.PointAt(game!.GetSlotsContainer().GetHolderRect()!);
        while (CanTeachHolder)
            yield return Wait.Frame;
    }

    void Leave()
    {
        Release();
        PlayOutAnimation();
    }

    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);

    // The dialog can also be closed from outside, and must not leave the board blocked then.
    protected override void OnClose() => Release();

    void Release()
    {
        if (!blocksPlacements)
            return;
        GuideManager.Instance.IsFirstGiftTutorial = blocksPlacements = false;
        StopRoutines();
        EventBus.Unregister(this);
        game?.GetBlockBoardUI().HideFirstGiftTutorial();
        game?.GetBlockBoardUI().HideFirstGiftHolderTutorial();
        args?.OnClose?.Invoke();
    }
}
