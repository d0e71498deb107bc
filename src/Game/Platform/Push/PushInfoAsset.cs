namespace Game.Platform.Push;

/// <summary>What a build for a phone must tell the push service. The running game does not read it.</summary>
public abstract class PushInfoAsset
{
    public bool enable;
    public string productionId = "";
    public string keyId = "";
    public string secret = "";
    public string icon = "";

    /// <summary>Whether everything that this platform needs is filled in.</summary>
    public virtual bool CheckStatus() => productionId != "" && keyId != "" && secret != "";
}

public sealed class PushInfoAssetAndroid : PushInfoAsset
{
    public override bool CheckStatus() => base.CheckStatus() && icon != "";
}

public sealed class PushInfoAssetIOS : PushInfoAsset
{
    public string googleServicePlistPath = "";

    public override bool CheckStatus() => base.CheckStatus() && googleServicePlistPath != "";
}
