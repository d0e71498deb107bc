namespace Game.Debugging;

public static class DebugConsoleDefine
{
    public enum CheatPage
    {
        /// <summary>No tab lists the buttons of this page.</summary>
        All = -1,
        Page0,
        Page1,
        Page2,
        Page3,
        Page4,
    }
}
