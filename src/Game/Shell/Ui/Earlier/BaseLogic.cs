namespace Game.Shell.Ui.Earlier;

/// <summary>What a screen is opened with.</summary>
public class UIArg;

/// <summary>The logic of a screen; it is also the key by which the screen is known.</summary>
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
