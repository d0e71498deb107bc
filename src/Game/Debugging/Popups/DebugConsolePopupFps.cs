/*
 * Feeds each frame's real time to a counter and shows its figures as coloured rich text. A new
 * sample or a change of settings rebuilds the text and fits the pop-up's size to it. The live
 * settings decide whether it is visible, whether it can be dragged and which parts it prints, and
 * a drag is stored through the settings handler.
 */
using System.Text;
using Game.Debugging.Settings;
using Game.Debugging.SysInfo;
using Game.Debugging.Widgets;

namespace Game.Debugging.Popups;

/// <summary>Shows the frame rate at the edge of the screen. Unless it can be dragged, the pointer passes through it.</summary>
public sealed class DebugConsolePopupFps : BaseDebugConsolePage
{
    readonly Box background = new(ConsoleTheme.Page.WithAlpha(220), ConsoleTheme.Radius) { Anchor = Anchor.Fill };
    readonly ConsoleText text = new()
    {
        Anchor = Anchor.Fill,
        Align = TextAlign.Center,
        Wrap = false,
        Shadow = SKColors.Black,
    };
    readonly DebugConsoleDraggable draggable = new();
    readonly DebugConsoleFpsCounter counter = new();

    public DebugConsolePopupFps()
    {
        this.With(background, text, draggable);
        counter.SampleUpdate += UpdateInfo;
        draggable.OnPosUpdate += DebugConsoleSettingsHandler.UpdatePopupFpsOffset;
    }

    public override void Init()
    {
        LiveSettings.OnPopupUpdate += RefreshFromSettings;
        RefreshFromSettings();
    }

    public override void Show()
    {
        base.Show();
        UpdateInfo();
        // The text is built first, so the pop-up already has its size when the stored centre is
        // applied.
        draggable.SetupPos(LiveSettings.PopupFpsOffset);
    }

    public void RefreshFromSettings()
    {
        if (!LiveSettings.PopupFpsShow)
            Hide();
        else if (!Active)
            Show();
        // The background appears only while dragging is allowed; otherwise the text stands alone
        // with its shadow.
        background.Enabled = draggable.CanDrag = LiveSettings.PopupFpsDraggable;
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        var builder = new StringBuilder();
        BuildFPS(builder);
        // Trim removes the space or newline that a part leaves at the end, and the leading newline
        // when only the minimum and maximum are shown.
        text.Value = builder.ToString().Trim();
        Size = new Vector2(text.PreferredWidth, text.PreferredHeight) + new Vector2(ConsoleTheme.Margin);
    }

    public void BuildFPS(StringBuilder builder)
    {
        // Both facts must be known, or neither line is printed.
        if (
            LiveSettings.PopupFpsShowVersionInfo
            && DebugConsoleSysInfoManager.TryGetInfo(DebugConsoleSysInfoManager.VersionKey, out var version)
            && DebugConsoleSysInfoManager.TryGetInfo(DebugConsoleSysInfoManager.BuildingTimeKey, out var built)
        )
            builder.Append($"<color=#47FF6E><b>{version}\n{built}</b></color>\n");

        // 60 frames per second give 16.7ms. Before the first sample the rate is 0, and the float
        // division yields infinity instead of throwing.
        var frameTime = $"{1000f / counter.FPS:0.#}ms";
        var brackets = LiveSettings.PopupFpsShowFrameTime ? $" [{frameTime}]" : "";
        // At 60 with both switches on this prints "FPS: 60 [16.7ms]". With frame time alone it
        // prints "FrameTime: 16.7ms", or just the brackets if the version lines precede it.
        if (LiveSettings.PopupFpsShowFps)
            builder.Append($"{Colored("FPS", counter.FPS, counter.FPS + brackets)} ");
        else if (LiveSettings.PopupFpsShowFrameTime)
            builder.Append($"{(builder.Length == 0 ? Colored("FrameTime", counter.FPS, frameTime) : brackets)} ");

        if (LiveSettings.PopupFpsShowAverageFPS)
            builder.Append($"{Colored("AVG", counter.AverageFPS)} ");
        if (LiveSettings.PopupFpsShowMinMaxFPS)
            builder.Append($"\n{Colored("MIN", counter.MinFPS)} {Colored("MAX", counter.MaxFPS)}");
    }

    protected override void OnUpdate() => counter.Update(App.Clock.RealDelta);

    /// <summary>
    /// The rate picks the colour even when another text, such as the frame time, replaces the
    /// number.
    /// </summary>
    static string Colored(string label, int fps, string? value = null) =>
        $"<color=#{LiveSettings.GetFPSHtmlColor(fps)}><b>{label}:</b> {value ?? fps.ToString()}</color>";
}
