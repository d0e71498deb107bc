/*
 * Tells a player who is short of keys to play classic mode or, if one is on offer, to watch a
 * video for keys. ShowWithAdValid is the way in: it settles whether a video can be offered and
 * passes the answer on as the dialog's argument. OnShow hides or shows the video button by it.
 * Both the classic button and the back button switch to classic mode, while closing the dialog
 * leaves the mode as it is.
 */
using Game.Ads;
using Game.Ads.Sdk;
using Game.Analytics.Senders;
using Game.Props.Holder;

namespace Game.Modes.Puzzle.Dialogs;

public sealed class PuzzleKeyTipsUI : Dialog
{
    /// <summary>
    /// Kept as a field so that the button and its badge can be hidden together.
    /// </summary>
    public readonly ButtonRow VideoRow;
    public readonly UIButton traditionBtn = new(TextString.ui_puzzle_key_toclassic_btn, ButtonStyle.Primary);
    public readonly UIButton adBtn = new(TextString.continue_button_watch, ButtonStyle.Secondary, Sprites.IconVideo);
    public readonly Badge keyRewardCount = new("", Theme.Ink) { Anchor = Anchor.TopRight, Position = new(-40, -6) };

    public PuzzleKeyTipsUI()
        : base(TextString.ui_puzzle_key_notenough, Sprites.Key)
    {
        keyRewardCount.Add(
            new Image(Sprites.Key)
            {
                Size = new(64),
                Position = new(-72, 0),
                BlocksPointer = false,
            }
        );
        VideoRow = new(adBtn.With(keyRewardCount));
        AddRows(new Label(TextString.ui_puzzle_key_toclassic), VideoRow, new ButtonRow(traditionBtn));
    }
}

/// <summary>Tells a player who lacks keys how to get some. Its argument says whether a video is on offer.</summary>
public sealed class PuzzleKeyTipsLogic : DialogLogic<PuzzleKeyTipsUI>
{
    const int KeysPerVideo = 10;
    const int VideosPerDay = 10;

    public static void ShowWithAdValid()
    {
        // Once the count reaches 10 the ad service is not asked at all. Below that, Show is its
        // callback, so the dialog opens only when the answer is there.
        if (HolderManager.Instance.GetTodayRewardKeyCount() >= VideosPerDay)
            Show(hasValidAd: false);
        else
            OskaroAd.Get().IsValid(PuzzleVideo.Placement, "freeRotateVideo", Show);
    }

    static void Show(bool hasValidAd) =>
        UIManager.Instance.Show(UIType.Puzzle_KeyTips, hasValidAd, audioType: GameAudioType.AudioDlgShow);

    protected override void OnCreate()
    {
        UI.traditionBtn.actionClick = PlayClassic;
        UI.adBtn.actionClick = Watch;
        // Badge and reward use the same constant, so the promise matches what OnWatched adds.
        UI.keyRewardCount.Value = $"×{KeysPerVideo}";
    }

    protected override void OnShow(bool reshow)
    {
        // A missing argument counts as no video.
        var hasValidAd = Arg is true;
        UI.VideoRow.Active = hasValidAd;
        if (hasValidAd)
            GameAdManager.Instance.CreateAdShowId();
        AnalyticsRv.SendRvTimeLoad(default, hasValidAd);
    }

    protected override bool OnBackClicked()
    {
        // Back does not just close the dialog, as it accepts the offer to play classic.
        PlayClassic();
        return true;
    }

    protected override void Dismiss()
    {
        base.Dismiss();
        AnalyticsBtnClick.Click("close_btn", "puzzle_tips_dlg");
    }

    void PlayClassic()
    {
        // The mode changes before the transition starts; the dialog and the home page close inside
        // it.
        GameMode.Instance.ChangeMode(EGameMode.Tradition);
        UIManager.Instance.StartTransformUI(
            new(() =>
            {
                UIManager.Instance.Close(Type);
                UIManager.Instance.Close(UIType.HomePage);
            })
        );
    }

    void Watch()
    {
        PuzzleVideo.Show("revival", OnWatched);
        AnalyticsBtnClick.Click("rv_btn", "puzzle_tips_dlg");
    }

    void OnWatched()
    {
        // The keys are added whether or not the dialog is still open, as the video has been
        // watched by then.
        HolderManager.Instance.AddKeyForRewardAd(KeysPerVideo);
        HolderManager.Instance.CostTodayRewardKeyCount();
        if (IsActive)
            PlayOutAnimation();
    }
}
