namespace Game.Shell.Rtl;

public static class RTLManager
{
    public static bool IsRtl() => App.Current.Terms.RightToLeft;

    /// <summary>Texts are ordered when they are drawn, so a line stays as it is.</summary>
    public static string GetRTLText(string text) => text;
}
