namespace Game.Shell.Ui.Earlier;

/// <summary>The argument that a screen is opened with.</summary>
public class UIArg;

/// <summary>The logic of a screen. Its class identifies the screen.</summary>
public abstract class BaseLogic : Component
{
    public UIArg? Arg { get; set; }

    protected internal abstract void OnCreate();
    protected internal abstract void OnShow();
    protected internal abstract void OnClose();
    protected abstract override void OnDestroy();

    internal void InvokeOnDestroy() => OnDestroy();
}

public abstract class BasePage : BaseLogic;

public abstract class BaseDialog : BaseLogic;
