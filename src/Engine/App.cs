using System.Buffers.Binary;
using System.Collections.Concurrent;
using Engine.Platform;

namespace Engine;

/// <summary>One running game: whatever it remembers hangs here, so a test can kill it and start the next beside it.</summary>
public sealed class App : IDisposable
{
    [ThreadStatic]
    static App? current;
    static int slotCount;

    readonly ConcurrentQueue<Action> posted = [];
    internal readonly UpdateLoop UpdateLoop = new();
    object?[] slots = new object?[64];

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
        Phone = new(this);
        Terms = new(Path.Combine(setup.ContentFolder, "texts"), setup.Device.Language);
        MakeCurrent();
        Root = new Node { Name = "Root", Size = Stage.CanvasSize };
        Root.MakeRoot(this);
        Pointer = new(Stage);
    }

    public static App Current =>
        current
        ?? throw new InvalidOperationException(
            "No game runs on this thread. Give the result of your work to App.Post."
        );

    public AppSetup Setup { get; }
    public DeviceProfile Device => Setup.Device;
    public Log Log { get; } = new();
    public Clock Clock { get; }

    /// <summary>For all that the rules decide: the same seed deals the same game.</summary>
    public Random Random { get; }

    /// <summary>For petals and sparkles, so that they never change what is dealt.</summary>
    public Random CosmeticRandom { get; }
    public FileStore Files { get; }
    public Prefs Prefs { get; }
    public PhoneBridge Phone { get; }
    public Terms Terms { get; }
    public Node Root { get; }
    public Stage Stage { get; } = new();
    public Pointer Pointer { get; }
    public Keyboard Keyboard { get; } = new();
    public TweenRunner Tweens { get; }
    internal RoutineRunner Routines { get; }
    public Mixer Sounds { get; } = new();

    public bool WantsToQuit { get; private set; }

    /// <summary>What the program tells the system at its end: 0 when all is well.</summary>
    public int ExitCode { get; private set; }
    public bool Paused { get; private set; }
    public bool Focused { get; private set; } = true;

    /// <summary>From here on, this thread plays this game, and what it awaits comes back to it between two frames.</summary>
    public void MakeCurrent()
    {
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

    /// <summary>The window's size in pixels. A window of another shape shows more of the canvas, never bars.</summary>
    public void Resize(float pixelWidth, float pixelHeight)
    {
        Stage.Viewport = Viewport.Fit(Stage.CanvasSize, pixelWidth, pixelHeight);
        Root.Size = Stage.Viewport.VisibleSize;
    }

    /// <summary>A name that nobody else has. The moment is part of it: two players may well have started with the same seed.</summary>
    public string NewId()
    {
        Span<byte> id = stackalloc byte[16];
        CosmeticRandom.NextBytes(id);
        BinaryPrimitives.WriteInt64BigEndian(id, Clock.UtcNow.Ticks);
        return new Guid(id).ToString();
    }

    /// <summary>Runs the action on the game's thread before the next frame. May be called from any thread.</summary>
    public void Post(Action action) => posted.Enqueue(action);

    /// <summary>Ends the program after this frame, by the same road as closing the window.</summary>
    public void Quit(int exitCode = 0)
    {
        WantsToQuit = true;
        ExitCode = exitCode;
    }

    /// <summary>The one order in which a frame happens.</summary>
    public void Frame(float deltaSeconds)
    {
        Clock.Advance(deltaSeconds);
        RunPosted();
        Pointer.Deliver();
        Keyboard.Deliver();
        UpdateLoop.Update(this);
        Tweens.Update();
        Routines.Continue(FramePhase.Frame);
        UpdateLoop.LateUpdate(this);
        Tweens.BeginPending();
        Stage.Arrange(Root);
        Routines.Continue(FramePhase.EndOfFrame);
        Pointer.BackKey = false;
        Prefs.Save();
        Files.StartWriting();
    }

    void RunPosted()
    {
        for (var n = posted.Count; n > 0 && posted.TryDequeue(out var action); n--)
            RunGuarded(action, static a => a());
    }

    /// <summary>Minimised or called away for good, and back again.</summary>
    public void Pause(bool paused)
    {
        if (Paused == paused)
            return;
        Paused = Sounds.Paused = paused;
        if (paused)
            Broadcast(static c => c.OnAppPause(true));
        else
            Broadcast(static c => c.OnAppPause(false));
        Prefs.SaveBeforeExit();
        Files.Flush(); // no frame may follow
    }

    /// <summary>Another window has the keyboard; the game still shows and runs.</summary>
    public void Focus(bool focused)
    {
        if (Focused == focused)
            return;
        Focused = focused;
        if (focused)
            Broadcast(static c => c.OnAppFocus(true));
        else
            Broadcast(static c => c.OnAppFocus(false));
        if (!focused)
            Pointer.Cancel(); // last, so that whoever is being dragged can go home first
    }

    /// <summary>What the player's own closing of the window does. A kill is the same without it.</summary>
    public void Close()
    {
        Broadcast(static c => c.OnAppQuit());
        Prefs.SaveBeforeExit();
        Files.Flush();
    }

    public void Dispose()
    {
        Files.Flush();
        if (current != this)
            return;
        current = null;
        SynchronizationContext.SetSynchronizationContext(null);
    }

    /// <summary>A fault in one component is logged; the game goes on.</summary>
    internal void RunGuarded<T>(T subject, Action<T> call)
    {
        try
        {
            call(subject);
        }
        catch (Exception e)
        {
            Log.Error(e);
        }
    }

    void Broadcast(Action<Component> call)
    {
        var all = new List<Component>();
        Root.FindAll(all);
        foreach (var component in all)
            if (component.Node.ActiveInTree)
                RunGuarded(component, call);
    }

    internal static int NewSlot() => Interlocked.Increment(ref slotCount) - 1;

    internal ref object? Slot(int index)
    {
        if (index >= slots.Length)
            Array.Resize(ref slots, Math.Max(index + 1, slots.Length * 2));
        return ref slots[index];
    }
}
