namespace Game.Analytics.Actions;

/// <summary>Reports whether the network was reachable when the first banner was requested.</summary>
public sealed class ActionInitInternetStatus : Analyze
{
    public void Send() => SendEvent("init_internet_status", "internet_status", InternetStatus);
}

/// <summary>Reports an attempt to show a native banner.</summary>
public sealed class ActionAdtryNative : Analyze
{
    public void Send(string? position) => SendEvent("act_adtry_native", "position", position);
}

/// <summary>Reports that a native banner was shown.</summary>
public sealed class ActionAdtryNativeUnite : Analyze
{
    public void Send(string? position) => SendEvent("act_adtry_native_unite", "position", position);
}

public sealed class ActionAdtryNativeFail : Analyze
{
    public const string REASON_SIZE = "size";
    public const string REASON_OTHER = "other";

    public void Send(string? position, string reason) =>
        SendEvent("act_adtry_native_fail", new() { ["position"] = position, ["reason"] = reason });
}
