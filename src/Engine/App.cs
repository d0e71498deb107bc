using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Globalization;
using Engine.Platform;
using Engine.Web;

namespace Engine;

/// <summary>
/// One running game. All of its state belongs to this object, so a test can kill it and start another. Use it only on
/// the game's thread, except for <see cref="Post"/>, <see cref="Log"/> and <see cref="PhoneBridge.Send"/>.
/// </summary>
public sealed class App : IDisposable
{
    [ThreadStatic]
    static App? current;
    static int slotCount;

    readonly ConcurrentQueue<Action> posted = [];
    internal readonly UpdateLoop UpdateLoop = new();
    CultureInfo culture;
    object?[] slots = new object?[64];
    double closeRequestTime;
    bool hasAskedToLeave;

    /// <summary>Creates the game and makes it current on the calling thread.</summary>
    public App(AppSetup setup)
    {
        Setup = setup;
        Clock = new(setup.WallClock);
        Tweens = new(Clock);
        Routines = new(Clock);
        Random = new(setup.Seed);
        CosmeticRandom = new(setup.Seed);
        Files = new(setup.DataFolder, this);
        Prefs = new(Files);
        DevicePrefs = new(Files, "device/prefs.json");
        Network = new(this);
        Phone = new(this);
        Terms = new(Path.Combine(setup.ContentFolder, "texts"), Device.Language);
        culture = DigitGrouping.CultureFor(Terms.Language);
        MakeCurrent();
        Root = new Node { Name = "Root", Size = Stage.CanvasSize };
        Root.MakeRoot(this);
        Pointer = new(Stage);
        SystemLayer = Root.Add(new SystemLayer());
    }

    /// <summary>The game that runs on this thread. Throws on any other thread.</summary>
    public static App Current =>
        current
        ?? throw new InvalidOperationException(
            "No game runs on this thread. Give the result of your work to App.Post."
        );

    public AppSetup Setup { get; }
    public Settings Settings => Setup.Settings;
    public DeviceProfile Device => Settings.Device;
    public Log Log { get; } = new();
    public Clock Clock { get; }

    /// <summary>Random numbers for the rules: the same seed deals the same game.</summary>
    public Random Random { get; }

    /// <summary>Random numbers for visual effects, kept apart so that effects never change what is dealt.</summary>
    public Random CosmeticRandom { get; }
    public FileStore Files { get; }
    public Prefs Prefs { get; }

    /// <summary>What the phone's services remember. It is not the game's to read or to clear.</summary>
    public Prefs DevicePrefs { get; }
    public PhoneBridge Phone { get; }
    public Network Network { get; }
    public Terms Terms { get; private set; }

    /// <summary>Asks the host about the machine. The window sets this.</summary>
    public Func<HardwareInfo> ReadHardware { get; set; } = static () => new();

    /// <summary>Whether the calling thread is this game's.</summary>
    public bool IsCurrent => current == this;

    /// <summary>The top of the scene tree. It is as large as the visible part of the canvas.</summary>
    public Node Root { get; }
    public SystemLayer SystemLayer { get; }
    public Stage Stage { get; } = new();
    public Pointer Pointer { get; }
    public Keyboard Keyboard { get; } = new();
    public TweenRunner Tweens { get; }
    internal RoutineRunner Routines { get; }
    public Mixer Sounds { get; } = new();

    /// <summary>
    /// Raised for the phone's services after the game has paused, and before it resumes. The messages that they send
    /// then are delivered at once.
    /// </summary>
    public event Action<bool>? MinimisedChanged;

    public bool WantsToQuit { get; private set; }

    /// <summary>The exit code of the process; 0 means success.</summary>
    public int ExitCode { get; private set; }
    public bool Minimised { get; private set; }

    /// <summary>Why the game gave up, for the host to tell the player; null unless <see cref="Fail"/> was called.</summary>
    public string? Failure { get; private set; }

    /// <summary>True while the window is minimised or a <see cref="SystemPanel"/> is open.</summary>
    public bool Paused { get; private set; }
    public bool Focused { get; private set; } = true;

    /// <summary>
    /// Makes this the calling thread's game. Code that awaits resumes on this thread at the start of a frame.
    /// </summary>
    public void MakeCurrent()
    {
        if (!ReferenceEquals(CultureInfo.CurrentCulture, culture))
            CultureInfo.CurrentCulture = culture;
        if (current == this)
            return;
        current = this;
        SynchronizationContext.SetSynchronizationContext(new GameThreadContext(this));
    }

