namespace Game.Ads.Sdk;

/// <summary>Hears the events of one placement. <c>platform</c> is the network that served the ad.</summary>
public abstract class IADListener
{
    public virtual void OnADLoaded(string platform) { }

    public abstract void OnError(string platform, AdError adError);

    public virtual void OnADShow(string platform) { }

    public virtual void OnADClick(string platform) { }

    public virtual void OnADClose(string platform) { }

    public virtual void OnRewardedVideoCompleted(string platform) { }
}

public interface IInitListener
{
    void OnSuccess();
    void OnError(AdError adError);
}

/// <summary>Receives the SDK's own analytics.</summary>
public interface IEventListener
{
    void SendEvent(string? eventName, Dictionary<string, object?>? dict);
    void SetEventProperty(string key, string value);
}
