namespace Game.Online;

static class Callbacks
{
    /// <summary>Runs a caller's callback. What it throws is logged, and keeps nobody else from their answer.</summary>
    public static void Tell(Action? callback)
    {
        try
        {
            callback?.Invoke();
        }
        catch (Exception e)
        {
            App.Current.Log.Warn($"[Online] A callback failed: {e}");
        }
    }
}
