namespace Game.Shell.Widgets;

/// <summary>Takes away what belongs on another make of phone, or with <paramref name="reverse"/> leaves it only here.</summary>
public sealed class ActiveIOSOnly(bool reverse = false) : Component
{
    protected override void OnStart() => Node.Active = reverse;
}
