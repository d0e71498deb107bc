namespace Game.Modes.Puzzle;

/// <summary>One of the chests of a puzzle's first win.</summary>
public sealed class PuzzleChestData : ICheckedRecord
{
    public const int Keys = 0;
    public const int RotateItems = 1;

    public int Type;
    public int Count;
    public bool IsOpened;

    public static PuzzleChestData Roll(BoxItemConfig box) =>
        new() { Type = RotateItems, Count = App.Current.Random.Next(box.min, box.max) };

    public bool IsValid() => Count >= 0;
}
