namespace Game.Modes.Boards;

/// <summary>Spaces what happens along a line of cells.</summary>
public static class ClearAnimationHelper
{
    public const float Scale = .4f;

    /// <summary>Seconds until it is the turn of the cell with that number; the first begins at once.</summary>
    public static float GetStartTimeForBatch(int batch) => Ease.InSine.At(batch / 10f) * Scale;
}
