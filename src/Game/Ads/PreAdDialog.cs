namespace Game.Ads;

/// <param name="Action">Shows the ad.</param>
/// <param name="Dropped">Called instead if the notice closes before that.</param>
public sealed record AdPreloadArgs(Action Action, string PlacementId, Action? Dropped = null);

public sealed class PreAdDialogUI : Dialog
{
    public PreAdDialogUI()
        : base(TextString.ui_ad_notice, Theme.ButtonFont)
    {
        Close.Active = false;
        AddRows(new DialogPicture(Sprites.PictureVideo), new Node { Size = new(0, 80) }.With(new Spinner(64)));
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
