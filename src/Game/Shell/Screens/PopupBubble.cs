/*
 * Shows one message and runs a follow-up after it is closed. The logic passes the argument on to
 * the view, which wires its own close button; the back key is consumed without effect.
 */
using Game.Foundation.Scheduling;
using Game.Shell.Kit;
using Game.Shell.Ui;

namespace Game.Shell.Screens;

/// <summary>One sentence, and something that follows once it has been closed.</summary>
public sealed class PopupBubbleUI : Dialog
{
    readonly Label title = new("", Look.RowText);

    public PopupBubbleUI() => Fill(new Node { Size = new(0, Look.Touch) }, title);

    public void Show(PopupBubbleUIArgs? args)
    {
        Active = true;
        title.Value = args?.Message ?? "";
        // Set at every show so that it holds the current argument. The follow-up goes to the
        // scheduler instead of being called inside the click.
        Close.actionClick = () =>
        {
            if (args?.OnClose != null) Scheduler.Delay(args.OnClose);
            Active = false;
        };
    }
}

public sealed class PopupBubbleLogic : BaseUI<PopupBubbleUI>
{
    protected override void OnShow(bool reshow) => UI.Show(Arg as PopupBubbleUIArgs);
}
