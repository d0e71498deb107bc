using Game.Debugging.Settings;

namespace Game.Debugging;

/// <summary>A page or a pop-up of the console. It starts hidden.</summary>
public abstract class BaseDebugConsolePage : Node
{
    protected BaseDebugConsolePage() => Active = false;

    protected static DebugConsoleSettings LiveSettings => DebugConsoleManager.GetSettings()!;

    /// <summary>Called once, when the settings are loaded, whether or not the page is shown.</summary>
    public virtual void Init() { }

    public virtual void Release() { }

    public virtual void Show() => Active = true;

    public virtual void Hide() => Active = false;
}
