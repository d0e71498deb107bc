namespace Game.Ads.Native;

/// <summary>The place for a native ad in the menu, the settings and the results. No country gets one.</summary>
public sealed class NativeBannerWidget : Node
{
    INativeBanner? banner;

    /// <summary>The element that moves aside for the ad.</summary>
    public Node? Dissident { get; init; }

    public static bool IsCanShow() => false;

    public static bool IsInFuncCountry() => Env.CountryCode is "ru" or "br";

    /// <summary>Returns the name by which analytics know a screen's ad.</summary>
    public static string? GetAdPositionId(UIType type) =>
        type switch
        {
            UIType.Menu or UIType.MenuBgm => "menu_dlg",
            UIType.Result or UIType.ResultHell => "ending_scr",
            UIType.Setting or UIType.SettingMusic or UIType.SettingHell or UIType.SettingHellMusic => "setting_dlg",
            UIType.Puzzle_ResultFailed or UIType.Puzzle_ResultSucceed => "puzzle_ending_scr",
            _ => null,
        };

    public void InitNativeBanner()
    {
        if (banner != null)
            return;
        banner = new AndroidNativeBanner();
        banner.Init(Dissident ?? this, this);
    }

    /// <summary>Shows nothing: native ads are switched off everywhere.</summary>
    public void Show(UIType source, Vector2 size, Vector2 offset, Vector2 position) { }

    public void Hide() => banner?.Hide();
}
