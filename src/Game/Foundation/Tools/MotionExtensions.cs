namespace Game.Foundation.Tools;

public static class MotionExtensions
{
    /// <summary>Adds a callback for every time that the motion plays to its end.</summary>
    public static void AddCompleteCallback(this Motion motion, Action callback) => motion.Tween.Then(callback);
}
