namespace Game.Shell.Dialogs;

/// <summary>Covers the screen with a message until the player taps it.</summary>
public sealed class MaskUI : Box, IClick
{
    public readonly PageText Message = new("", Theme.RowFont);

    public MaskUI()
        : base(Theme.DarkScrim)
    {
        Anchor = Anchor.Fill;
        Add(Message);
    }

    /// <summary>Called on the next close, then cleared.</summary>
    public Action? OnCloseAction { get; set; }

    public void OnClick(Pointer pointer) => Close();

    public void Close()
    {
        var then = OnCloseAction;
        OnCloseAction = null;
        then?.Invoke();
        UIManager.Instance.Close(UIType.Mask);
    }
}

/// <summary>Covers the screen with two messages. Its owner shows and closes it, not the UI manager.</summary>
public sealed class Mask2SenUI : Box
{
    readonly PageText first = new("", Theme.RowFont);
    readonly PageText second = new("");

    public Mask2SenUI()
        : base(Theme.DarkScrim)
    {
        Anchor = Anchor.Fill;
        Add(new Column { first, second }).Size = new(900, 0);
    }

    /// <summary>Called once, when the mask is destroyed.</summary>
    public Action? OnDestroyAction { get; set; }

    public void Show(string text, string text2)
    {
        Active = true;
        first.Value = text;
        second.Value = text2;
    }

    public void Close() => Active = false;

    protected override void OnDestroy() => OnDestroyAction?.Invoke();
}

public sealed class MaskLogic : BaseUI<MaskUI>
{
    protected override void OnShow(bool reshow) => UI.Message.Value = (Arg as MaskUIArgs)?.Message ?? "";

    protected override bool OnBackClicked()
    {
        UIManager.Instance.Close(Type);
        return true;
    }
}
