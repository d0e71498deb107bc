namespace Game.Tutorials.Overlay;

/// <summary>
/// The overlay that a guide keeps from step to step. Between <see cref="Begin"/> and <see cref="End"/> only raised nodes
/// and the skip button take the pointer, also while no background shows. Without a view every call does nothing.
/// </summary>
public static class SessionMask
{
    const int Top = 0;
    const int Center = 1;
    const int Both = -1;

    sealed class State
    {
        public SessionMaskUI? View;
    }

    static readonly PerRun<State> state = new(static () => new());

    static SessionMaskUI? View => state.Value.View is { Destroyed: false } view ? view : null;

    /// <param name="slotPath">A path below the UI canvas. The mask covers the whole page that it leads into.</param>
    public static void Begin(string slotPath)
    {
        if (View is { } view)
        {
            view.Active = true;
            return;
        }
        var page = UIManager.Instance.UICanvas.FindByPath(string.Join('/', slotPath.Split('/').Take(2)));
        state.Value.View = (page ?? TutorialUI.MaskParent).Add(new SessionMaskUI());
        Init();
    }

    public static void Init()
    {
        ProcessRTL();
        Hide();
    }

    public static void End()
    {
        Hide();
        View?.Background.FadeOutOn(View.Parent!);
        View?.Active = false;
    }

    public static void Clear() => View?.Destroy();

    public static void Hide()
    {
        HideBg();
        HideSkip();
        HideTip();
        Spotlight();
    }

    /// <param name="code">0 for the top background, 1 for the full one.</param>
    public static void ShowBg(int code)
    {
        View?.Background.Dims = code == Center;
        View?.ShowTopBg(code == Top);
    }

    public static void ShowTopBg() => ShowBg(Top);

    public static void ShowFullBg() => ShowBg(Center);

    public static void HideTopBg() => View?.ShowTopBg(false);

    public static void HideCenterBg() => View?.Background.Dims = false;

    public static void HideBg()
    {
        HideTopBg();
        HideCenterBg();
    }

    /// <summary>Outlines areas of the canvas and keeps them bright. The centre tip points at the first.</summary>
    public static void Spotlight(params Rect[] areas)
    {
        View?.Background.Spotlight(areas);
        if (areas is [var first, ..])
            View?.CenterTips.PointAt(first);
        else
            View?.CenterTips.StopPointing();
    }

    /// <param name="positionType">0 for the top tip, 1 for the centre tip.</param>
    public static void ShowTips(string tip, int positionType)
    {
        if (positionType == Top)
            View?.TopTips.Show(tip);
        else if (positionType == Center)
            View?.CenterTips.Show(tip);
    }

    public static void ShowTopTip(string? tip)
    {
        if (string.IsNullOrEmpty(tip))
            return;
        ShowTips(tip, Top);
        ShowTopBg();
    }

    public static void ShowCenterTip(string? tip)
    {
        if (!string.IsNullOrEmpty(tip))
            ShowTips(tip, Center);
    }

    /// <param name="position">0 for the top tip with its background, 1 for the centre tip, else both tips.</param>
    public static void HideTips(int position)
    {
        if (position != Center)
            View?.TopTips.Active = false;
        if (position != Top)
            View?.CenterTips.Active = false;
        if (position == Top)
            HideTopBg();
    }

    public static void HideTip() => HideTips(Both);

    public static void ShowSkip(Action? action)
    {
        if (action == null)
            return;
        View?.Skip.Active = true;
        View?.Skip.actionClick = action;
    }

    public static void HideSkip()
    {
        View?.Skip.actionClick = null;
        View?.Skip.Active = false;
        HideTopBg();
    }

    public static void ProcessRTL() => View?.ProcessRTL();
}
