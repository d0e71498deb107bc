/*
 * Shows a prompt named after the game, in which NotNow and Yes share one handler, Dismiss, and so
 * close it in the same way.
 */
namespace Game.Shell.Dialogs;

public sealed class PromptUI : Dialog
{
    public readonly UIButton NotNow = new(TextString.scr_notnow_button, ButtonStyle.Secondary) { Grows = true };
    public readonly UIButton Yes = new(TextString.ui_common_yes, ButtonStyle.Primary) { Grows = true };

    public PromptUI()
        : base(TextString.game_name) => AddRows(new ButtonRow(NotNow, Yes));
}

public sealed class PromptLogic : DialogLogic<PromptUI>
{
    protected override void OnCreate() => UI.NotNow.actionClick = UI.Yes.actionClick = Dismiss;
}
