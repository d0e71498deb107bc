namespace Game.Shell.Ui;

/// <summary>
/// The logic of a dialog that its close button and the back key dismiss. A dialog that must be answered derives from
/// <see cref="BaseUI{TView}"/> instead.
/// </summary>
public abstract class DialogLogic<TView> : BaseUI<TView>
    where TView : Dialog
{
    private protected sealed override void Prepare() => UI.Close.actionClick = Dismiss;

    protected override void OnShow(bool reshow) => PlayInAnimation();

    protected override bool OnBackClicked()
    {
        Dismiss();
        return true;
    }

    protected virtual void Dismiss() => PlayOutAnimation();

    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);
}
