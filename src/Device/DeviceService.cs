namespace Device;

/// <summary>One of the phone's services. It registers its classes with the bridge when it wakes.</summary>
public abstract class DeviceService<T> : Manager<T>
    where T : DeviceService<T>, new()
{
    /// <summary>Every answer goes through this, so that a test can make the service fail.</summary>
    public Responder Responder { get; } = App.Current.SystemLayer.Add(new Responder());
}
