using Game.Shell.Kit;

namespace Game.Shell.Ui;

/// <summary>A dialog that is left by its cross and by the back key alike. One that must be answered derives from BaseUI and keeps the key to itself.</summary>
public abstract class DialogLogic<TView> : BaseUI<TView> where TView : Dialog
{
    private protected sealed override void Prepare() => UI.Close.actionClick = Leave;

    protected override void OnShow(bool reshow) => PlayInAnimation();

    protected override bool OnBackClicked()
    {
        Leave();
        return true;
    }

    protected virtual void Leave() => PlayOutAnimation();
    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);
}
