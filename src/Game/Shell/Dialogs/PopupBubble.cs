namespace Game.Shell.Dialogs;

/// <summary>Shows a message, and schedules the caller's action once it is closed.</summary>
public sealed class PopupBubbleUI() : Dialog("", Theme.RowFont)
{
    public void Show(PopupBubbleUIArgs? args)
    {
        Active = true;
        Title.Value = args?.Message ?? "";
        Close.actionClick = () =>
        {
            if (args?.OnClose != null)
                Scheduler.Delay(args.OnClose);
            Active = false;
        };
    }
}

public sealed class PopupBubbleLogic : BaseUI<PopupBubbleUI>
{
    protected override void OnShow(bool reshow) => UI.Show(Arg as PopupBubbleUIArgs);
}
