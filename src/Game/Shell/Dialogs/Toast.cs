/*
 * Shows the text of its ToastUiArg as a dialog title, and runs OnClosed on dismissal before the
 * base class closes it.
 */
namespace Game.Shell.Dialogs;

public sealed class ToastUI() : Dialog("", Theme.RowFont);

public sealed class ToastLogic : DialogLogic<ToastUI>
{
    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        UI.Title.Value = (Arg as ToastUiArg)?.Param ?? "";
    }

    protected override void Dismiss()
    {
        (Arg as ToastUiArg)?.OnClosed?.Invoke();
        base.Dismiss();
    }
}
