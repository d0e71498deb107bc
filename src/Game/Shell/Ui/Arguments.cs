namespace Game.Shell.Ui;

// The arguments that screens are opened with. A screen ignores an argument of another type.

public class BaseUiArg
{
    public UIType From;
    public Action? OnShowed;
    public Action? OnClosed;
}

public sealed class ToastUiArg : BaseUiArg
{
    public string Param = "";
}

public sealed class RestartConfirmArgs : BaseUiArg
{
    public const string normalKey = "ui_setting_restart_clear";
    public const string dcKey = "ui_dc_restart_clear";

    public string ContentTextKey = normalKey;
    public Action? CloseDlgWithNo;
    public Action? CloseDlgWithYes;
}

public sealed record LowScoreUIArgs(Action? OnRefused, Action? OnAccepted);

public sealed record PopupBubbleUIArgs(string Message, Action? OnClose);

public sealed record MaskUIArgs(string Message);

public sealed record BubblePopUpArgs(BubblePopUpArgs.Corner corner, string tipsText, Vector2 position)
{
    public enum Corner
    {
        Top,
        Bottom,
    }
}

/// <summary>A page transition: the action runs while the screen is covered. Times are in seconds.</summary>
public sealed record TransferArg(Action? FinishedAction, float Duration = .3f, float Delay = .1f);
