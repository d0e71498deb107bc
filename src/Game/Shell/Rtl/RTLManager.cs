namespace Game.Shell.Rtl;

public static class RTLManager
{
    public static bool IsRtl() => App.Current.Terms.RightToLeft;

    /// <summary>Returns the text unchanged, because the engine orders right-to-left text when it draws it.</summary>
    public static string GetRTLText(string text) => text;
}
