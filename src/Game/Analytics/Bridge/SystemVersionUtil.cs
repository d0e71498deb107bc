namespace Game.Analytics.Bridge;

public static class SystemVersionUtil
{
    /// <summary>The level of the phone's system, such as 33.</summary>
    public static string GetSystemVersion()
    {
        try
        {
            return App.Current.Phone.Class("android.os.Build$VERSION").Method<Func<int>>("SDK_INT")().ToString();
        }
        catch (Exception e)
        {
            App.Current.Log.Warn("ABTest.GetSystemVersion Error\n" + e);
            return "UnknownWithError";
        }
    }
}
