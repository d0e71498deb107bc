namespace Game.Shell.Widgets;

/// <summary>Hides a node that is meant for another platform; with <paramref name="reverse"/>, shows it.</summary>
public sealed class ActiveIOSOnly(bool reverse = false) : Component
{
    protected override void OnStart() => Node.Active = reverse;
}
