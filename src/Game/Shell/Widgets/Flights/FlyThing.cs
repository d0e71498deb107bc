namespace Game.Shell.Widgets.Flights;

/// <summary>An object that a <see cref="FlyAnimWidget"/> flies, with a hook for each stage of the flight.</summary>
public abstract class FlyThing : Node
{
    /// <summary>Called once it is placed at the start.</summary>
    public virtual void OnBorn() { }

    public virtual void OnFlyStarted() { }

    public virtual void OnFlyArrived() { }

    /// <summary>Called when it returns to the pool.</summary>
    public virtual void OnRecovered() { }

    public virtual void OnPathPointArrived() { }
}
