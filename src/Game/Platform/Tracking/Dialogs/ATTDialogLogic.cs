/*
 * Fits the guide to the rectangle of the system's prompt, and asks the tracker for that prompt as
 * soon as the dialog is shown. With a tracker, the dialog stays until the tracker closes it.
 * Without one, it plays its closing animation, whose end closes it.
 */
namespace Game.Platform.Tracking.Dialogs;

/// <summary>Dims the game and asks for the system's tracking prompt.</summary>
public sealed class ATTDialogLogic : BaseUI<ATTDialogUI>
{
    const float Margin = 10;

    ATTDialogParam? Param => Arg as ATTDialogParam;

    protected override void OnCreate() => UI.Bg.actionClick = CloseFakeGuide;

    protected override void OnShow(bool reshow)
    {
        UI.Hand.Active = Param != null;
        if (Param is not { } param)
            return;
        UI.Content.Value = param.Content;
        param.GuideFinished = true;
        CloseFakeGuide();
        UI.Hint.OffsetMax = new(0, -Margin);
    }

    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);

    void CloseFakeGuide()
    {
        UI.HideGuide();
        Param?.onFakeGuideFinishedCallBack?.Invoke(true, EGuideType.AgreeWith);
        ShowATT();
    }

    void ShowATT()
    {
        var prompt = Param?.NativeDialogRect ?? default;
        // The lower edge lies a margin above the prompt's top. On a root 2000 high, a prompt 500
        // high with offset 20 gives 20 + 1250 + 10 = 1280.
        UI.Hint.OffsetMin = new(0, prompt.Min.Y + (prompt.Size.Y + App.Root.Size.Y) / 2 + Margin);
        Param?.onFakeGuideFinishedCallBack?.Invoke(true, EGuideType.AgreeWith);
        if (Param?.Tracker is { } tracker)
            tracker.ShowATT();
        else
            PlayOutAnimation(); // no prompt will come whose answer closes the guide
    }
}
