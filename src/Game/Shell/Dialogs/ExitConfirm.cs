/*
 * Asks the player to confirm quitting, with a message that follows the state of the save files.
 * HoldsAnotherGame is tested before IsFailing, so its text wins when both are true.
 */
namespace Game.Shell.Dialogs;

public sealed class ExitConfirmUI : Dialog
{
    public readonly UIButton Stay = new(TextString.scr_notnow_button, ButtonStyle.Primary) { Grows = true };
    public readonly UIButton Quit = new(TextString.scr_quit_button, ButtonStyle.Secondary) { Grows = true };
    public readonly Label Message = new(TextString.scr_quit_des);

    public ExitConfirmUI()
        : base(TextString.scr_quit_title) => AddRows(Message, new ButtonRow(Quit, Stay));

    // Saving can fail or recover while the dialog is open.
    protected override void OnLateUpdate() =>
        Message.Value =
            App.Files.HoldsAnotherGame ? TextString.save_replaced_des
            : App.Files.IsFailing ? TextString.scr_quit_unsaved_des
            : TextString.scr_quit_des;
}

public sealed class ExitConfirmLogic : DialogLogic<ExitConfirmUI>
{
    protected override void OnCreate()
    {
        UI.Stay.actionClick = Dismiss;
        UI.Quit.actionClick = () =>
        {
            // Closes before asking the host to quit, so the dialog goes away whatever QuitGame
            // does.
            UIManager.Instance.Close(Type);
            ShellHost.Current.QuitGame();
        };
    }
}
