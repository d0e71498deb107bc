using Game.Shell.Assets;
using Game.Shell.Dialogs;

namespace Game.Shell.Ui;

/// <summary>Opens and closes screens, queues dialogs and handles the back key.</summary>
public sealed partial class UIManager : Manager<UIManager>
{
    readonly Dictionary<UIType, ScreenInfo> screens = [];
    readonly Dictionary<UIType, BaseUI> showing = [];
    readonly Dictionary<UIType, BaseUI> cached = [];
    readonly DialogQueue queue = new();
    Node pages = null!;
    Node dialogs = null!;

    /// <summary>True once start-up has ended; until then the back key and queued dialogs are not handled.</summary>
    public bool GameModuleInit { get; private set; }

    /// <summary>The parent of both screen layers, and of nodes that cover all screens.</summary>
    public Node UICanvas { get; private set; } = null!;

    protected override void OnWake()
    {
        UICanvas = App.Root.Add(new Node { Name = "Canvas", Anchor = Anchor.Fill });
        pages = UICanvas.Add(new Node { Name = "PageLayer", Anchor = Anchor.Fill });
        dialogs = UICanvas.Add(new Node { Name = "DialogLayer", Anchor = Anchor.Fill });
    }

    /// <summary>Registers screens. A later row replaces an earlier one of the same type.</summary>
    public void InitUiInfoAttributes(ReadOnlySpan<ScreenInfo> rows)
    {
        foreach (var screen in rows)
            AddUIInfoAttribute(screen);
    }

    public void AddUIInfoAttribute(ScreenInfo screen)
    {
        screens[screen.Type] = screen;
        Templates.Register(screen.Template, screen.View);
    }

    /// <summary>Creates the screens marked <see cref="UIOption.Preload"/> in advance, hidden.</summary>
    public void PreloadScreens()
    {
        foreach (var screen in screens.Values)
            if (screen.Options.HasFlag(UIOption.Preload) && !IsCachedObject(screen.Type))
                Create(screen)?.Node.Get<Layer>()!.Enabled = false;
    }

    public void OnInit() => GameModuleInit = true;

    public bool IsUIOpened(UIType type) => showing.ContainsKey(type);

    /// <summary>
    /// The open screen that nothing covers, or <see cref="UIType.Unknown"/> while pages change. A play page stays open
    /// under whatever covers it, so ask this, not <see cref="IsUIOpened"/>, before something comes unasked.
    /// </summary>
    public UIType Front => IsUIOpened(UIType.TransferUI) ? UIType.Unknown : FrontMost;

    UIType FrontMost
    {
        get
        {
            foreach (var layer in (ReadOnlySpan<Node>)[dialogs, pages])
                for (var i = layer.Children.Count - 1; i >= 0; i--)
                    if (layer.Children[i].Get<BaseUI>() is { } screen && IsUIOpened(screen.Type))
                        return screen.Type;
            return UIType.Unknown;
        }
    }

    public int ShowingUINum() => showing.Count;

    public BaseUI? GetBaseUI(UIType type) => showing.GetValueOrDefault(type);

    public bool IsCachedObject(UIType type) => cached.ContainsKey(type);

    public Node? GetTransformInActiveUI(UIType type, UIExposeTransType part) => GetBaseUI(type)?.GetExposedTrans(part);

    public Node GetLayer(UILayer layer) => layer == UILayer.Page ? pages : dialogs;

    /// <summary>Pixels per canvas unit.</summary>
    public float GetUIScaleFactor() => App.Stage.Viewport.Scale;

    public float GetUIComplementScaleFactor() => GetUIScaleFactor() is not 0 and var scale ? 1 / scale : 1;

    /// <summary>1 when the canvas is scaled to the window's height, 0 when to its width.</summary>
    public float GetMatchRatio() => UICanvas.Rect.Size.X > Stage.CanvasSize.X ? 1 : 0;

    /// <summary>Every screen has one template, whatever the theme.</summary>
    public static string GetUIPath(UIType type, string path) => path;

    public void Show(
        UIType type,
        object? arg = null,
        UISourceType source = UISourceType.Unknown,
        UIActiveType activeType = UIActiveType.Unknown,
        GameAudioType audioType = GameAudioType.None
    )
    {
        if (IsUIOpened(type) || FindScreen(type) is not { } screen)
            return;
        var reshow = cached.TryGetValue(type, out var logic);
        logic ??= Create(screen);
        if (logic == null)
            return;
        showing[type] = logic;
        App.Pointer.ForgetClick();
        logic.Node.Get<Layer>()!.Enabled = true;
        logic.Node.MoveToFront();
        logic.ProcessShow(reshow, arg, source, activeType, audioType);
        EventBus.Call(EventDef.UI_OPEN, type);
    }

