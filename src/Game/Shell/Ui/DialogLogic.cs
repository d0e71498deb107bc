namespace Game.Shell.Ui;

/// <summary>A dialog that is left by its cross and by the back key alike. One that must be answered derives from BaseUI and keeps the key to itself.</summary>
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
