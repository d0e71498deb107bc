namespace Game.Analytics.Bridge;

public static class SystemVersionUtil
{
    /// <summary>Returns the phone's API level, such as 33.</summary>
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
