/*
 * Places one piece of a jigsaw picture inside a frame of 624 by 780 whose origin is its centre.
 * Init must be given the picture's grid, the sprite already cut for this cell and the cell's
 * number; FragmentGenerator does this for each unlocked cell.
 */
namespace Game.Progression.Jigsaw;

/// <summary>One cell of a picture. Cells are numbered row by row from the top left.</summary>
public sealed class Fragment() : Image(null)
{
    public const int WidthInPixels = 624;
    public const int HeightInPixels = 780;
    public const int CenterOffsetX = WidthInPixels / 2;
    public const int CenterOffsetY = HeightInPixels / 2;

    public int unitWidth { get; private set; } = 100;
    public int unitHeight { get; private set; } = 100;

    public void Init(int colCount, int rowCount, Sprite image, int sort)
    {
        unitWidth = WidthInPixels / colCount;
        unitHeight = HeightInPixels / rowCount;
        Sprite = image;
        Size = image.Size;
        var (row, column) = Math.DivRem(sort, colCount);
        // Rows count downwards but y grows upwards, so the row is flipped. With 4 columns and 5
        // rows a cell is 156 by 156; sort 6 is row 1, column 2, and its centre lies at (78, 156).
        Position = new((column + .5f) * unitWidth - CenterOffsetX, (rowCount - row - .5f) * unitHeight - CenterOffsetY);
    }
}
