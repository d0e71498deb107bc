/*
 * Shows a title and a text, and runs the caller's CloseAction after the closing animation has
 * finished. The logic keeps the argument from OnShow until then.
 */
namespace Game.Shell.Dialogs;

public record PopDialogArg(string Title, string Tip, Action? CloseAction);

public sealed class PopUpDialogUI : Dialog
{
    public readonly Label DialogTip = new("");
    public readonly UIButton Ok = new(TextString.ui_common_ok, ButtonStyle.Primary);

    public PopUpDialogUI()
        : base("") => AddRows(DialogTip, new Row { Ok });
}

public sealed class PopUpDialogLogic : DialogLogic<PopUpDialogUI>
{
    PopDialogArg? arg;

    protected override void OnCreate() => UI.Ok.actionClick = Dismiss;

    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        arg = Arg as PopDialogArg;
        if (arg != null)
        {
            UI.Title.Value = arg.Title;
            UI.DialogTip.Value = arg.Tip;
        }
    }

    /// <summary>A tutorial's message must be answered with a button.</summary>
    protected override bool OnBackClicked() => true;

    protected override void OnOutAnimationFinished()
    {
        base.OnOutAnimationFinished();
        var closed = arg?.CloseAction;
        // Cleared before the call, so the action runs once per showing and an argument set by a
        // new showing inside it is not wiped.
        arg = null;
        closed?.Invoke();
    }
}
