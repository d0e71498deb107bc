namespace Game.Online;

static class Callbacks
{
    /// <summary>Runs a caller's callback. What it throws is logged, and keeps nobody else from their answer.</summary>
    public static void Tell(Action? callback) => App.Current.RunGuarded(callback, "[Online] A callback");
}
