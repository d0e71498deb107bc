/*
 * Asks whether to quit the game. The view lays out one text and two buttons, and the logic gives
 * those buttons their actions once, at creation. BackKey opens it from the home page when nothing
 * in front takes the key.
 */
using Game.Shell.Kit;
using Game.Shell.Ui;
using Game.Shell.Widgets;

namespace Game.Shell.Screens;

public sealed class ExitConfirmUI : Dialog
{
    public readonly UIButton Stay = new(TextString.scr_notnow_button, Glaze.Honey) { Grows = true };
    public readonly UIButton Quit = new(TextString.scr_quit_button, Glaze.Lake) { Grows = true };

    public ExitConfirmUI() : base(TextString.scr_quit_title) => Fill(
        new Label(TextString.scr_quit_des),
        new ButtonRow(Quit, Stay));
}

public sealed class ExitConfirmLogic : DialogLogic<ExitConfirmUI>
{
    protected override void OnCreate()
    {
        UI.Stay.actionClick = Leave;
        UI.Quit.actionClick = () =>
        {
            // Closes through the manager directly, so no out animation runs before the game is
            // told to quit.
            UIManager.Instance.Close(Type);
            App.Quit();
        };
    }
}