    ScreenInfo? FindScreen(UIType type)
    {
        if (screens.TryGetValue(type, out var screen))
            return screen;
        D.Error($"[UIManager::Show] Ui type {type} not found!");
        return null;
    }

    BaseUI? Create(ScreenInfo screen)
    {
        var node = ResourceManager.Instance.CreateUIComponent(screen.Type, screen.Template, GetLayer(screen.Layer));
        if (node == null)
            return null;
        node.Add(new Layer());
        var logic = screen.Logic();
        logic.Type = screen.Type;
        node.Add(logic);
        if (screen.Cache)
            cached[screen.Type] = logic;
        return logic;
    }

    public void Close(UIType type)
    {
        queue.MarkClosed(type);
        if (FindScreen(type) is not { } screen || !showing.Remove(type, out var logic))
            return;
        logic.ProcessClose();
        if (screen.Cache)
            logic.Node.Get<Layer>()!.Enabled = false; // hidden, but its routines and tweens go on
        else
        {
            logic.Node.Destroy();
            ResourceManager.Instance.UnLoadGameObject(screen.Template);
        }
        EventBus.Call(EventDef.UI_CLOSE, type);
    }

    /// <summary>Frees the screens of a mode that was left, cached ones too, with their templates.</summary>
    public void UnloadScreensOf(EGameMode mode)
    {
        var paths = new List<string>();
        foreach (var type in ModeScreens.Of(mode))
        {
            Close(type);
            if (cached.Remove(type, out var logic))
                logic.Node.Destroy();
            paths.Add(screens[type].Template);
        }
        ResourceManager.Instance.UnLoadObByBatch(paths);
    }

    /// <summary>Queues a dialog. A <paramref name="single"/> one drops all others that wait.</summary>
    public void ShowDialogAsync(
        UIType type,
        object? arg = null,
        UISourceType source = UISourceType.Unknown,
        UIActiveType activeType = UIActiveType.Unknown,
        bool single = false,
        GameAudioType audioType = GameAudioType.AudioDlgShow
    )
    {
        App.Pointer.ForgetClick(); // a click in the next frame could lead elsewhere just before the dialog opens
        queue.Push(new(type, arg, source, activeType, single, audioType));
    }

    /// <summary>Covers the screen and runs the action behind the cover; during a transition, runs it at once.</summary>
    public void StartTransformUI(TransferArg? arg)
    {
        if (IsUIOpened(UIType.TransferUI))
            arg?.FinishedAction?.Invoke();
        else
            Show(UIType.TransferUI, arg);
    }

    public void Toast(string message) => UICanvas.Add(new ToastWidget()).SetText(message);

    /// <param name="from">Where the prompt comes from, for analytics: "ending", "puzzle" or "home".</param>
    public void ShowAndroidRateUs(string from, Action? closeAction)
    {
        var (source, activeType) = from switch
        {
            "ending" => (UISourceType.EndingScr, UIActiveType.Auto),
            "puzzle" => (UISourceType.PuzzleEndingScr, UIActiveType.Auto),
            "home" => (UISourceType.MenuDlg, UIActiveType.UserClick),
            _ => (UISourceType.Unknown, UIActiveType.Unknown),
        };
        ShellHost.Current.ReportRatePrompt(source);
        // After a game the prompt waits out of sight for a moment, and plays the sound itself when it appears.
        var sound = from == "ending" ? GameAudioType.None : GameAudioType.AudioDlgShow;
        Show(UIType.Rate, new RateDialogArgs(from, closeAction), source, activeType, sound);
    }

    /// <summary>A move opens these at once, so a dialog that the same move has queued must wait for them.</summary>
    bool IsPresenting =>
        IsUIOpened(UIType.Trophy)
        || IsUIOpened(UIType.FirstGift)
        || IsUIOpened(UIType.GiftReward)
        || IsUIOpened(UIType.MagnetTutorial);

    protected override void OnUpdate()
    {
        if (!GameModuleInit)
            return;
        if (!IsPresenting && queue.TryNext(out var next))
        {
            Show(next.Type, next.Arg, next.SourceType, next.ActiveType, next.AudioType);
            if (!IsUIOpened(next.Type))
                queue.MarkClosed(next.Type); // it did not open, so it must not block the queue
        }
        else if (App.Pointer.BackKey)
            BackKey.Handle(this, dialogs);
    }
}
