/*
 * Ties a button to a node or page: turning it on shows the target, turning it off hides it. While
 * enabled it is registered with its group, which it tells when it is turned on.
 */
namespace Game.Debugging.Widgets;

/// <summary>A tab that shows its target while it is on. Of a group, only one is on.</summary>
public sealed class DebugConsoleToggle(string caption, Node target, DebugConsoleToggleGroup? group = null)
    : ConsoleButton(caption)
{
    bool isOn;

    public void Set(bool value)
    {
        isOn = value;
        RefreshTarget();
        if (value)
            group?.DispatchSet(this);
        RefreshState();
    }

    public void RefreshTarget()
    {
        // Pages go through Show and Hide because their overrides do more than switch visibility,
        // such as refreshing texts.
        if (target is not BaseDebugConsolePage page)
            target.Active = isOn;
        else if (isOn)
            page.Show();
        else
            page.Hide();
    }

    public void RefreshState() => Selected = isOn;

    /// <summary>
    /// A click only turns it on, so clicking the open tab does not close it.
    /// </summary>
    public override void OnClick(Pointer pointer) => Set(true);

    protected override void OnEnable()
    {
        group?.RegistToggle(this);
        RefreshTarget();
        RefreshState();
    }

    protected override void OnDisable() => group?.UnregistToggle(this);
}
