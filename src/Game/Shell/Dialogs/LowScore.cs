/*
 * Puts a question with two buttons, each of which runs its callback from LowScoreUIArgs and then
 * hides the dialog. Without arguments the buttons just hide it.
 */
namespace Game.Shell.Dialogs;

/// <summary>Asks whether to go on when the best score is near.</summary>
public sealed class LowScoreUI : Dialog
{
    readonly UIButton refuse = new(TextString.ui_highscoretips_refuse, ButtonStyle.Secondary) { Grows = true };
    readonly UIButton accept = new(TextString.ui_highscoretips_confirm, ButtonStyle.Primary) { Grows = true };

    public LowScoreUI()
        : base(TextString.ui_highscoretips_title)
    {
        AddRows(new Label(TextString.ui_highscoretips_txt), new ButtonRow(refuse, accept));
        // The close button would skip both callbacks.
        Close.Active = false;
    }

    public void Show(LowScoreUIArgs? args)
    {
        Active = true;
        // Set again on each Show, so the buttons answer to the latest arguments.
        refuse.actionClick = () => Answer(args?.OnRefused);
        accept.actionClick = () => Answer(args?.OnAccepted);
    }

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
