namespace Game.Shell.Widgets.Flights;

/// <summary>Something that a <see cref="FlyAnimWidget"/> sends on its way, and that is told how far it has come.</summary>
public abstract class FlyThing : Node
{
    /// <summary>It stands at the start.</summary>
    public virtual void OnBorn() { }

    public virtual void OnFlyStarted() { }

    public virtual void OnFlyArrived() { }

    /// <summary>It rests until the next flight.</summary>
    public virtual void OnRecovered() { }

    public virtual void OnPathPointArrived() { }
}