    sealed class GameThreadContext(App app) : SynchronizationContext
    {
        public override void Post(SendOrPostCallback call, object? state) => app.Post(() => call(state));

        public override SynchronizationContext CreateCopy() => this;
    }

    /// <summary>
    /// Called by the host when the window has another size. The pointer then lies over another place, so whatever it
    /// holds goes back.
    /// </summary>
    public void Resize(float pixelWidth, float pixelHeight)
    {
        if (Pointer.Down)
            TakeInputAway();
        FitCanvas(pixelWidth, pixelHeight);
    }

    /// <summary>A picture of another aspect ratio shows more of the canvas, never bars.</summary>
    internal void FitCanvas(float pixelWidth, float pixelHeight)
    {
        Stage.Viewport = Viewport.Fit(Stage.CanvasSize, pixelWidth, pixelHeight);
        Root.Size = Stage.Viewport.VisibleSize;
    }

    /// <summary>Changes the language of the texts asked for from now on. What is on screen keeps its words.</summary>
    public void SetLanguage(string code)
    {
        Terms = Terms.In(code);
        culture = DigitGrouping.CultureFor(Terms.Language);
        MakeCurrent();
    }

    /// <summary>Returns a unique id. It includes the time, because two players may start with the same seed.</summary>
    public string NewId()
    {
        Span<byte> id = stackalloc byte[16];
        CosmeticRandom.NextBytes(id);
        BinaryPrimitives.WriteInt64BigEndian(id, Clock.UtcNow.Ticks);
        return new Guid(id).ToString();
    }

    /// <summary>
    /// Runs the action on the game's thread at the start of the next frame. Any thread may call this.
    /// </summary>
    public void Post(Action action) => posted.Enqueue(action);

    /// <summary>Ends the program after this frame, saving as when the window is closed.</summary>
    public void Quit(int exitCode = 0)
    {
        WantsToQuit = true;
        ExitCode = exitCode;
    }

    /// <summary>
    /// Asks the player whether to leave although something could not be saved. Returns false if the question would not be
    /// seen. The game sets this.
    /// </summary>
    public Func<bool> AskToLeave { get; set; } = static () => false;

    /// <summary>
    /// Called by the host when the player closes the window. Only the first attempt since saving last worked may lead to
    /// a question. A request within a second of the one before, as from a double click or held keys, belongs to it.
    /// </summary>
    public void RequestClose()
    {
        var isRepeated = hasAskedToLeave && Clock.RealTime < closeRequestTime + 1;
        closeRequestTime = Clock.RealTime;
        if (isRepeated)
            return;
        FlushSaves(); // the disk may have room again
        if (hasAskedToLeave || !Files.IsFailing || Paused || !AskToLeave())
            Quit();
        hasAskedToLeave = true;
    }

    /// <summary>Ends the program with exit code 1. Components are not asked to save: they may be half loaded.</summary>
    public void Fail(string? reason)
    {
        Failure = reason ?? "";
        Quit(exitCode: 1);
    }

    /// <summary>
    /// Runs one frame, without drawing it. While the game is paused, only the <see cref="SystemLayer"/> gets the frame.
    /// </summary>
    public void Frame(float deltaSeconds)
    {
        MakeCurrent();
        if (Minimised)
            RunMinimisedFrame(deltaSeconds);
        else if (Paused)
            RunPanelFrame(deltaSeconds);
        else
            RunGameFrame(deltaSeconds);
        Pointer.BackKey = false;
        Prefs.Save();
        DevicePrefs.Save();
        Files.StartWriting();
        hasAskedToLeave &= Files.IsFailing;
    }

    // The order of the calls here is the order that the game relies on.
    void RunGameFrame(float deltaSeconds)
    {
        Clock.Advance(deltaSeconds);
        RunPosted();
        SystemLayer.UpdateLoop.Update(this);
        if (Paused)
        {
            Stage.Arrange(Root); // a panel has just opened
            return;
        }
        Network.Deliver();
        Pointer.Deliver();
        Keyboard.Deliver();
        UpdateLoop.Update(this);
        Tweens.Update(Focused);
        Routines.Continue(FramePhase.Frame);
        UpdateLoop.LateUpdate(this);
        SystemLayer.UpdateLoop.LateUpdate(this);
        Tweens.BeginPending();
        Stage.Arrange(Root);
        Routines.Continue(FramePhase.EndOfFrame);
    }

