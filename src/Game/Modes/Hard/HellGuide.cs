/*
 * Invites the player to hard mode with a showcase of pieces, a text and two buttons, and carries
 * out the answer. Both buttons go through Answer, which starts the closing animation and reports
 * the click; the dialog is closed when that animation finishes. The play button also starts a
 * screen transition that changes the mode and closes the home page.
 */
using Game.Analytics.Senders;
using Game.Modes.Boards;
using Game.Modes.Tray;

namespace Game.Modes.Hard;

/// <summary>The one-time dialog that invites the player to hard mode.</summary>
public sealed class HellGuideUI : Dialog
{
    /// <summary>Pieces that classic mode never deals.</summary>
    static readonly int[] hardPieces = [143, 146, 142];
    static readonly SKColor nightWater = new(0xff33253a);

    public readonly UIButton PlayButton = new(TextString.ui_hardmode_play, ButtonStyle.Primary) { Grows = true };
    public readonly UIButton LaterButton = new(TextString.ui_challenge_later, ButtonStyle.Secondary) { Grows = true };

    public HellGuideUI()
        : base(TextString.ui_hardmode_title)
    {
        // Hides the dialog's own close button, which leaves the choice to the two buttons below.
        Close.Active = false;
        var pieces = new PieceShowcase(nightWater, BoardTheme.Hard.GapColor);
        // Indexes 0, 1 and 2 take tiles 1, 4 and 7, so a further piece would need a tile at index
        // 10.
        pieces.Show(hardPieces, static index => BoardTheme.Hard.Tiles[3 * index + 1]);
        AddRows(pieces, new Label(TextString.ui_hardmode_txt), new ButtonRow(LaterButton, PlayButton));
    }
}

/// <summary>The player must choose a button; the back key does nothing.</summary>
public sealed class HellGuideLogic : BaseUI<HellGuideUI>
{
    protected override void OnCreate()
    {
        UI.LaterButton.actionClick = () => Answer("later_btn");
        UI.PlayButton.actionClick = () =>
        {
            Answer("yes_btn");
            UIManager.Instance.StartTransformUI(new(Play, Duration: .4f, Delay: .1f));
        };
    }

    protected override void OnShow(bool reshow)
    {
        PlayInAnimation();
        AnalyticsCommon.SendDlgShow("hard_guide_dlg", UIActiveType.Auto, Source);
    }

    void Answer(string button)
    {
        PlayOutAnimation();
        AnalyticsBtnClick.Click(button, "hard_guide_dlg");
    }

    static void Play()
    {
        // Entering the mode opens the hard play page, so that page is requested before the home
        // page is closed.
        GameMode.Instance.ChangeMode(EGameMode.Hell);
        UIManager.Instance.Close(UIType.HomePage);
    }

    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);
}
