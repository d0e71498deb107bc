using Engine.Platform;

namespace Game.Platform.Privacy;

public interface IPrivacyPolicyImpl;

/// <summary>Listens for an agreement that the player gives in a dialog of the phone's own.</summary>
public sealed class PrivacyPolicyAndroidImpl : Manager<PrivacyPolicyAndroidImpl>, IPrivacyPolicyImpl
{
    /// <summary>Called once, at the next agreement.</summary>
    public static Action? OnAccept
    {
        get => Instance.onAccept;
        set => Instance.onAccept = value;
    }

    Action? onAccept;

    protected override void OnWake() => Node.Add(new PrivacyPolicyCallback());
}

public sealed class PrivacyPolicyCallback : Component
{
    protected override void OnWake() =>
        Node.Add(new PhoneReceiver(nameof(PrivacyPolicyCallback)) { ["OnAccept"] = static _ => OnAccept() });

    public static void OnAccept()
    {
        PrivacyPolicyAndroidImpl.OnAccept?.Invoke();
        PrivacyPolicyAndroidImpl.OnAccept = null;
    }
}