    void RunPanelFrame(float deltaSeconds)
    {
        Clock.AdvanceRealTime(deltaSeconds);
        RunPosted();
        Network.Deliver();
        Pointer.Deliver();
        if (Keyboard.Focus is Node focus && focus.FindInParents<SystemPanel>() != null)
            Keyboard.Deliver();
        else
            Keyboard.Discard();
        if (Pointer.BackKey && SystemLayer.FrontPanel is { } panel)
            RunGuarded(panel, static p => p.OnBack());
        SystemLayer.UpdateLoop.Update(this);
        SystemLayer.UpdateLoop.LateUpdate(this);
        Stage.Arrange(Root);
    }

    void RunMinimisedFrame(float deltaSeconds)
    {
        Clock.PassUnseen(deltaSeconds);
        SystemLayer.UpdateLoop.Update(this);
    }

    void RunPosted()
    {
        for (var n = posted.Count; n > 0 && posted.TryDequeue(out var action); n--)
            RunGuarded(action);
    }

    /// <summary>
    /// Called by the host when the window is minimised or restored. Blocks until pending saves are on disk.
    /// </summary>
    public void Pause(bool minimised)
    {
        if (Minimised == minimised)
            return;
        Minimised = minimised;
        if (minimised)
            SyncPause();
        MinimisedChanged?.Invoke(minimised);
        RunPosted();
        SyncPause();
        FlushSaves();
    }

    internal void SyncPause()
    {
        var paused = Minimised || SystemLayer.FrontPanel != null;
        if (Paused == paused)
            return;
        Paused = Sounds.Paused = paused;
        if (paused)
        {
            Broadcast(static c => c.OnInputLost());
            Broadcast(static c => c.OnAppPause(true));
        }
        else
            Broadcast(static c => c.OnAppPause(false));
        FlushSaves(); // there may be no further frame
    }

    /// <summary>Called by the host when the window gains or loses focus. The game keeps running either way.</summary>
    public void Focus(bool focused)
    {
        if (Focused == focused)
            return;
        Focused = focused;
        if (focused)
            Broadcast(static c => c.OnAppFocus(true));
        else
        {
            TakeInputAway();
            Broadcast(static c => c.OnAppFocus(false));
        }
    }

    void TakeInputAway()
    {
        Broadcast(static c => c.OnInputLost());
        Pointer.Cancel(); // last, so that a dragged piece can return to its slot first
    }

    /// <summary>Shuts down cleanly: components get <c>OnAppQuit</c>, then pending saves are written.</summary>
    public void Close()
    {
        if (Failure == null)
            Broadcast(static c => c.OnAppQuit());
        FlushSaves();
    }

    /// <summary>Blocks until all that was saved is written, trying failed writes once more.</summary>
    public void FlushSaves()
    {
        Prefs.Save();
        DevicePrefs.Save();
        Files.RetryFailedWrites();
        Files.Flush();
    }

    /// <summary>
    /// Finishes pending file writes without notifying components. Without <see cref="Close"/> this simulates a kill.
    /// </summary>
    public void Dispose()
    {
        Files.Flush();
        Network.Dispose();
        if (current != this)
            return;
        current = null;
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        SynchronizationContext.SetSynchronizationContext(null);
    }

    /// <summary>
    /// Logs an exception instead of throwing it, so that one faulty component does not stop the frame.
    /// </summary>
    /// <param name="doing">Says in the log what was being attempted.</param>
    public void RunGuarded<T>(T subject, Action<T> call, string doing = "")
    {
        try
        {
            call(subject);
        }
        catch (Exception e)
        {
            Log.Error(e, doing);
        }
    }

    /// <inheritdoc cref="RunGuarded{T}"/>
    public void RunGuarded(Action? action, string doing = "") => RunGuarded(action, static a => a?.Invoke(), doing);

    void Broadcast(Action<Component> call)
    {
        var all = new List<Component>();
        Root.FindAll(all);
        foreach (var component in all)
            if (component.Node.ActiveInTree)
                RunGuarded(component, call);
    }

    /// <summary>Reserves an index into every game's table of <see cref="PerRun{T}"/> values and managers.</summary>
    internal static int NewSlot() => Interlocked.Increment(ref slotCount) - 1;

    internal ref object? Slot(int index)
    {
        if (index >= slots.Length)
            Array.Resize(ref slots, Math.Max(index + 1, slots.Length * 2));
        return ref slots[index];
    }
}
