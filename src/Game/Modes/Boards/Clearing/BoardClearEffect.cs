namespace Game.Modes.Boards.Clearing;

/// <summary>Each time that it is enabled, sends a pulse along the diagonals of a board made of images.</summary>
/// <param name="defaultList">The board's images, row by row.</param>
public sealed class BoardClearEffect(IReadOnlyList<Image> defaultList, float rotateDegree) : Component
{
    const float PulseSeconds = .12f;
    const float DelayPerDiagonal = .03f;

    protected override void OnEnable()
    {
        for (var i = 0; i < defaultList.Count; i++)
        {
            var (row, column) = Math.DivRem(i, BoardImage.CellsPerSide);
            var delay = (row + column) * DelayPerDiagonal;
            var image = defaultList[i];
            image.ScaleTo(.7f, PulseSeconds / 2, from: 1).Loop(2, yoyo: true).After(delay);
            image.RotateTo(rotateDegree, PulseSeconds, from: 0).After(delay);
        }
    }
}
