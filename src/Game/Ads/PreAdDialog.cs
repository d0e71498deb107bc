namespace Game.Ads;

/// <param name="Action">Shows the ad.</param>
/// <param name="Dropped">Called instead if the notice closes before that.</param>
public sealed record AdPreloadArgs(Action Action, string PlacementId, Action? Dropped = null);

public sealed class PreAdDialogUI : Box
{
    public PreAdDialogUI()
        : base(Theme.Scrim)
    {
        Anchor = Anchor.Fill;
        var panel = Add(new Panel(gap: Theme.GapLarge) { Size = new(760, 0) });
        panel.With(
            new Node { Size = new(0, 96) }.With(new Spinner(80)),
            new Label(TextString.ui_ad_notice, Theme.RowFont)
        );
        Add(new Motion("in", static n => n.FadeTo(1, .18f, from: 0)));
        panel.Add(new Motion("in", static n => n.ScaleTo(1, .24f, Ease.OutBack, from: .92f)));
    }
}

/// <summary>
/// Announces a full-screen ad and starts it a second later. The ad pauses the game, and any pause closes the notice.
/// </summary>
public sealed class PreAdLoadLogic : BaseUI<PreAdDialogUI>
{
    const float SecondsBeforeAd = 1;
    const float SecondsWaitingForAd = 5;

    /// <summary>Returns false, and calls neither action, if a notice is open already.</summary>
    public static bool Announce(AdPreloadArgs ad)
    {
        if (UIManager.Instance.IsUIOpened(UIType.PreloadAD))
            return false;
        UIManager.Instance.Show(UIType.PreloadAD, ad, audioType: GameAudioType.AudioDlgShow);
        return true;
    }

    protected override void OnShow(bool reshow)
    {
        PlayInAnimation();
        Run(ShowAd());
    }

    IEnumerator<Wait> ShowAd()
    {
        yield return Wait.Seconds(SecondsBeforeAd);
        Run(CloseIfNoAdComes()); // on its own, so that the notice also leaves if showing the ad throws
        TakeAd()?.Action();
    }

    IEnumerator<Wait> CloseIfNoAdComes()
    {
        yield return Wait.Seconds(SecondsWaitingForAd);
        UIManager.Instance.Close(Type);
    }

    protected override void OnAppPause(bool paused) => UIManager.Instance.Close(Type);

    protected override void OnClose()
    {
        StopRoutines(); // the screen is cached, and a routine left over would start the next ad early
        TakeAd()?.Dropped?.Invoke();
    }

    AdPreloadArgs? TakeAd()
    {
        var ad = Arg as AdPreloadArgs;
        Arg = null;
        return ad;
    }
}
