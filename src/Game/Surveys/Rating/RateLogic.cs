using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Platform.DeviceTools;

namespace Game.Surveys.Rating;

/// <summary>
/// Asks for a rating in the store. Only the latest prompt is remembered, so puzzles and score games can each ask again
/// after the other has, until the player agrees.
/// </summary>
public sealed class RateLogic : BaseUI<RateDialog>
{
    const string StateKey = "rate-complete";
    const string DialogName = "rate_us_dlg";
    const int Shown = 1;
    const int ShownAfterPuzzle = 2;
    const int Completed = 255;
    const float ScoreReadingSeconds = 1.4f;

    static int State
    {
        get => App.Current.Prefs.GetInt(StateKey);
        set => App.Current.Prefs.SetInt(StateKey, value);
    }

    /// <summary>True when the player is not to be asked unprompted: without a store, and in some countries.</summary>
    public static bool IsNoNeed() => GameABTest.IsRateUsTest() && (HasNoStore || IsCountryWithoutPrompts());

    static bool HasNoStore => App.Current.Settings.Server.StoreHost == "";

    static bool IsCountryWithoutPrompts() =>
        ABTestManager.GetCountry()
            is "SE"
                or "FI"
                or "ES"
                or "DK"
                or "AZ"
                or "NO"
                or "JP"
                or "NL"
                or "IN"
                or "AU"
                or "CH";

    public static bool NoPuzzleRateIsShowed() => State is Shown or Completed;

    public static bool PuzzleRateIsShowed() => State is ShownAfterPuzzle or Completed;

    public static bool RateIsShowed() => State > 0;

    public static bool RateIsCompleted() => State == Completed;

    public static void NoPuzzleRateShowed() => State = Shown;

    public static void PuzzleRateShowed() => State = ShownAfterPuzzle;

    public static void RateComplete() => State = Completed;

    protected override void OnCreate()
    {
        UI.okBtn.actionClick = OnClickOK;
        UI.closeBtn.actionClick = OnClickClose;
        UI.Close.actionClick = OnClickClose;
    }

    protected override void OnShow(bool reshow)
    {
        var args = Arg as RateDialogArgs;
        UI.onRateClose = args?.RateCloseCallback;
        if (args?.From is "home" or "ending")
            NoPuzzleRateShowed();
        else if (args?.From is "puzzle")
            PuzzleRateShowed();
        AnalyticsCommon.SendDlgShow(DialogName, ActiveType, Source);
        if (args?.From is "ending")
            Run(LetScoreBeRead());
    }

    // The result asks while its score is still counting up, and the dialog would cover it.
    IEnumerator<Wait> LetScoreBeRead()
    {
        UI.Visible = false;
        yield return Wait.Seconds(ScoreReadingSeconds);
        UI.Visible = true;
        PlayInAnimation();
        AudioPlayer.PlayAudio(GameAudioType.AudioDlgShow);
    }

    protected override bool OnBackClicked()
    {
        if (UI.Visible)
            UIManager.Instance.Close(Type);
        return true;
    }

    void OnClickOK()
    {
        LocalService.ToAppReview();
        RateComplete();
        UIManager.Instance.Close(Type);
        AnalyticsBtnClick.Click("yes_btn", DialogName);
    }

    void OnClickClose()
    {
        UIManager.Instance.Close(Type);
        AnalyticsBtnClick.Click("no_btn", DialogName);
    }
}
