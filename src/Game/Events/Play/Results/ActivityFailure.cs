/*
 * Fills and runs the dialog of a lost event level. ShowResult reads an ActivityLevelFailureArgs
 * and shows either a score panel, with the catch played on it if the catcher won, or the progress
 * of the collect targets. Pressing the review button makes the dialog transparent until the button
 * is released or input is lost.
 */
using Game.BrickBoard.Control;
using Game.Events.Play.Panels;

namespace Game.Events.Play.Results;

public sealed class ActivityFailureUI : LevelResultUI
{
    public readonly ReviewButton Review = new();
    public readonly UIButton Retry = new(TextString.ui_event_retry, ButtonStyle.Primary, fontSize: Theme.TitleFont)
    {
        Size = new(576, 152),
        Grows = true,
    };
    public readonly Label Reason = new("", Theme.RowFont) { Color = Theme.InkSoft };

    public ActivityFailureUI()
    {
        AddUnderTitle(Reason);
        Emblem.Add(new RainCloud { Scale = new(1.75f), Position = new(0, -16) });
        AddRows(new Row(Theme.Gap) { Review, Retry });
    }
}

/// <summary>Holding the review button hides the dialog, so that the player can look at the board.</summary>
public sealed class ActivityFailureLogic : LevelResultLogic<ActivityFailureUI>
{
    /// <summary>
    /// True between a press of the review button and its release.
    /// </summary>
    bool isReviewing;

    protected override void OnCreate()
    {
        base.OnCreate();
        UI.Retry.actionClick = () => Leave("retry_btn", toLevelPage: false);
        UI.Review.actionPress = OnReviewPointerDown;
        UI.Review.actionRelease = OnReviewPointerUp;
    }

    protected override void ShowResult()
    {
        // Any other argument, or one without a player, leaves the dialog unfilled.
        if (Arg is not ActivityLevelFailureArgs { Player: { } player } args)
            return;
        Player = player;
        UI.Title.Value = LevelTexts.Title(args.CurLevelName);
        UI.Reason.Value = WasCaught(args) ? TextString.ui_event_caught : TextString.ui_game_over;
        if (args.IsScoreLevel)
            SetScoreBoard(args, player);
        else
            UI.ShowTargets(
                args.Items.ConvertAll(static item => new TargetProgress(item.sprite, item.curNum, item.targetNum)),
                levelWon: false
            );
    }

    /// <summary>
    /// A tie counts as caught: 500 against 500 is true. The type check is needed because collect
    /// levels carry a score of -1 and a catcher score of 0, which would pass the comparison.
    /// </summary>
    static bool WasCaught(ActivityLevelFailureArgs args) =>
        args.LevelType == EActivityLevelType.Catcher && args.CatcherScore >= args.CurSocre;

    void SetScoreBoard(ActivityLevelFailureArgs args, ActivityPlayer player)
    {
        var panel = UI.CreateScoreBoard(player.GetActivitySwitch());
        if (args.LevelType != EActivityLevelType.Catcher)
        {
            panel.InitScoreMode(args.CurSocre, args.TargetScore);
            return;
        }
        panel.InitCatcherScoreMode(args.CatcherScore, args.CurSocre, args.TargetScore);
        // Has to follow the Init call, which kills the panel's tweens and shows the bee. A panel
        // of another style has no such animation, and the cast then skips it.
        if (WasCaught(args))
            (panel as ScorePanelCatcherStyle)?.PlayCatchAnimation();
    }

    public void SetScoreLevel(ActivityLevelFailureArgs args) => UI.ShowScore(args.CurSocre, args.TargetScore);

    void OnReviewPointerDown()
    {
        isReviewing = true;
        // Only the alpha changes and the dialog stays open, so that releasing the button can bring
        // it back.
        UI.Alpha = 0;
        ReportClick("view_btn");
    }

    /// <summary>
    /// Also runs when input is lost without a press; the flag then keeps the alpha untouched.
    /// </summary>
    void OnReviewPointerUp()
    {
        if (isReviewing)
            UI.Alpha = 1;
        isReviewing = false;
    }

    protected override void OnInputLost() => OnReviewPointerUp();
}
