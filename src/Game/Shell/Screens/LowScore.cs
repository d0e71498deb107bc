/*
 * Puts a yes-or-no question whose two answers run callbacks from the argument. The logic derives
 * from BaseUI rather than DialogLogic, so the back key is consumed without effect, and with the
 * close button hidden only an answer dismisses it.
 */
using Game.Shell.Kit;
using Game.Shell.Ui;
using Game.Shell.Widgets;

namespace Game.Shell.Screens;

/// <summary>Asks whether to go on when the best score is near.</summary>
public sealed class LowScoreUI : Dialog
{
    readonly UIButton refuse = new(TextString.ui_highscoretips_refuse, Glaze.Lake) { Grows = true };
    readonly UIButton accept = new(TextString.ui_highscoretips_confirm, Glaze.Honey) { Grows = true };

    public LowScoreUI() : base(TextString.ui_highscoretips_title)
    {
        Fill(new Label(TextString.ui_highscoretips_txt), new ButtonRow(refuse, accept));
        Close.Active = false;
    }

    public void Show(LowScoreUIArgs? args)
    {
        Active = true;
        // Wired anew at every show, because each show brings its own callbacks. With no argument
        // the buttons just hide the dialog.
        refuse.actionClick = () => Answer(args?.OnRefused);
        accept.actionClick = () => Answer(args?.OnAccepted);
    }

    /// <summary>
    /// Runs the callback first and then hides the view, which is why Show has to activate it again.
    /// </summary>
    void Answer(Action? answer)
    {
        answer?.Invoke();
        Active = false;
    }
}

public sealed class LowScoreLogic : BaseUI<LowScoreUI>
{
    protected override void OnShow(bool reshow) => UI.Show(Arg as LowScoreUIArgs);
}
