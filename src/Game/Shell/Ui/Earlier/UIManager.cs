/*
 * Shows one page at a time with a stack of dialogs over it. Screens come from the pool by class,
 * receive their argument and are then shown through UILifeCycleHelper. Init must come first,
 * because the initial pool knows no screen class.
 */
namespace Game.Shell.Ui.Earlier;

/// <summary>
/// The older screen manager: one page with a stack of dialogs, each identified by the class of its logic. Today's
/// screens use <see cref="Ui.UIManager"/>.
/// </summary>
public sealed class UIManager
{
    UIObjectPool pool = new(new());

    public BasePage? CurrentPage { get; private set; }
    public Stack<BaseDialog> CurrentDialogs { get; } = [];

    public static UIManager Create() => new();

    /// <summary>
    /// Replaces the pool together with its cache, but leaves the current page and dialogs as they
    /// are.
    /// </summary>
    public void Init(UISetting setting) => pool = new(setting);

    public void ShowPage<T>(UIArg? arg = null)
        where T : BasePage, new()
    {
        // Dialogs go before the page they stand on, and the old page is closed before the new one
        // is shown.
        PopAllDialog();
        if (CurrentPage != null)
        {
            UILifeCycleHelper.Close(CurrentPage);
            pool.Return(CurrentPage);
        }
        // Becomes null when the class has no template; the old page is gone by then.
        CurrentPage = Show<T>(arg);
    }

    public void ShowDialog<T>(UIArg? arg = null)
        where T : BaseDialog, new()
    {
        if (Show<T>(arg) is { } dialog)
            CurrentDialogs.Push(dialog);
    }

    T? Show<T>(UIArg? arg)
        where T : BaseLogic, new()
    {
        if (pool.Get<T>() is not { } logic)
            return null;
        // Set before the show step, so that OnShow can read it.
        logic.Arg = arg;
        UILifeCycleHelper.Show(logic);
        return logic;
    }

    public void PopDialog()
    {
        if (!CurrentDialogs.TryPop(out var dialog))
            return;
        UILifeCycleHelper.Close(dialog);
        UILifeCycleHelper.Destroy(dialog);
    }

    public void PopAllDialog()
    {
        while (CurrentDialogs.Count > 0)
            PopDialog();
    }
}
