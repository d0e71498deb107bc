using System.Globalization;

namespace Game.Shell.Widgets.Texts;

/// <summary>
/// Counts the number in its text up to a target, a step each frame. A lower target must be set with isInit.
/// </summary>
public sealed class DynamicAddedNumber : Component
{
    int iCurrent;
    int iTarget;
    float fCurrent;
    float fTarget;

    public int iStep { get; set; } = 1;
    public float fStep { get; set; } = 1;
    public bool isFloat { get; init; }

    /// <summary>Shows a number without changing the count or its target.</summary>
    public void SetValue(int value) => Show($"{value:N0}");

    public void SetTarget(int target, bool isInit)
    {
        iTarget = target;
        if (isInit)
            SetValue(iCurrent = target);
    }

    public void SetTarget(float target, bool isInit)
    {
        fTarget = target;
        if (isInit)
            SetValue(fCurrent = target);
    }

    void SetValue(float value) => Show(value.ToString(CultureInfo.InvariantCulture));

    void Show(string number) => ((Text)Node).Value = number;

    protected override void OnUpdate()
    {
        if (isFloat && fCurrent < fTarget)
            SetValue(fCurrent = Math.Min(fCurrent + fStep, fTarget));
        if (!isFloat && iCurrent < iTarget)
            SetValue(iCurrent = Math.Min(iCurrent + iStep, iTarget));
    }
}
