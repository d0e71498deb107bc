using System.Runtime.CompilerServices;

namespace Game.Ads.Banners;

/// <summary>Marks the line of a page below which the banner stays. The one created last counts.</summary>
public sealed class AdBannerPlaceholder : Node
{
    static readonly PerRun<StrongBox<AdBannerPlaceholder?>> last = new(static () => new());

    static AdBannerPlaceholder? Instance => last.Value.Value is { Destroyed: false } placeholder ? placeholder : null;

    protected override void OnWake() => last.Value.Value = this;

    /// <summary>In pixels from the window's bottom edge; 0 without a placeholder.</summary>
    public static float GetTopOnScreen() =>
        Instance is { } placeholder
            ? ScreenHelper.DeviceHeight - ScreenHelper.WorldToScreen(placeholder.WorldPosition).Y
            : 0;

    /// <summary>Draws a line across the page, that many units above its bottom edge.</summary>
    public static void AddDebugLine(float height, SKColor color) =>
        Instance?.Parent?.Add(
            new Box(color)
            {
                Name = $"Test-{height}",
                Anchor = new(Vector2.Zero, Vector2.UnitX),
                Position = new(0, height),
                Size = new(0, 2),
            }
        );
}
