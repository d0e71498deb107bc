namespace Game.Modes.Boards.Clearing;

/// <summary>Staggers the animations of the cells along a line.</summary>
public static class ClearAnimationHelper
{
    public const float Scale = .4f;

    /// <summary>The delay in seconds of the cell with that index; the first cell starts at once.</summary>
    public static float GetStartTimeForBatch(int batch) => Ease.InSine.At(batch / 10f) * Scale;
}
