/*
 * Listens to the log while it is shown and keeps the most severe level received, which sets its
 * icon and colour. Showing or clicking it starts the count of severity afresh, and a click then
 * opens the main page. The live settings decide whether it is visible and can be dragged, and a
 * drag is stored through the settings handler.
 */
using Game.Debugging.Settings;
using Game.Debugging.Widgets;

namespace Game.Debugging.Popups;

/// <summary>Shows the worst kind of message since it was last clicked. A click opens the console.</summary>
public sealed class DebugConsolePopupLog : BaseDebugConsolePage, IClick
{
    const float Diameter = 88;

    readonly Box dragRing = new(ConsoleTheme.Accent, Diameter / 2) { Anchor = Anchor.Fill };
    /// <summary>
    /// The negative size makes it 8 units smaller than its parent, so the ring behind shows around
    /// the rim.
    /// </summary>
    readonly Box background = new(default, Diameter / 2) { Anchor = Anchor.Fill, Size = new(-8) };
    readonly Image icon = new(null) { Size = new(48) };
    readonly DebugConsoleDraggable draggable = new();

    public DebugConsolePopupLog()
    {
        Size = new(Diameter);
        this.With(dragRing, background, icon, draggable);
        draggable.OnPosUpdate += DebugConsoleSettingsHandler.UpdateLogFpsOffset;
    }

    /// <summary>Null while nothing has been logged.</summary>
    public LogLevel? Worst { get; private set; }

    public override void Init()
    {
        LiveSettings.OnPopupUpdate += RefreshFromSettings;
        RefreshFromSettings();
    }

    /// <summary>
    /// Hiding also detaches the handler from the log.
    /// </summary>
    public override void Release() => Hide();

    public override void Show()
    {
        base.Show();
        Forget();
        draggable.SetupPos(LiveSettings.PopupLogOffset);
        // Removing the handler first keeps a single subscription when Show runs twice; removing an
        // absent handler does nothing.
        App.Log.Written -= ReceivedLog;
        App.Log.Written += ReceivedLog;
    }

    public override void Hide()
    {
        base.Hide();
        App.Log.Written -= ReceivedLog;
    }

    public void RefreshFromSettings()
    {
        if (!LiveSettings.PopupLogShow)
            Hide();
        else if (!Active)
            Show();
        dragRing.Enabled = draggable.CanDrag = LiveSettings.PopupLogDraggable;
    }

    /// <summary>Lines from other threads are left out.</summary>
    public void ReceivedLog(LogLine line)
    {
        // A comparison with null is false, so the first line gets through at any level. After a
        // warning, another warning or an info line changes nothing, but an error replaces it.
        if (!App.IsCurrent || line.Level <= Worst)
            return;
        Worst = line.Level;
        RefreshIcon();
    }

    public void RefreshIcon()
    {
        icon.Sprite = ConsoleTheme.IconOf(Worst ?? LogLevel.Info);
        icon.Grey = Worst == null ? 1 : 0;
        // Null, when nothing has been logged, falls to the last arm.
        background.Color = Worst switch
        {
            LogLevel.Error => new(0xff4f1b1e),
            LogLevel.Warning => new(0xff54401a),
            LogLevel.Info => new(0xff1b3f54),
            _ => ConsoleTheme.Bar,
        };
    }

    public void OnClickIcon()
    {
        Forget();
        DebugConsoleManager.ShowMainPage();
    }

    public void OnClick(Pointer pointer) => OnClickIcon();

    void Forget()
    {
        Worst = null;
        RefreshIcon();
    }
}
