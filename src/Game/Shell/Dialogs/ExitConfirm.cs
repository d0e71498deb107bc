namespace Game.Shell.Dialogs;

public sealed class ExitConfirmUI : Dialog
{
    public readonly UIButton Stay = new(TextString.scr_notnow_button, ButtonStyle.Primary) { Grows = true };
    public readonly UIButton Quit = new(TextString.scr_quit_button, ButtonStyle.Secondary) { Grows = true };

    public ExitConfirmUI()
        : base(TextString.scr_quit_title) => AddRows(new Label(TextString.scr_quit_des), new ButtonRow(Quit, Stay));
}

public sealed class ExitConfirmLogic : DialogLogic<ExitConfirmUI>
{
    protected override void OnCreate()
    {
        UI.Stay.actionClick = Dismiss;
        UI.Quit.actionClick = () =>
        {
            UIManager.Instance.Close(Type);
            App.Quit();
        };
    }
}
