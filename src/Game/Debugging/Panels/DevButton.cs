using Game.Debugging.Widgets;

namespace Game.Debugging.Panels;

/// <summary>A button for a developer to hang an experiment on. A tap does nothing.</summary>
public sealed class DevButton() : ConsoleButton("Dev")
{
    public DateTime epochStart { get; private set; }

    public override void OnClick(Pointer pointer) { }

    protected override void OnWake() => epochStart = App.Clock.UtcNow;
}
